namespace Brimwold;

/// <summary>
/// Events of an attribution service that other editions have. Each has a name and, where the service counts it, a token of that edition; here
/// it is only looked up.
/// </summary>
public static class AdjustEvents
{
    /// <summary>Names, and patterns for a number.</summary>
    public const string
        Guide = "guide_{0}", ChapterBox = "chapterbox_{0}", StageBox = "stagenew{0}", Diamond = "pd_{0}", Chapter = "chapter_{0}", Coin = "coin_{0}",
        Limit = "p{0}", Piggy = "piggybank{0}", EquipInvest = "equipinvestment{0}", Talent = "talent_{0}", Purchase = "purchase", Start = "app_start", NewPiggy = "piggybanknew3";

    const string Missing = "Adjust Cannot find : {0}";

    /// <summary>They have a token.</summary>
    static readonly HashSet<string> Counted =
    [
        "RV", Purchase, "box_1", "box_10", "revival", NewPiggy,
        .. Names(Guide, 1000, 1002, 1005, 1011), .. Names(StageBox, [.. Enumerable.Range(0, 30)]), .. Names(Diamond, 1, 2, 3, 4, 5, 6),
        .. Names(ChapterBox, 1000, 1002, 1004, 1005, 1009, 1010, 1014, 1015, 1019, 1020, 1024, 1025, 1030), .. Names(Chapter, [.. Enumerable.Range(1, 10)]),
        .. Names(Coin, 1, 2, 3), .. Names(Piggy, 1, 2, 3), .. Names(EquipInvest, 1, 2, 3, 4, 5),
        .. Names(Limit, 2001, 2002, 2003, 2005, 2007, 2010, 2015, 2020, 2025, 2030, 2035, 2040, 2050, 2100),
    ];

    /// <summary>They have none.</summary>
    static readonly HashSet<string> Uncounted =
    [
        Start, "game_start", "game_end", "max_revival", "ads_revival", "energy_gem", "rv_per_10", "rv_per_20", "ads_power", "ads_gameover",
        "gain_honer", "gain_legendary", "gain_epic", "dailystore_gem", "dailystore_coin", "pet_1", "pet_10", .. Names(Talent, 1, 3, 5, 7, 10, 12, 14, 16, 18, 20),
    ];

    extension(SdkManager)
    {
        /// <summary>Whether the service counts it; an unknown name is told.</summary>
        public static bool IsAdjustEvent(string name) => Find(name, "Adjust == cannot find eventName{0}");

        // What the player bought or reached; true when the service counts it.
        public static bool TrackAdjust_PurchaseDiamond(int index) => Find(Diamond, index + 1, "TrackAdjust_PurchaseDiamondBox == Error cannot find index:{0}");
        public static bool TrackAdjust_PurchaseChapterBox(int chapterId) => Find(StageBox, chapterId % 1000, "TrackAdjust_PurchaseChapterBox == Error cannot find chapter config:{0}");
        public static bool TrackAdjust_DiamondBuyCoin(int index) => Find(Coin, index, "TrackAdjust_DiamondBuyCoin == Error cannot find index:{0}");
        public static bool TrackAdjust_PurchaseLimitGift(int shopId) => Find(Limit, shopId, Missing);
        public static bool TrackAdjust_PurchasePiggyBank(int piggyId) => piggyId == 3 ? Find(NewPiggy, Missing) : Find(Piggy, piggyId, Missing);
        public static bool TrackAdjust_PurchaseEquipInvest(int EquipBoxID) => Find(EquipInvest, EquipBoxID, Missing);
        public static bool TrackAdjust_Guide(int guideStep) => Find(Guide, guideStep, "TrackAdjust_Guide == cannot find:{0}");

        /// <param name="originPrice">As the store writes it.</param>
        public static bool TrackAdjust_IAP(string iapId, string originPrice)
        {
            if (iapId == "") GLog.LogError("Adjust == TrackAdjust_IAP iapId is null!");
            else if (originPrice == "") GLog.LogError("Adjust == TrackAdjust_IAP originPrice is null!");
            else return Find(Purchase, Missing);
            return false;
        }

        /// <summary>The event of a single product.</summary>
        public static string GetAdjustPurchaseEvent(string iapStr) => $"{Purchase}_{iapStr}";

        /// <summary>Later chapters are not counted, and nobody is told.</summary>
        public static bool TrackCompleteChapter(int chapterId) => Counted.Contains(Utils.FormatString(Chapter, chapterId - Const.Chapter.DefaultMissionId + 1));

        public static bool TrackAdjust_AppStart() => SdkManager.TrackAdjustEventOnce(Start);

        /// <returns>False when this device has told it before.</returns>
        public static bool TrackAdjustEventOnce(string name)
        {
            if (PlayerPrefsManager.Instance.GetAdjustTrackCount(name) > 0)
            {
                GLog.LogError("Adjust == TrackAdjustEventOnce already tracked!!! {0}", name);
                return false;
            }
            PlayerPrefsManager.Instance.AddAdjustTrackCount(name);
            return true;
        }
    }

    static bool Find(string pattern, int number, string complaint) => Find(Utils.FormatString(pattern, number), complaint);

    static bool Find(string name, string complaint)
    {
        if (Counted.Contains(name)) return true;
        if (!Uncounted.Contains(name)) GLog.LogError(complaint, name);
        return false;
    }

    static IEnumerable<string> Names(string pattern, params int[] numbers) => numbers.Select(number => Utils.FormatString(pattern, number));
}
