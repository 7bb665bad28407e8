namespace Brimwold;

/// <summary>All sound of the game.</summary>
public sealed partial class SoundManager : Component
{
    /// <summary>Null until the component wakes.</summary>
    public static SoundManager? Instance { get; private set; }

    protected override void Wake() => Instance = this;
    protected override void OnDestroy() => Instance = null;
}
