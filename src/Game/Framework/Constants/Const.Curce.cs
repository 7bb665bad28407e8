/*
 * Names the curve rows that code asks for by number; a value has to match its row in the table,
 * which the compiler cannot check.
 */
namespace Brimwold;

public static partial class Const
{
    /// <summary>Rows of the curve table.</summary>
    public static class Curce
    {
        public const int MonsterMoveDefault = 100001;
        /// <summary>
        /// From here to RewardTurnRotateCurve the numbers run on without a gap, 100018 to 100025.
        /// </summary>
        public const int MissileOffset = 100018;
        public const int MissilePosition = 100019;
        public const int MissileSpeed = 100020;
        public const int MonsterThrowCurve = 100021;
        public const int SpiderMoveCurve = 100022;
        public const int SpiderBossMoveCurve = 100023;
        public const int ComboDropCurve = 100024;
        public const int RewardTurnRotateCurve = 100025;
    }
}
