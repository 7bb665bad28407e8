/*
 * Ties each attribute name to an id and a default by its place in one table. GetStat falls back to
 * the default, MergeTypes reads a merge rule for each name, and JObject2StatsItemList turns names
 * from the tables into ids through TryGetStatId. The constants in Stat repeat these places by
 * hand, so a row that is added or moved here must be matched there.
 */
namespace Brimwold;

public sealed partial class AttributeSet
{
    /// <summary>All attributes; the place of each is its id. The default counts where nothing is set.</summary>
    public static readonly (string Name, float Default)[] Attributes =
    [
        ("Unknow", 0), ("GoldPlusRate", 1), ("NumberOfLearnSkillOnStartGame", 0), ("DyingInvincible", 0), ("ReselectTimesOnLearnSkill", 0),
        ("ExpRate", 1), ("ApReduce", 0), ("ApReducePercentInGame", 0), ("ApReducePercentOutGame", 0), ("ApReducePercentBullet", 0),
        ("ApReducePercentCollision", 0), ("HpAutoRecoverPercent", 0), ("AllRecoverUp", 1), ("HpRecoverValue_Meat", 0), ("HpRecoverPercent_Meat", 0),
        ("HpRecoverPercent_LevelUp", 0), ("CollectRange", 0), ("CollectRangeRate", 1), ("ApFinalAdditionPercent_BossElite", 0), ("CritProb", 0),
        ("CritValuePlus", 0), ("SuperCritProb", 0), ("SeckillProb", 0), ("MaxHp", 0), ("MaxHpRate", 1), ("EntityShapeRadius", 0),
        ("EntityShapeRate", 1), ("EntityMoveSpeedRoot", 0), ("EntityMoveSpeed", 0), ("EntityMoveSpeedRate", 1), ("EntityMass", 0), ("CdTime", 0),
        ("CdTimeRate", 1), ("CdTimeRateReduce", 0), ("CdTimeLimit", 0), ("BulletTrajectory", 0), ("ApRoot", 0), ("ApRate", 1), ("Ap", 0),
        ("ApFinalPercent", 0), ("BulletShapeType", 0), ("BulletShapeRate", 1), ("BulletShapeRadius", 0), ("BulletShapeWidth", 0),
        ("BulletShapeHeight", 0), ("BulletShapeRadian", 0), ("BulletSpeed", 0), ("BulletSpeedRate", 1), ("BulletLifeDistance", 0),
        ("BulletLifeTime", 0), ("BulletLifeTimeRate", 1), ("BulletHitStrength", 0), ("BulletLifeDurability", -1), ("BulletHitInterval", 0),
        ("BulletHarm", 0),
    ];

    /// <summary>Stand among attributes in the tables, but act outside of battles or on the choice of skills.</summary>
    static readonly HashSet<string> OutsideNames =
        ["Reselect", "Talent", "DarkView", "EquipmentPercent_BaseValue", "MonsterHunter", "MonsterDevourer", "MonsterPredator", "MonsterResearcher"];

    /// <summary>
    /// Must stay below Attributes, because static fields are set in the order they are written and
    /// the table would still be null. A name that stands twice makes ToDictionary throw.
    /// </summary>
    static readonly Dictionary<string, int> Ids = Attributes.Index().ToDictionary(static a => a.Item.Name, static a => a.Index);

    /// <summary>
    /// Upper and lower case count. For an unknown name id becomes 0, which is also the id of the
    /// first attribute, so test the result and not the id.
    /// </summary>
    public static bool TryGetStatId(string name, out int id) => Ids.TryGetValue(name, out id);
}
