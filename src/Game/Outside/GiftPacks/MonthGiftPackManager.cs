using Proto.GiftPack;
using Qev;

namespace Brimwold;

/// <summary>Packs that can be had once a day.</summary>
public sealed partial class MonthGiftPackManager : Singleton<MonthGiftPackManager>
{
    /// <summary>As the server told it last; null when it told nothing.</summary>
    public DailyGiftPackDto? Day { get; private set; }

    public void UpdateServerData(DailyGiftPackDto? packs)
    {
        GLog.Log("MonthGiftPackManager.UpdateServerData");
        Day = packs;
    }
}
