namespace Brimwold;

/// <summary>Makes whoever is hit wobble like jelly.</summary>
public sealed partial class ScalingManager : MonoGlobalSingleton<ScalingManager>
{
    /// <param name="scalingRatio">How deep it goes; 1 is usual.</param>
    /// <param name="timeRatio">How fast.</param>
    public void Add(Node? node, float scalingRatio, float timeRatio) { }
}
