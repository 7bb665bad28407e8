using Quarn.WebView;

namespace Brimwold;

/// <summary>Rows of the tables, text keys, panels and server codes that code refers to by name.</summary>
public static class Const
{
    public static class Chapter
    {
        public const int DefaultMissionId = 1;
    }

    public static class Equip
    {
        public const int EquipSoulStartId = 1062001;
        public const int EquipSoulEndId = 1062026;
    }

    public static class Portrait
    {
        public const int PortraitDefaultId = 5100001;
        public const int PortraitFrameDefaultId = 5000001;
        public const int PortraitFrameTopOneId = 5000026;
    }

    /// <summary>Activities of the calendar.</summary>
    public static class ActivityID
    {
        public const int UpBoxID = 3;
        public const int ChristmasUpBox_A = 11;
        public const int ChristmasUpBox_B = 12;
        public const int ChristmasUpBox_C = 13;
        public const int MonthlyUpBoxID = 14;
        public const int ChristmasPiggyId = 2101;
        public const int ChristmasIap = 2102;
        public const int SpringFestivalPiggyId = 2111;
        public const int SpringFestivalIap = 2112;
        public const int HydraIap = 2132;
    }

    /// <summary>Rows of the effect table.</summary>
    public static class Effect
    {
        public const int UIPortraitFrameTopOneEffect = 160075;
    }

    /// <summary>Result codes of the game server.</summary>
    public static class ErrorCode
    {
        public const int NotConnect = 9999;
        public const int UpdateWarn = 101;
        public const int LoginFail = 102;
        public const int AccessTokenError = 104;
        public const int NotEnoughCoin = 107;
        public const int NotEnoughDiamond = 108;
        public const int NotEnoughEquip = 109;
        public const int NotEnoughGoods = 110;
        public const int NotEnoughKeys = 111;
        public const int ServerMaintain = 112;
        public const int ServerMaintaining = -13;
        public const int AcountBaned = 113;
        public const int NotEnoughPower = 115;
        public const int TransferCodeUnavailable = 119;
        public const int TransferCodeUsed = 120;
        public const int RewardCheat = 117;
        public const int LoginOnOtherDevice = 105;
        public const int OrderUnpaid = 206;
        public const int BattleCheat = 121;
        public const int IAPConnectError = 601;
        public const int ServerException = -3;
        public const int ServerRequestTooOften = -14;

        /// <summary>The server has no room on its disk, which is the player's own.</summary>
        public const int ServerDisk = -15;

        /// <summary>Too little of something: coins, diamonds, equipment, goods, keys, stamina.</summary>
        public static readonly HashSet<int> NotEnoughCodeSet = [NotEnoughCoin, NotEnoughDiamond, NotEnoughEquip, NotEnoughGoods, NotEnoughKeys, NotEnoughPower];
    }

    /// <summary>A panel that the shop had once; those of today are in <see cref="ShopSectionData"/>.</summary>
    public static class Shop
    {
        public const string String_ShopChristmasEquipUpPanel = "ShopChristmasEquipUpPanel";
    }

    /// <summary>Rows of the sound table.</summary>
    public static class Sound
    {
        public const int Equip_Wear = 4067;
        public const int Equip_UnWear = 4068;
        public const int Currency_Gold = 4069;
        public const int Currency_Diamond = 4070;
        public const int Equip_Combine = 4071;
        public const int UICommon_TextShow = 4072;
        public const int UICommon_RewardShow = 4075;
        public const int UICommon_QualityBlue = 4076;
        public const int UICommon_QualityGreen = 4077;
        public const int UICommon_QualityPurple = 4078;
        public const int ChapterBoxOpen = 4080;
        public const int ExpLevelUp = 4082;
        public const int Sound_PiggyBreak = 4085;
        public const int RewardTurn = 4100;
    }

    /// <summary>Pages in the web.</summary>
    public static class Url
    {
        public static readonly string FeedBack_Url_CN = WebViewConst.feed_back;
        public static readonly string PrivacyPolicy_Url = WebViewConst.OfficePolicy_CN;
    }
}
