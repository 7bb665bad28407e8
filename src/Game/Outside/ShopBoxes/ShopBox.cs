namespace Brimwold;

/// <summary>A way to draw from a box of the shop, and what it takes.</summary>
/// <param name="Row">In the tables of boxes.</param>
/// <param name="Draws">At once. Each takes a key.</param>
/// <param name="Times">Its number where the draws of a day are asked for; 0: it has no limit.</param>
sealed record ShopBox(ShopBoxType Type, int Row, int Draws, int Times)
{
    const int SmallRow = 1, LargeRow = 2, LimitedRow = 4, Many = 10;

    public static readonly ShopBox
        Small = new(ShopBoxType.eSmallBox, SmallRow, 1, 1),
        Large = new(ShopBoxType.eLargeBox, LargeRow, 1, 2),
        Ten = new(ShopBoxType.eTenBox, LargeRow, Many, 3),
        Limited = new(ShopBoxType.eSUpEquip, LimitedRow, 1, 0),
        LimitedTen = new(ShopBoxType.eSUpEquipTen, LimitedRow, Many, 0);

    static readonly ShopBox[] All = [Small, Large, Ten, Limited, LimitedTen];

    public static ShopBox Of(ShopBoxType type) => All.First(box => box.Type == type);

    /// <summary>It has keys of its own, and opens in blue.</summary>
    public bool IsSmall => Row == SmallRow;
    public bool IsLimited => Row == LimitedRow;

    public int Diamonds
    {
        get
        {
            var row = CsvAssistant.GetEquipmentBoxCsv().GetRowByKey(Row)!;
            return Draws == Many ? row.Ten : row.Single;
        }
    }

    public int Keys => IsSmall ? GameDataHub.User.Info.Item6Count : GameDataHub.User.Info.Item7Count;
    public bool HasKeys => Keys >= Draws;

    /// <summary>For diamonds; ten draws at once have a limit of their own, also for keys. Only China has limits.</summary>
    public bool IsSoldOut => Main.isCn && Times != 0 && ShopDataManager.Instance.GetBoxRemainTimes(Times) < Draws;

    /// <summary>How many draws are left today; empty when there is no limit.</summary>
    public string TellTimes()
    {
        var shop = ShopDataManager.Instance;
        return Times == 0 ? "" : MultiLanguageAssistant.GetLanguage("MainUI_Shop_DailyRemainTimes", shop.GetBoxRemainTimes(Times), shop.GetBoxMaxTimes(Times));
    }
}
