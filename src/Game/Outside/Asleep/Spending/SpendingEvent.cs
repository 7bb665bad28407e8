namespace Brimwold;

/// <summary>For some days what the player spends is counted, and each amount that he reaches brings him a present.</summary>
public abstract class SpendingEvent
{
    /// <summary>Seconds of the server. It still runs at its end; without an end there is no event.</summary>
    public long StartTimeStamp { get; set; }
    public long EndTimeStamp { get; set; }

    /// <summary>Tells the season; 0 when it belongs to none.</summary>
    public int ActivityID { get; set; }

    /// <summary>In the order in which they are shown.</summary>
    public List<SpendingTier> ItemList { get; set; } = [];

    public bool IsRunning => EndTimeStamp != 0 && EndTimeStamp >= GameUtils.TimeMgr.FakeServeUTC;

    /// <summary>A present waits.</summary>
    public bool HasRedDot => IsRunning && ItemList.Exists(static tier => tier.IfFinish);

    /// <summary>Tells what was spent so far.</summary>
    public abstract string Total { get; }

    /// <summary>Where in the shop there is something to spend it on.</summary>
    public abstract string ShopSection { get; }
    public abstract WindowID GetPanelWindowId();
}
