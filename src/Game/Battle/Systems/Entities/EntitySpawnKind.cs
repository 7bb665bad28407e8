namespace Brimwold;

/// <summary>How a unit moves that is being made.</summary>
public enum EntitySpawnKind
{
    Player, EnemyStone, EnemyFollow, EnemyStraightMoveToPlayer, EnemyStraightMoveUp, EnemyStraightMoveDown, EnemyStraightMoveLeft,
    EnemyStraightMoveRight, EnemyMonoControl,
}
