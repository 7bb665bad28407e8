/*
 * Collects ids, keys and limits in two forms. The nested classes hold values of their own, reached
 * as GameIds.DailyTask.AllFinishTask. The extension blocks add static properties to types such as
 * Const.Shop and Constant, so callers find them there and not under GameIds. Some of these
 * properties only pass on a value that is kept elsewhere, and follow it. Being properties, they
 * cannot stand where the language demands a constant, such as in a case label or a default
 * parameter.
 */
namespace Brimwold;

/// <summary>Rows, keys and codes that older code refers to by name.</summary>
public static class GameIds
{
    public static class DailyStageID
    {
        public const int GoldStage = 1;
        public const int ScrollStage = 2;
    }

    /// <summary>
    /// PlayerProgress.allFinishDailyTask matches both ids in a pattern, which takes only constants,
    /// so they have to stay const. It returns the first task in the list that has either id.
    /// </summary>
    public static class DailyTask
    {
        public const int AllFinishTask = 5001;
        public const int AllFinishTask_Daily = 15001;
    }

    public static class EquipPoolId
    {
        public const int SmallBoxID = 1;
        public const int LargeBoxID = 2;
    }

    public static class LimitGiftPack
    {
        public const int BreakIcePack = 101001;
    }

    public static class Modifier
    {
        /// <summary>
        /// readonly protects the reference and not the contents: whoever writes into this array
        /// changes it for all its users.
        /// </summary>
        public static readonly int[] DefaultModifiers = [100102, 200403];
    }

    public static class Monster
    {
        public const int DefaultEnemyId = 100001;
        public const int JellyMonsterId = 100012;
        public const int SkillMonsterId = 100013;
        public const int AddBallMonsterId = 100010;
        public const int ShowSkillMonsterId = 100011;
        public const int RemoteShootMonster = 100017;
        public const int ObstacleMonsterId = 400009;
        public const int DefaultWorldBoss = 600001;
        /// <summary>
        /// A fraction in spite of its name: 0.2 is a fifth, so compare it with health divided by
        /// full health and not with a number up to 100.
        /// </summary>
        public const float MonsterWeakIdleHPPercent = 0.2f;
    }

    public static class Ball
    {
        public const int DefaultBallId = 110100;
        /// <summary>
        /// One set shared by all callers, which can still be changed through this field, so only
        /// read from it.
        /// </summary>
        public static readonly HashSet<int> WeakBalls = [10015, 10016, 10017];
    }

    public static class Talent
    {
        public const int TalentStoneID = 1070001;
        /// <summary>
        /// PlayerProgress divides talent ids by a 1000 of its own and does not use this constant;
        /// changing one leaves the other as it was.
        /// </summary>
        public const int TalentBigLevelId = 1000;
    }

    public static class PetFood
    {
        public const int PetFoodStart = 1061000;
        public const int PetFoodEnd = 1061004;
    }

    public static class DropID
    {
        public const int Equipment = 141007;
        public const int Pet = 141009;
    }

    /// <summary>Text keys, and beginnings of text keys.</summary>
    public static class CommonString
    {
        /// <summary>
        /// The text is what a lookup sees, and it is spelt differently from the member: Portrait,
        /// not Protrait. The closing underscore marks a beginning to which the caller adds the
        /// rest.
        /// </summary>
        public const string ProtraitName = "PortraitName_";
        public const string ProtraitDesc = "PortraitInfo_";
        public const string KnapsackTitle = "Knapsack_Title";
        public const string KnapsackEmpty = "Knapsack_Empty";
    }

    /// <summary>Rows of the curve table.</summary>
    public static class Curce
    {
        public const int MonsterMoveDefault = 100001;
        public const int MissileOffset = 100018;
        public const int MissilePosition = 100019;
        public const int MissileSpeed = 100020;
        public const int MonsterThrowCurve = 100021;
        public const int SpiderMoveCurve = 100022;
        public const int SpiderBossMoveCurve = 100023;
        public const int ComboDropCurve = 100024;
        public const int RewardTurnRotateCurve = 100025;
    }

    /// <summary>
    /// The numbers are not in order, as 2105 stands before 2104, and they have gaps, such as 2119
    /// and 2120. Search the whole block, and Const.ActivityID itself, before giving a number to a
    /// new activity.
    /// </summary>
    extension(Const.ActivityID)
    {
        public static int Christmas => 2103;
        public static int NewYearFes => 2105;
        public static int ChristmasGift => 2104;
        public static int SpringGift => 2116;
        public static int SpringGiftSec => 2117;
        public static int PetUpBox => 2110;
        public static int SpringFesFir => 2113;
        public static int SpringFesSec => 2114;
        public static int ValentineFes => 2115;
        public static int ValentineGift => 2118;
        public static int NewSpringCarnival_Fir => 2121;
        public static int NewSpringCarnival_Sec => 2122;
        public static int NewSpringGift_Fir => 2123;
        public static int NewSpringGift_Sec => 2124;
        public static int KiteCarnival_fir => 2127;
        public static int EasterCarnival_sec => 2128;
        public static int KiteGift_fir => 2129;
        public static int EasterGift_sec => 2130;
        public static int LabourCarnival_fir => 2133;
        public static int MotherCarnival_sec => 2134;
        public static int LabourGift_fir => 2135;
        public static int MotherGift_sec => 2136;
    }

    /// <summary>
    /// The defaults lie a thousand apart, so ids that count up from 3001 meet the next default at
    /// 4001.
    /// </summary>
    extension(Const.Chapter)
    {
        public static int DefaultDailyChapterId => 3001;
        public static int DefaultCoinChapterId => 4001;
        public static int DefaultScrollChapterId => 5001;
        public static int DefaultRankChapterId => 6001;
        public static int DefaultTowerChapterId => 7001;
    }

    extension(Const.Equip)
    {
        // The player and the weapon have the same number, so an id of 101 does not tell by itself
        // which of the two is meant.
        public static int DefaultPlayerId => 101;
        public static int DefaultWeaponId => 101;
        public static int DefaultHatId => 0;
        // One text and not an array: it has to be split at the commas to give 2, 3, 6, 10 and 15.
        public static string DefaultEquipBigLevels => "2,3,6,10,15";
        public static int EquipMaxQuality => 20;
    }

    extension(Const.ErrorCode)
    {
        public static int MultiPlayerLogin => 105;
        public static int RewardAlreadyGot => 114;
        public static int TowerTimeCountDown => 2501;
    }

    extension(Const.Shop)
    {
        // A number, while the other members of this block are texts, so it cannot be used in place
        // of a panel key.
        public static int ShopTypeDailyCharge => 7;
        // Asks ShopSectionData at each access, so a key that is changed there is changed here as
        // well.
        public static string String_ShopPurchaseDiamondPanel => ShopSectionData.PurchaseDiamond.Key;
        public static string String_ShopDiamondToCoinPanel => ShopSectionData.DiamondToCoin.Key;
        public static string String_ShopDailyStorePanel => ShopSectionData.DailyStore.Key;
        public static string String_ShopDiamondBoxPanel_CN => ShopSectionData.DiamondBox_CN.Key;
        public static string String_ShopDiamondBoxPanel => ShopSectionData.DiamondBox.Key;
        public static string ShopChapterBoxPanel => ShopSectionData.ChapterBox.Key;
        public static string String_ShopEquipUpBoxPanel => ShopSectionData.EquipUpBox.Key;
        public static string String_ShopMonthlyUpBoxPanel => ShopSectionData.MonthlyEquipUpBox.Key;
        // The four pet panels have their texts written out here; when such a panel gets another
        // key, this text has to be changed by hand.
        public static string String_ShopDiamondPetBoxPanel => "ShopDiamondPetBoxPanel";
        public static string String_ShopPetUpBoxPanel => "ShopPetUpBoxPanel";
        public static string String_ShopNormalPetUpBoxPanel => "ShopNormalPetUpBoxPanel";
        public static string String_ShopPetHydraBoxPanel => "ShopPetHydraBoxPanel";
        public static string String_ShopTimeLimitSEquipUpBoxPanel => ShopSectionData.LimitedBox.Key;
    }

    extension(Const.Url)
    {
        public static string FeedBack_Url => BuildSettings.FeedbackUrl;
        // Passes on the address of the privacy policy, so a change to that one moves both links.
        public static string TermsOfService_Url => Const.Url.PrivacyPolicy_Url;
    }

    extension(Constant)
    {
        // The field, and what is seen of it.
        public static float OutScreenBrokenX => 50;
        public static float OutScreenBrokenY => 50;
        // Half of the width: 50 here makes a map 100 wide, from -50 to 50 when its middle is at 0.
        public static float MapHalfWidthSize => 50;
        public static float MapHalfHeightSize => 50;
        // Has no number of its own; changing BaseScreenView changes this too.
        public static float DefaultCameraOrthographicSize => Constant.BaseScreenView;
        public static float DefaultScreenMaskRadius => 0;
        public static float DefaultScreenMaskSmooth => 0.2f;
        public static string ZombieKingHeadDestroy => "ZombieKingHeadDestroy";

        // Drops, and the most of a kind in a day.
        public static float BasicCollectRange => 2;
        public static int max_exp_num => 1000;
        public static int ItemMatResourceId => 1107;
        // This and the three arrays below are built anew at each access. A caller may change what
        // it gets without touching anybody else's, but a loop should fetch the array once.
        public static int[] drop_equipment_daily => [2, 2];
        public static int[] drop_meat_daily => [50, 50];
        public static int[] drop_gold_daily => [500, 500];
        public static int[] drop_scroll_daily => [10, 10];
        public static int drop_equip_box => 3;

        // What the server limits today.
        public static int ad_revive_daily => 3;
        public static int GoldMissionRebornCost => 10;
        public static int VitalityAdTimes => 3;
        // Takes its time from quick_idel_time, so the two cannot drift apart; how often is set
        // separately in the next property.
        public static int quick_idel_ad_time => Constant.quick_idel_time;
        public static int quick_idel_ad_times => 1;
        public static int idel_open_reward_time => 3600;
        public static int shop_buy_coins_ad_count => 1;
        public static int dailyshop_diamond_freetime => 1;
        public static int dailyshop_diamond_ad_count => 2;
        public static int dailyshop_diamond_ad_CD => 300;
        public static int FirstRechargeReward => 259200;
        public static int UserDefaultGold => 100;
        public static int ItemCurrencyType => 0;
        public static int DiamondCoinCost1 => 30;
        public static int DiamondCoinCost2 => 90;
        public static int DiamondCoinCost3 => 288;

        // Texts by number, sounds, and keys of what was kept.
        public static int UnlockLanguageId => 12;
        public static int GoldNotEnoughLanguageId => 13;
        public static int DNANotEnoughLanguageId => 18;
        public static int DiamondNotEnoughLanguageID => 19;
        public static float TalentDotweenDuring => 0.5f;
        public static int SoundComponentPreloadCount => 200;
        public static int SoundSameIdMaxCount => 5;
        // Negative, so it cannot meet an id that is counted up from 0.
        public static int LocalCreateSingleId => -1;
        // Follows the protocol number of the network code, so raise it there and not here.
        public static int net_version => NetworkGlobalDefine.HTTP_PROTO_VERSION;
        // Whatever is stored under one of these three keys is found only by the same text, so
        // changing a key leaves the older data behind unread.
        public static string PackageKey => "BrimwoldPackage";
        public static string ChallengeClearDataKey => "BrimwoldChallengeClearData";
        public static string UserDataKey => "UserData";
    }

    /// <summary>
    /// The texts are shorter than the names suggest: Const_IAP_DEFERRED gives "DEFERRED", without
    /// IAP. Search for the text, and not for the member, when tracing a reported value back to the
    /// code.
    /// </summary>
    extension(SdkAnalytics)
    {
        public static string Const_Init => "INIT";
        public static string Const_Level_Not_Enough => "LEVEL_NOT_ENOUGH";
        public static string Const_IAP_FINISH_CHANNEL => "FINISH_CHANNEL";
        public static string Const_IAP_DEFERRED => "DEFERRED";
    }
}
