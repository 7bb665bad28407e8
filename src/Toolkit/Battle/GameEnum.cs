/*
 * Defines the flags that describe battle entities and the masks that searches are made with. A
 * monster matches when all its flags lie within the mask, so an extra flag outside the mask rules
 * it out. An entity without flags (0) therefore matches every mask.
 */
namespace Brimwold;

/// <summary>Flags of battle entities, and masks that find several kinds at once.</summary>
public static class GameEnum
{
    [Flags]
    public enum EntityType
    {
        eInvalid = 0, eMonster = 1, eBoss = 2, eWelfare = 4, eSkill = 8, eMinBoss = 16, eBall = 32, eTile = 64, eObstacle = 128,
        eBossSkill = 256, ePhantom = 512,
    }

    [Flags]
    public enum EntitySpecial { eInvalid = 0, eTransparent = 1, eTransparentNot = 2, eInvincible = 4, eInvincibleNot = 8, eNext = 16 }

    public enum EntityAttackType { eNone, eLocalAttack, eRemoteAttack }

    public enum BattleType { eLevel }

    /// <summary>
    /// 1 + 4 + 8 = 13. A monster with eMonster and eBoss is 3, and 13 &amp; 3 gives 1, not 3, so it
    /// is not found by this mask.
    /// </summary>
    public const EntityType TypeOnlyMonstersWithoutBoss = EntityType.eMonster | EntityType.eWelfare | EntityType.eSkill;
    public const EntityType TypeOnlyBoss = EntityType.eBoss | EntityType.eMinBoss | EntityType.eBossSkill;
    public const EntityType TypeOnlyMonsters = TypeOnlyMonstersWithoutBoss | TypeOnlyBoss;
    public const EntityType TypeExceptTileAndObstacle = TypeOnlyMonsters | EntityType.eBall;
    /// <summary>
    /// Adds up to 511, the flags from 1 to 256; ePhantom (512) lies outside, so a phantom is not
    /// found even with this mask.
    /// </summary>
    public const EntityType TypeAll = TypeExceptTileAndObstacle | EntityType.eTile | EntityType.eObstacle;

    public const EntitySpecial SpecialExclude = EntitySpecial.eTransparent;
    public const EntitySpecial SpecialNotInvincible = EntitySpecial.eTransparent | EntitySpecial.eTransparentNot;
    public const EntitySpecial SpecialNotTransparent = EntitySpecial.eTransparentNot | EntitySpecial.eInvincible | EntitySpecial.eInvincibleNot;
    public const EntitySpecial SpecialInvincibleTransparent = EntitySpecial.eTransparent | EntitySpecial.eInvincible;
    /// <summary>
    /// 2 + 8 = 10, so a monster that carries eTransparent or eInvincible does not match.
    /// </summary>
    public const EntitySpecial NormalAll = EntitySpecial.eTransparentNot | EntitySpecial.eInvincibleNot;
    /// <summary>
    /// 1 + 2 + 4 + 8 = 15; eNext (16) is left out, so a monster with that flag does not match.
    /// </summary>
    public const EntitySpecial SpecialAll = SpecialNotInvincible | EntitySpecial.eInvincible | EntitySpecial.eInvincibleNot;

    /// <summary>Whether every flag of the monster is among those that are looked for.</summary>
    public static bool IsInEntityType(EntityType findType, EntityType monsterType) => (findType & monsterType) == monsterType;

    /// <summary>Whether every flag of the monster is among those that are looked for.</summary>
    public static bool IsInEntitySpecial(EntitySpecial findSpecial, EntitySpecial monsterSpecial) => (findSpecial & monsterSpecial) == monsterSpecial;
}
