namespace Brimwold;

/// <summary>What the player can spend.</summary>
public static class Currency
{
    const int NoPrice = 99999999;

    static UserInfoData Info => GameDataHub.User.Info;

    public static int GetGold() => Info.Gold;
    public static int GetDiamond() => Info.Diamond;
    public static int GetVitality() => Info.Power;

    /// <summary>False, and nothing changes, when there is not enough to take away.</summary>
    public static bool AddGold(int delta) => GameDataHub.User.AddGold(delta);
    public static bool AddDiamond(int delta) => GameDataHub.User.AddDiamond(delta);

    public static void SetPower(int value) => GameDataHub.User.SetPower(value);

    /// <summary>How often vitality can still be bought today.</summary>
    public static int GetRemainingVitalityBuys() => Math.Max(Constant.VitalityDiamondBuyCosts.Length - Info.BuyLifeValueCount, 0);

    /// <summary>In diamonds; nobody can pay it when the purchases of the day are used up.</summary>
    public static int GetVitalityBuyPrice() => Constant.VitalityDiamondBuyCosts.ElementAtOrDefault(Info.BuyLifeValueCount) is > 0 and var price ? price : NoPrice;

    /// <summary>Ask first whether there is enough: vitality falls below 0 otherwise.</summary>
    public static void ConsumeVitality(int amount)
    {
        if (GetVitality() < amount) GLog.LogError("Currency  ConsumeVitality Error:Current Vit Not Enough:{0} ", GetVitality());
        // As the server does: from full on, time counts anew.
        if (GetVitality() >= Info.MaxPower) GameDataHub.User.SetPowerTimestamp(GameUtils.TimeMgr.FakeServeUTC);
        SetPower(GetVitality() - amount);
        QevGame.Event.PushEvent(EventType.Currency_ConsumeVitality, amount);
    }
}
