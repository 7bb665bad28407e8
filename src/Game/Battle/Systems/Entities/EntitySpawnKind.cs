namespace Brimwold;

/// <summary>How a unit moves that is being made. A stone stands where it is: nothing pushes it.</summary>
public enum EntitySpawnKind
{
    Player, EnemyStone, EnemyFollow, EnemyStraightMoveToPlayer, EnemyStraightMoveUp, EnemyStraightMoveDown, EnemyStraightMoveLeft,
    EnemyStraightMoveRight, EnemyMonoControl,
}
