namespace Brimwold;

/// <summary>
/// What is saved of the player. The server decides: each of its answers puts its own values here. The file lets the game begin with the
/// last known ones.
/// </summary>
public sealed class GameDataUser : GameDataBase
{
    /// <summary>Null until the records are loaded.</summary>
    public static GameDataUser? Current => DataCenter.Instance.GetRecord<GameDataUser>(DataCenter.User);

    public override string filename => "user_v1";

    public UserAccountData Account { get; private set; } = new();
    public UserInfoData Info { get; private set; } = new();
    public ChapterProgressData Chapter { get; private set; } = new();
    public TalentUnlockData Talent { get; private set; } = new();
    public UserItemsData Items { get; private set; } = new();

    public void SetGold(int value)
    {
        if (!Info.SetGold(value)) return;
        EventManager.Dispatcher.PushEvent(EventType.Main_Currency_SetGold, value);
        GLog.Log("set Gold : {0}", value);
    }

    /// <summary>False, and nothing changes, when there is not enough to take away.</summary>
    public bool AddGold(int delta)
    {
        if (Info.Gold + delta < 0) return false;
        SetGold(Info.Gold + delta);
        return true;
    }

    public void SetDiamond(int value)
    {
        if (!Info.SetDiamond(value)) return;
        EventManager.Dispatcher.PushEvent(EventType.Main_Currency_SetDiamond, value);
        GLog.Log("set Diamond : {0}", value);
    }

    /// <summary>False, and nothing changes, when there is not enough to take away.</summary>
    public bool AddDiamond(int delta)
    {
        if (Info.Diamond + delta < 0) return false;
        SetDiamond(Info.Diamond + delta);
        return true;
    }

    public void SetLevel(int value)
    {
        if (value == Info.Level) return;
        LimitGiftManager.Instance.OnTrigger(LimitGiftTrigger.eUserLevel, new UserLevelTriggerArgs(Info.Level, value));
        Info.SetLevel(value);
        GLog.Log("set Level : {0}", value);
    }

    public void SetExp(int value)
    {
        GLog.Log("set Exp : {0}", value);
        Info.SetExp(value);
    }

    public void SetPower(int value)
    {
        if (!Info.SetPower(value)) return;
        EventManager.Dispatcher.PushEvent(EventType.Main_Currency_SetVitality, value);
        GLog.Log("set Power : {0}", value);
    }

    public void SetMaxPower(int value)
    {
        if (!Info.SetMaxPower(value)) return;
        EventManager.Dispatcher.PushEvent(EventType.Main_Currency_UpdateKeyAndTime);
        GLog.Log("set MaxPower : {0}", value);
    }

    public void SetPowerTimestamp(long value)
    {
        if (Info.SetPowerTimestamp(value)) GLog.Log("set PowerTimestamp : {0}", value);
    }

    public void SetSystemUnlockMask(long value)
    {
        if (Info.SetSystemUnlockMask(value)) GLog.Log("SetSystemUnlockMask: {0}", value);
    }

    public void SetGuideMask(ulong value)
    {
        if (Info.SetGuideMask(value)) GLog.Log("SetGuideMask: {0}", value);
    }

    public void SetTotalRechargeAmount(double value)
    {
        if (Info.SetTotalRechargeAmount(value)) QevGame.Sdk.Analytics?.UpdateUserData();
    }

    public void SetLoginTotalDays(int value)
    {
        if (value == Info.LoginTotalDays) return;
        LimitGiftManager.Instance.OnTrigger(LimitGiftTrigger.eLoginTotal, new LoginTotalTriggerArgs(value));
        EventManager.Dispatcher.PushEventDelay(EventType.MainLimitGiftCheck);
        Info.SetLoginTotalDays(value);
        GLog.Log("set loginTotalDays {0}", value);
    }

    /// <summary>How much vitality there is now that time has passed; one point comes back in each interval.</summary>
    /// <param name="apply">Takes the result over.</param>
    /// <returns>False when nothing has come back.</returns>
    public bool TryRecoverPower(long now, out int power, out int maxPower, out long timestamp, out int secondsToNext, bool apply)
    {
        // The computer's clock may have been put back.
        (power, maxPower, timestamp, secondsToNext) = (Info.Power, Info.MaxPower, Math.Min(Info.PowerTimestamp, now), 0);
        if (apply) SetPowerTimestamp(timestamp);
        if (power >= maxPower) return false;
        var (points, rest) = Math.DivRem((int)(now - timestamp), Constant.VitalityRecoveryDuration);
        secondsToNext = Constant.VitalityRecoveryDuration - rest;
        if (points == 0) return false;
        power = Math.Min(maxPower, power + points);
        timestamp += points * Constant.VitalityRecoveryDuration;
        if (apply)
        {
            SetPower(power);
            SetPowerTimestamp(timestamp);
        }
        return true;
    }

    /// <summary>Begins anew, for another account; the file is the caller's business.</summary>
    public void Clear()
    {
        (Account, Info, Chapter, Talent, Items) = (new(), new(), new(), new(), new());
        BindParts();
    }

    protected override void OnInit()
    {
        BindParts();
        GLog.Log(GLog.Tag.eFile, "GameDataUser OnAwake");
    }

    void BindParts() => Bind(Account, Info, Chapter, Talent, Items);
}
