namespace Brimwold;

/// <summary>How the run was begun, and the special drops that are left in it.</summary>
public sealed class BattleDataRun : GameDataChildBase
{
    public int MissionId { get; set; }
    public int ChallengeId { get; set; }
    public DailyMissionEntry? DailyEntry { get; set; }
    public List<int> DropEquipIds { get; set; } = [];
    public int ScrollDropCount { get; set; }
    public int MeatDropCount { get; set; }
    public int CoinDropCount { get; set; }
}
