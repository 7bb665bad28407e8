/*
 * Turns the stored attributes into final numbers, mostly as a base plus additions, times a rate.
 * The small getters serve those who need one number, while the three To methods copy ids and
 * results into records. Those records hold plain numbers, so the set can be recycled once they are
 * made.
 */
namespace Brimwold;

// What the attributes come to.
public sealed partial class AttributeSet
{
    /// <summary>
    /// Without a positive root the attack is 0, whatever the bonuses. Root 10, Ap 5, rate 1.2 and
    /// final percent 0.5 give 15 * 1.2 * 1.5 = 27.
    /// </summary>
    public float GetAp() => GetStat(Stat.ApRoot) > 0
        ? (GetStat(Stat.ApRoot) + GetStat(Stat.Ap)) * GetStat(Stat.ApRate) * (1 + GetStat(Stat.ApFinalPercent))
        : 0;

    /// <summary>
    /// The cast drops the fraction: 101 * 1.5 = 151.5 becomes 151.
    /// </summary>
    public long GetMaxHp() => (long)(GetStat(Stat.MaxHp) * GetStat(Stat.MaxHpRate));

    public float GetMoveSpeed() => GetStat(Stat.EntityMoveSpeedRoot) > 0
        ? (GetStat(Stat.EntityMoveSpeedRoot) + GetStat(Stat.EntityMoveSpeed)) * GetStat(Stat.EntityMoveSpeedRate)
        : 0;

    /// <param name="reduce">Seconds by which it is shorter.</param>
    public float GetCdTime(float reduce = 0)
    {
        // The sign of reduce does not matter. A time of 4, reduce 1, rate 1 and rate reduction
        // 0.25 give 3 * 0.75 = 2.25 seconds.
        float time = (GetStat(Stat.CdTime) - Math.Abs(reduce)) * (GetStat(Stat.CdTimeRate) - GetStat(Stat.CdTimeRateReduce)), limit = GetStat(Stat.CdTimeLimit);
        // The limit is the shortest time allowed; its default of 0 keeps strong reductions from
        // going negative.
        return time >= limit ? time : limit;
    }

    public float GetCollectRange() => GetStat(Stat.CollectRange) * GetStat(Stat.CollectRangeRate);

    /// <summary>What is left of harm that is done to one with these attributes. Both reductions count, each on what the other leaves.</summary>
    public float GetReducedDamage(int damage) => damage == 0 ? 0 : Math.Max(
        (damage - GetStat(Stat.ApReduce)) * (1 - GetStat(Stat.ApReducePercentOutGame)) * (1 - GetStat(Stat.ApReducePercentInGame)), 1);

    /// <summary>
    /// RollCritType compares this with a roll from 0 to 100, so 25 is a quarter, unlike
    /// ApFinalPercent, where 0.25 is.
    /// </summary>
    public float GetCritProb() => GetStat(Stat.CritProb);
    public float GetSuperCritProb() => GetStat(Stat.SuperCritProb);
    public float GetSeckillProb() => GetStat(Stat.SeckillProb);
    public float GetCritValuePlus() => GetStat(Stat.CritValuePlus);
    public float GetApFinalAdditionPercentBossElite() => GetStat(Stat.ApFinalAdditionPercent_BossElite);
    public float GetApRate() => GetStat(Stat.ApRate);
    public float GetBulletShapeRate() => GetStat(Stat.BulletShapeRate);
    public float GetBulletSpeedRate() => GetStat(Stat.BulletSpeedRate);
    public float GetBulletTrajectory() => GetStat(Stat.BulletTrajectory);

    public EntityStats ToEntityStats() => new(
        EntityId, WaveId, GetAp(), GetMaxHp(), GetStat(Stat.EntityShapeRadius), GetStat(Stat.EntityShapeRate), GetMoveSpeed(), GetStat(Stat.EntityMass));

    public WeaponStats ToWeaponStats() => new(EntityId, WaveId, WeaponId, GetCdTime(), (int)GetStat(Stat.BulletTrajectory));

    public BulletStats ToBulletStats()
    {
        float scale = GetStat(Stat.BulletShapeRate), speed = GetStat(Stat.BulletSpeedRate);
        // Attack is passed on only when BulletHarm is above 0. The shape rate scales radius, width
        // and height but not the angle; an unset durability arrives as -1.
        return new(
            EntityId, WeaponId, BulletId, WaveId, GetStat(Stat.BulletHarm) > 0 ? GetAp() : 0, (int)GetStat(Stat.BulletShapeType),
            scale * GetStat(Stat.BulletShapeRadius), scale * GetStat(Stat.BulletShapeWidth), scale * GetStat(Stat.BulletShapeHeight),
            GetStat(Stat.BulletShapeRadian), scale, GetStat(Stat.BulletSpeed) * speed, speed, GetStat(Stat.BulletLifeDistance),
            GetStat(Stat.BulletLifeTime) * GetStat(Stat.BulletLifeTimeRate), (int)GetStat(Stat.BulletHitStrength), (int)GetStat(Stat.BulletLifeDurability),
            GetStat(Stat.BulletHitInterval));
    }
}
