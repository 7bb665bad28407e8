namespace Brimwold;

/// <summary>What <see cref="BattleEvent.FlushNotice"/> tells of a wave. The player is warned of the first two that are not <see cref="Default"/>.</summary>
public enum FlushNoticeEvent
{
    Default = 0,
    EnemyWaveWarning = 1,
    BoseWaveWarning = 2,
    EnemyWave = 3,
    BossWave = 4,
}
