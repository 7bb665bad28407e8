/*
 * Finds interface pictures by an atlas name and a sprite name. The typed getters fix the atlas and
 * some also build the sprite name; they all end in GetSprite, which hands both names to
 * ResourceManager. Nothing is kept here, so each call is a new lookup, and callers must be ready
 * for null.
 */
namespace Brimwold;

/// <summary>Knows in which atlas the pictures of the interface lie, and how they are called. What is missing is null.</summary>
public static partial class SpriteManager
{
    /// <summary>
    /// CommonItemData hands out ATLAS_EQUIP_ICON and ATLAS_EQUIPUI as plain strings beside atlas
    /// names from the tables, so these values must stay names that GetSprite can look up.
    /// </summary>
    public const string ATLAS_UICOMMON = "uicommon", ATLAS_MAIN = "mainui", ATLAS_TALENT = "talentui", ATLAS_PORTRAITUI = "portraitui",
        ATLAS_EQUIPUI = "equipui", ATLAS_EQUIP_ICON = "equipicon", ATLAS_DIVINEEQUIPUI = "divineequipui",
        ATLAS_CHALLENGEUI = "challenge", ATLAS_DAILYMISSION = "dailymissionui",
        ATLAS_CARNIVAL = "carnival", ATLAS_GIFTPACK = "giftpack", ATLAS_LEVELINEVST = "levelinvest", ATLAS_PIGGYUI = "piggyui";

    public static Sprite? GetSprite(string atlasName, string spriteName) => ResourceManager.GetSprite(atlasName, spriteName);

    /// <summary>
    /// GetRankIcon comes through here with its number padded to two digits: rank 3 asks for
    /// "UICommon_RankIcon_03".
    /// </summary>
    public static Sprite? GetUICommon(string name) => GetSprite(ATLAS_UICOMMON, name);

    /// <summary>Of equipment; below 1 it has none.</summary>
    public static Sprite? GetRankIcon(int rank) => rank < 1 ? null : GetUICommon($"UICommon_RankIcon_{rank:D2}");

    public static Sprite? GetMain(string name) => GetSprite(ATLAS_MAIN, name);
    public static Sprite? GetTalentIcon(string name) => GetSprite(ATLAS_TALENT, name);
    public static Sprite? GetEquipUI(string value) => GetSprite(ATLAS_EQUIPUI, value);
    public static Sprite? GetEquipIcon(string id) => GetSprite(ATLAS_EQUIP_ICON, id);
    public static Sprite? GetDivineEquipUI(string value) => GetSprite(ATLAS_DIVINEEQUIPUI, value);
    public static Sprite? GetChallengeUI(string name) => GetSprite(ATLAS_CHALLENGEUI, name);
    public static Sprite? GetDailyMissionUI(string name) => GetSprite(ATLAS_DAILYMISSION, name);
    public static Sprite? GetCarnivalUI(string name) => GetSprite(ATLAS_CARNIVAL, name);
    public static Sprite? GetGiftPackUI(string value) => GetSprite(ATLAS_GIFTPACK, value);
    public static Sprite? GetLevelInvestUI(string value) => GetSprite(ATLAS_LEVELINEVST, value);
    public static Sprite? GetPiggyMainIconUI(int iconId) => GetSprite(ATLAS_PIGGYUI, $"PiggyIcon{iconId}");

    /// <param name="type">0 = frame, 1 = portrait.</param>
    public static Sprite? GetPortraitUI(int type, string portraitId) => GetPortraitUI($"{type}_{portraitId}");
    /// <summary>
    /// Takes the finished name, as the overload above joins it: type 1 and id "5000001" give
    /// "1_5000001".
    /// </summary>
    public static Sprite? GetPortraitUI(string value) => GetSprite(ATLAS_PORTRAITUI, value);
}
