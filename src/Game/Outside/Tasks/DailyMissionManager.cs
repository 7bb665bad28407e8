namespace Brimwold;

/// <summary>The battles that can be played a few times a day.</summary>
public sealed partial class DailyMissionManager : SingleClass<DailyMissionManager>
{
    /// <summary>At least one is left today.</summary>
    public bool HasPlayableMission => false;
}
