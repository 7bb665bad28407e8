namespace Brimwold;

/// <summary>Whether an advert can be shown now; if not, why.</summary>
public enum AdShowStatus
{
    eNone,

    /// <summary>There are no more today.</summary>
    eShowOff,
    eAdsNotLoaded,
    eAdsLoaded,
}
