namespace Brimwold;

/// <summary>What happens when the hero falls: he may be revived, or the run is over.</summary>
public sealed partial class TaskDeathHandler
{
    public void Start() { }

    /// <summary>The run has ended meanwhile.</summary>
    public void Stop() { }
}
