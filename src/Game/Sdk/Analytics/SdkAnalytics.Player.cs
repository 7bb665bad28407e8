namespace Brimwold;

// What several events say of the player.
public sealed partial class SdkAnalytics
{
    /// <summary>0 before the records are loaded.</summary>
    public static int GetUserDna() => QevGame.User == null ? 0 : ItemInventory.GetDnaCount();

    static object Wallet()
    {
        var info = QevGame.User?.Info;
        return new { coin_count = info?.Gold ?? 0, diamond_count = info?.Diamond ?? 0, dna_count = GetUserDna(), power_count = info?.Power ?? 0 };
    }

    /// <summary>What he wears, and the scrolls for it.</summary>
    static object Equipment()
    {
        if (QevGame.User == null || !CsvAssistant.IsLoaded) return new();
        var store = EquipManager.Instance;
        var worn = store.GetWornEquips().OrderBy(piece => piece.Key).Select(piece => piece.Value).ToList();
        return new { equipment = Describe(worn), scrolls_count = AnalyticsItemsData.ToTGAData([.. store.GetScrollItems().Where(scroll => scroll.DropCount > 0)]) };
    }

    /// <summary>Null when there is none: the event then has no such property.</summary>
    static object[]? Describe(List<EquipItemData> pieces) => pieces.Count == 0 ? null :
        [.. pieces.Select(piece => new { id = piece.EquipID, part = piece.GetPart(), name = piece.GetName(), quality = piece.GetQuality(), level = piece.Level })];

    static object Days()
    {
        var user = QevGame.User;
        return new { regdays = GetRegisterDays(), logindays = user?.Info.LoginTotalDays ?? 0 };
    }

    /// <summary>The day on which he registered is the first; 0 for somebody whom the server does not know.</summary>
    static int GetRegisterDays()
    {
        ulong registered = QevGame.User?.Account.RegisterTime ?? 0;
        if (registered == 0) return 0;
        return (Time.Clock.GetLocalNow().Date - TimerHelper.GetDay((long)registered)).Days + 1;
    }
}
