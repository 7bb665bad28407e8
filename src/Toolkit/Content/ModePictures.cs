/*
 * Adds lookups to SpriteManager that turn a game value, such as a skill id, a quality or a rank,
 * into the name of a sprite and the atlas that holds it. The Get methods return the sprite or
 * null, and the overloads that take a number write it as text and call a method that takes text.
 * The TryGet methods go through the private Try, which reports by its result whether there is a
 * sprite. The class keeps no state, so calls may come in any order. A name built here must match
 * the one in the atlas exactly as GetSprite looks it up.
 */
namespace Brimwold;

/// <summary>Pictures of modes that this edition does not show; their atlases come with them.</summary>
public static class ModePictures
{
    /// <summary>
    /// These names go to GetSprite unchanged, so their mixed case is part of the value. Code
    /// elsewhere that uses a constant has its value compiled in and must be rebuilt when it
    /// changes.
    /// </summary>
    public const string ATLAS_SKILLICON = "skillicon", ATLAS_CARD = "cardui", ATLAS_MAP = "map", ATLAS_BattleUI = "battleUI", ATlAS_BOXUI = "boxUI",
        ATLAS_GUIDEUI = "guideUI", ATLAS_MONSTERICON = "monstericon", ATLAS_CHAPTERUI = "chapterui", ATLAS_DAILYACTIVE = "dailyactive",
        ATLAS_UITOWER = "uitower", ATLAS_PET = "petui", ATLAS_PETSKILLS = "petskill", ATLAS_NEWPETUI = "newpetui", ATLAS_PETBOUNTY = "uipetbounty",
        ATLAS_MODIFIER = "MainUI_Daily", ATLAS_MODIFIER_SKILL = "ModifierSkill";

    extension(SpriteManager)
    {
        // Passes the number on as text, so 12 and "12" find the same picture.
        public static Sprite? GetSkillIcon(int skillid) => SpriteManager.GetSkillIcon($"{skillid}");
        public static Sprite? GetSkillIcon(string skillid) => SpriteManager.GetSprite(ATLAS_SKILLICON, skillid);
        public static Sprite? GetCard(string value) => SpriteManager.GetSprite(ATLAS_CARD, value);

        /// <summary>By number it is a card; by text a picture of the equipment screen.</summary>
        public static Sprite? GetEquipUI(int id) => SpriteManager.GetCard($"{id}");

        public static Sprite? GetBattleUI(string value) => SpriteManager.GetSprite(ATLAS_BattleUI, value);
        public static Sprite? GetBoxUI(string value) => SpriteManager.GetSprite(ATlAS_BOXUI, value);
        public static Sprite? GetGuideUI(string value) => SpriteManager.GetSprite(ATLAS_GUIDEUI, value);
        public static Sprite? GetMonsterIcon(int value) => SpriteManager.GetSprite(ATLAS_MONSTERICON, $"{value}");
        public static Sprite? GetChapterUI(string value) => SpriteManager.GetSprite(ATLAS_CHAPTERUI, value);
        public static Sprite? GetDailyActiveUI(string value) => SpriteManager.GetSprite(ATLAS_DAILYACTIVE, value);
        public static Sprite? GetUITowerUI(string value) => SpriteManager.GetSprite(ATLAS_UITOWER, value);

        // A missing background is only logged; the caller still receives null and has to deal with
        // it.
        public static Sprite? GetMapBg(string value)
        {
            var sprite = SpriteManager.GetSprite(ATLAS_MAP, value);
            if (sprite == null) GLog.Log("no map background");
            return sprite;
        }

        public static Sprite? GetPetUI(int id) => SpriteManager.GetPetUI($"{id}");
        public static Sprite? GetPetUI(string id) => SpriteManager.GetSprite(ATLAS_PET, id);
        public static Sprite? GetPetSkill(int id) => SpriteManager.GetPetSkill($"{id}");
        public static Sprite? GetPetSkill(string id) => SpriteManager.GetSprite(ATLAS_PETSKILLS, id);
        public static Sprite? GetNewPetUI(string value) => SpriteManager.GetSprite(ATLAS_NEWPETUI, value);

        // The switch binds tighter than the plus, so the prefix is joined to the chosen colour: 7
        // gives "UIPetBounty_qua_yellow". Whatever lies outside 2 to 14, such as 1, 0, a negative
        // number or 15, falls to green, so a name is built for any quality.
        public static Sprite? GetPetBountyQualityIcon(int quality) => SpriteManager.GetSprite(ATLAS_PETBOUNTY, "UIPetBounty_qua_" + quality switch
        {
            2 => "blue",
            >= 3 and <= 5 => "purple",
            >= 6 and <= 9 => "yellow",
            >= 10 and <= 14 => "red",
            _ => "green",
        });

        // Only 1 and 2 have a picture. Any other type gives null without a look into the atlas.
        public static Sprite? GetModifierUpIcon(int profitType) => profitType switch
        {
            1 => SpriteManager.GetSprite(ATLAS_MODIFIER, "modifier_up"),
            2 => SpriteManager.GetSprite(ATLAS_MODIFIER, "modifier_down"),
            _ => null,
        };

        public static bool TryGetModifierSprite(string iconId, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER_SKILL, iconId, out sprite);
        // The index goes into the name unchecked, here and in the similar methods below: 3 asks
        // for "ShieldIcon3", and an index without such a sprite gives false.
        public static bool TryGetModifierModeBg(int modeIndex, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER, $"ShieldIcon{modeIndex}", out sprite);
        public static bool TryGetModifierSwordCenter(int modeIndex, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER, $"SwordIcon{modeIndex}", out sprite);
        public static bool TryGetModifierSwordOther(int modeIndex, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER, $"SwordIconOther{modeIndex}", out sprite);
        public static bool TryGetModifierRewardBox(int modeIndex, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER, $"DailyRewardBox{modeIndex}", out sprite);
        public static bool TryGetModifierRewardBoxOpen(int modeIndex, out Sprite? sprite) => SpriteManager.Try(ATLAS_MODIFIER, $"DailyRewardBoxOpen{modeIndex}", out sprite);
        // Your own row in the list has a background different from that of the others.
        public static bool TryGetWorldBoss_MeBg(bool isMe, out Sprite? sprite) => SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, isMe ? "WB_ListMe" : "WB_ListNormal", out sprite);
        public static bool TryGetWorldBoss_Gift(int giftLevel, out Sprite? sprite) => SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, $"WB_Gift{giftLevel}", out sprite);
        public static bool TryGetWorldBoss_Icon(int seasonId, out Sprite? sprite) => SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, $"WB_BossIcon{seasonId}", out sprite);
        public static bool TryGetWorldBossAngry_Icon(int seasonId, out Sprite? sprite) => SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, $"WB_BossAngry{seasonId}", out sprite);

        public static bool TryGetWorldBoss_Level(int level, out Sprite? sprite)
        {
            // Only logs and does not leave the method. The next line repeats the range test and
            // passes null as the name, so level 8 is logged as an error and then gives false and a
            // null sprite, while 7 asks for "WB_Level7".
            if (level is < 1 or > 7) GLog.LogError("WorldBoss == RankLevel invalid {0}", level);
            return SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, level is < 1 or > 7 ? null : $"WB_Level{level}", out sprite);
        }

        // Only the first three places have a picture. Rank 4 or 0 gives false without a log entry,
        // unlike a level out of range.
        public static bool TryGetWorldBoss_Rank(int rank, out Sprite? sprite) => SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, rank is < 1 or > 3 ? null : $"WB_Rank{rank}", out sprite);

        /// <param name="upType">0 = the place has not changed.</param>
        public static bool TryGetWorldBoss_UpBg(int upType, out Sprite? sprite) =>
            SpriteManager.Try(SpriteManager.ATLAS_WORLDBOSS_UI, upType == 0 ? null : upType < 0 ? "WB_ListDown" : "WB_ListUp", out sprite);

        // A null name means that there is no picture for the value: the atlas is not asked, sprite
        // becomes null and the result is false. Otherwise the result is true exactly when
        // GetSprite found something, so callers may use the sprite after true.
        static bool Try(string atlasName, string? spriteName, out Sprite? sprite) => (sprite = spriteName == null ? null : SpriteManager.GetSprite(atlasName, spriteName)) != null;
        public static Sprite? GetPiggyImageUI(int iconId) => SpriteManager.GetSprite(SpriteManager.ATLAS_PIGGYUI, $"PiggyLarge{iconId}");
        public static Sprite? GetPortraitUI(int portraitId) => SpriteManager.GetPortraitUI($"{portraitId}");
    }
}
