namespace Brimwold;

/// <summary>Keeps one slot supplied: fetches the next advert after each show, and again, ever more patiently, when that fails.</summary>
/// <param name="reportError">The network has not answered for too long.</param>
public sealed class RequestLoop(Action doRequest, Func<bool> checkLoaded, Action<string> reportError)
{
    public enum Status { UNINITIALIZED, REQUESTING, FAILED, LOADED, SHOWING }

    // In seconds.
    const float MAX_REQUEST_INTERVAL = 600, MAX_LOADED_INTERVAL = 600, MAX_SHOW_INTERVAL = 300;

    double _lastRequestTime, _lastLoadedTime;
    int _retryCount;

    public Status status { get; private set; }

    // A pause of the game does not count.
    static double Now => Time.UnscaledNowExact;

    public void Request(bool isRetry)
    {
        if (!isRetry) _retryCount = 0;
        doRequest();
        (_lastRequestTime, status) = (Now, Status.REQUESTING);
    }

    // News may come late: of a show only its end counts.
    public void onLoad()
    {
        if (status != Status.SHOWING) (_lastLoadedTime, status) = (Now, Status.LOADED);
    }

    public void onFail()
    {
        if (status != Status.SHOWING) status = Status.FAILED;
    }

    public void onOpen() => (_lastLoadedTime, status) = (Now, Status.SHOWING);
    public void onClose() => Request(isRetry: false);

    /// <param name="ignoreRetryLimit">One that failed is tried afresh at once.</param>
    public void checkRequest(AdsItemConfigData slotCfg, bool ignoreRetryLimit)
    {
        switch (status)
        {
            case Status.REQUESTING when Now >= _lastRequestTime + MAX_REQUEST_INTERVAL:
                Restart("ADS Requesting Timeout");
                break;
            case Status.FAILED when ignoreRetryLimit:
                Request(isRetry: false);
                break;
            case Status.FAILED:
                failCheck(slotCfg);
                break;
            case Status.LOADED when Now >= _lastLoadedTime + MAX_LOADED_INTERVAL && !checkLoaded():
                Restart("ADS Expired");
                break;
            case Status.SHOWING when Now >= _lastLoadedTime + MAX_SHOW_INTERVAL:
                Restart("ADS Showing too long");
                break;
        }
    }

    void failCheck(AdsItemConfigData slotCfg)
    {
        if (slotCfg.request_limit != -1 && _retryCount >= slotCfg.request_limit) return;
        double wait = slotCfg.request_interval_min;
        if (slotCfg.progressive_interval) wait = Math.Max(Math.Min(wait + Math.Pow(2, _retryCount), slotCfg.request_interval_max), 0);
        if (Now < _lastRequestTime + wait) return;
        _retryCount++;
        Request(isRetry: true);
    }

    void Restart(string error)
    {
        reportError(error);
        Request(isRetry: false);
    }
}
