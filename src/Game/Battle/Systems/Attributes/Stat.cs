/*
 * Names the ids by which AttributeSet finds an attribute. Each is at once a place in Attributes,
 * an index into the values of a set and a bit in its mask of held values. A wrong number would
 * therefore quietly read another attribute.
 */
namespace Brimwold;

/// <summary>The attributes by their ids. The tables call them by these names.</summary>
public static class Stat
{
    public const int Unknow = 0, GoldPlusRate = 1, NumberOfLearnSkillOnStartGame = 2, DyingInvincible = 3, ReselectTimesOnLearnSkill = 4;
    public const int ExpRate = 5, ApReduce = 6, ApReducePercentInGame = 7, ApReducePercentOutGame = 8, ApReducePercentBullet = 9;
    public const int ApReducePercentCollision = 10, HpAutoRecoverPercent = 11, AllRecoverUp = 12, HpRecoverValue_Meat = 13;
    public const int HpRecoverPercent_Meat = 14, HpRecoverPercent_LevelUp = 15, CollectRange = 16, CollectRangeRate = 17;
    public const int ApFinalAdditionPercent_BossElite = 18, CritProb = 19, CritValuePlus = 20, SuperCritProb = 21, SeckillProb = 22, MaxHp = 23;
    public const int MaxHpRate = 24, EntityShapeRadius = 25, EntityShapeRate = 26, EntityMoveSpeedRoot = 27, EntityMoveSpeed = 28;
    public const int EntityMoveSpeedRate = 29, EntityMass = 30, CdTime = 31, CdTimeRate = 32, CdTimeRateReduce = 33, CdTimeLimit = 34;
    public const int BulletTrajectory = 35, ApRoot = 36, ApRate = 37, Ap = 38, ApFinalPercent = 39, BulletShapeType = 40, BulletShapeRate = 41;
    public const int BulletShapeRadius = 42, BulletShapeWidth = 43, BulletShapeHeight = 44, BulletShapeRadian = 45, BulletSpeed = 46;
    public const int BulletSpeedRate = 47, BulletLifeDistance = 48, BulletLifeTime = 49, BulletLifeTimeRate = 50, BulletHitStrength = 51;
    public const int BulletLifeDurability = 52, BulletHitInterval = 53, BulletHarm = 54;

    /// <summary>
    /// One more than the highest id, 54. It sizes the value array and ends the loop that merges two
    /// sets. It must not pass 64, as the mask is a ulong and a shift by 64 would land on bit 0
    /// again.
    /// </summary>
    public const int Count = 55;
}
