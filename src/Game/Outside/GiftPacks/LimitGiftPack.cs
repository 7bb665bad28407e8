using System.Globalization;

namespace Brimwold;

/// <summary>
/// An offer that opens once, when the player has reached something, and is gone when it is bought or some hours later. How far he is, and when it
/// opened, outlasts the run of the game.
/// </summary>
public abstract class LimitGiftPack
{
    int? _progress;

    protected LimitGiftPack(LimitGiftPackRow config)
    {
        this.config = config;
        var settings = PlayerPrefsManager.Instance;
        if (int.TryParse(settings.GetLimitGiftParam(config.ID), CultureInfo.InvariantCulture, out int progress)) _progress = progress;
        if (settings.GetLimitGiftShow(config.ID).Split(',') is not [var begin, var average, var finished, ..]) return;
        if (DateTime.TryParse(begin, CultureInfo.InvariantCulture, out var time)) beginTimestamp = time;
        if (double.TryParse(average, CultureInfo.InvariantCulture, out double amount)) iapAvg = amount;
        isFinished = finished == "1";
        if (beginTimestamp != null) extraInfo = ChooseTier();
    }

    public LimitGiftPackRow config { get; }
    public LimitGiftTrigger Trigger => (LimitGiftTrigger)config.TriggerType;

    /// <summary>It was bought.</summary>
    public bool isFinished { get; private set; }

    /// <summary>When it opened, by the server's clock; null before.</summary>
    public DateTime? beginTimestamp { get; private set; }

    /// <summary>What the player had paid on an average day when it opened.</summary>
    public double iapAvg { get; private set; }

    /// <summary>Whoever pays more is offered more. Null before it opens, and when there is nothing for him.</summary>
    public LimitGiftExtraInfo? extraInfo { get; private set; }

    /// <summary>In seconds of the server.</summary>
    public long EndTime => beginTimestamp is { } begin ? Utils.DateTimeToUnixTimestamp(begin, milliseconds: false) + config.LimitTime : 0;
    public bool IsRunning => !isFinished && GameUtils.TimeMgr.FakeServeUTC < EndTime;

    /// <summary>What he can buy; null when the shop does not have it.</summary>
    public ShopRow? Product => extraInfo == null ? null : GetProduct(extraInfo.index);
    public IEnumerable<DropItemData> Rewards => new[] { config.Reward1, config.Reward2, config.Reward3, config.Reward4 }[extraInfo?.index ?? 0].Select(item => new DropItemData(item[0], item[1]));

    /// <summary>For the log; null when it can open now.</summary>
    public string? WhyNot => isFinished || beginTimestamp != null ? "Already showed" : IsReached ? null : $"Not reached: {string.Join('|', config.TriggerParam)}, progress {_progress}";

    /// <summary>Opens it if it has not been open yet, and shows it when nothing else is to be told.</summary>
    public void Show()
    {
        if (beginTimestamp == null)
        {
            var info = GameDataHub.User.Info;
            beginTimestamp = GameUtils.TimeMgr.FakeServerTime;
            iapAvg = info.TotalRecharge / Math.Max(1, info.LoginTotalDays);
            extraInfo = ChooseTier();
            Sync();
            QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        }
        GLog.Log("LimitGift == OnShowPage : {0} {1}", config.ID, extraInfo?.index);
        if (Product != null) QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.LimitGiftPackagePanel, this);
    }

    /// <summary>The clock may have run ahead: what opened then opens now, or it would never close.</summary>
    public void TakeBack()
    {
        var now = GameUtils.TimeMgr.FakeServerTime;
        if (beginTimestamp <= now || beginTimestamp == null) return;
        beginTimestamp = now;
        Sync();
    }

    /// <summary>It is sold, and never comes back.</summary>
    public void Finish()
    {
        isFinished = true;
        Sync();
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    /// <summary>Something has happened for which offers of this kind wait.</summary>
    public abstract void UpdateCondition(object arg);

    /// <summary>Somebody else plays now.</summary>
    public void ResetGift()
    {
        (isFinished, beginTimestamp, iapAvg, extraInfo, _progress) = (false, null, 0, null, null);
        PlayerPrefsManager.Instance.SetLimitGiftShow(config.ID, "");
        PlayerPrefsManager.Instance.SetLimitGiftParam(config.ID, "");
    }

    protected abstract bool IsReached { get; }

    /// <summary>How far the player is; null when he has not begun.</summary>
    protected int? Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            PlayerPrefsManager.Instance.SetLimitGiftParam(config.ID, string.Create(CultureInfo.InvariantCulture, $"{value}"));
            GLog.Log("LimitGift == UpdateCondition {0} change to {1}", config.ID, value);
        }
    }

    ShopRow? GetProduct(int tier) => CsvAssistant.GetShopCsv().GetRowByKey(config.ShopId[tier][1]);

    /// <summary>Each tier is for those who pay up to so much, the last one for all others.</summary>
    LimitGiftExtraInfo? ChooseTier()
    {
        int index = config.ShopId.FindIndex(tier => tier[0] < 0 || iapAvg <= tier[0]);
        if (index >= 0 && GetProduct(index) is { } product) return new(config.ID, index, product.IapId);
        GLog.LogError("LimitGift == GetIapIndex Error!!! {0} {1}", config.ID, iapAvg);
        return null;
    }

    void Sync() => PlayerPrefsManager.Instance.SetLimitGiftShow(config.ID, string.Create(CultureInfo.InvariantCulture, $"{beginTimestamp},{iapAvg},{(isFinished ? 1 : 0)}"));
}
