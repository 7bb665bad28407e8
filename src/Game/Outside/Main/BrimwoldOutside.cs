namespace Brimwold;

/// <summary>The rules that hold between battles. Each concern has a class of its own beside this one.</summary>
public static partial class BrimwoldOutside
{
    /// <summary>The main screen was open in this run.</summary>
    public static bool mainMenuEntered { get; set; }

    /// <summary>When records and tables are loaded.</summary>
    public static void InitData()
    {
        mainMenuEntered = false;
        TalentRules.Init();
        if (QevGame.Purchase == null) Main.mainObject.Node.Add<PurchaseManager>();
        SystemUnlockStateManager.Instance.InitUnlockEntries();
    }

    /// <summary>Logging out: all that is kept here belongs to the records.</summary>
    public static void ResetAllData() { }

    /// <summary>Takes currencies over at once; the server brings other items.</summary>
    public static void AddCurrencyItems(IEnumerable<ItemData> items)
    {
        foreach (var item in items)
            if (item.ItemId == (int)CurrencyType.Diamond) Currency.AddDiamond(item.Count);
            else if (item.ItemId == (int)CurrencyType.Gold) Currency.AddGold(item.Count);
            else if (item.ItemId == (int)CurrencyType.Power) Currency.SetPower(Currency.GetVitality() + item.Count);
    }
}
