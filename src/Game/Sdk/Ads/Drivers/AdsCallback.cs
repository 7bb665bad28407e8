namespace Brimwold;

/// <summary>
/// Hears what becomes of adverts. That one is fetched, is there or failed is told to everybody; what happens in a show only to whoever
/// asked for it.
/// </summary>
public interface AdsCallback
{
    void onRequest(AdsDriver sender, string networkName) { }
    void onLoad(AdsDriver sender, string networkName) { }
    void onFail(AdsDriver sender, string msg) { }
    void onOpen(AdsDriver sender, string networkName) { }
    void onClose(AdsDriver sender, string networkName) { }
    void onClick(AdsDriver sender, string networkName) { }

    /// <summary>It was watched to its end; comes before <see cref="onClose"/>.</summary>
    void onReward(AdsDriver sender, string networkName) { }
}
