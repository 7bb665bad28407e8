/*
 * Names the bits that EntityFactory collects while it gives a unit its components, and that it
 * stores in CId; the two methods below test them.
 */
namespace Brimwold;

/// <summary>The bits of <see cref="CId.ComponentFlags"/>.</summary>
public static class ComponentFlags
{
    public const long CItemGuideData = 1, CSystemKill = 2, CWall = 4, CRoadblock = 8, CElite = 16, CBoss = 32, CBossCloned = 64;
    public const long CEntityEnemy = 1024, CEnemyNoCollision = 2048, CUnselectable = 4096, CUnHittable = 8192, CRollingOver = 16384, CDeathCreator = 32768;

    /// <summary>
    /// Shifted as long, because as int 1 &lt;&lt; 31 is negative and 1 &lt;&lt; 32 is 1 again.
    /// </summary>
    public const long CBulletEnemy = 1L << 30, CBulletPropertyData = 1L << 31, CBulletReflectEnemy = 1L << 32, CBulletMoveStraight = 1L << 33;
    public const long CBulletReflectScreen = 1L << 34, CBulletReflectWalkableArea = 1L << 35, CBulletReflectRectangle = 1L << 36;
    public const long CBulletDeBuffDeceleration_ForceField = 1L << 37, CBulletDeBuffDeceleration_Bleed = 1L << 38;
    public const long CBulletDeBuffDeceleration_Pendant = 1L << 39, CBulletDeBuffBleed = 1L << 40, CBulletThroughAdditionDamage = 1L << 41;
    public const long CBulletReflectCounter = 1L << 42;
    public static bool ContainBossAndElite(long flags) => ContainFlags(flags, CBoss | CElite);
    /// <summary>
    /// One common bit is enough, so ContainBossAndElite is true for a boss alone (32 &amp; 48 =
    /// 32). A b of 0 always gives false.
    /// </summary>
    public static bool ContainFlags(long a, long b) => (a & b) != 0;
}
