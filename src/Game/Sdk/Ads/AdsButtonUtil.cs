namespace Brimwold;

/// <summary>Greys a button while there is no advert to show. It does not ask how many the player may still watch today.</summary>
public sealed class AdsButtonUtil : Component
{
    public ButtonCtrl AdsButton = null!;
    public AdPlacement Source;
    public int AdapterId;

    /// <summary>Seconds from one look to the next, also while the game is paused.</summary>
    public float CheckTimeSec = 1;

    /// <summary>The button keeps its colours whatever it finds.</summary>
    public bool IfIgnoreGray;

    /// <summary>It found something else than before.</summary>
    public event Action? OnChange;

    bool? _canShowAds;
    float _timeCounter = float.PositiveInfinity;

    /// <summary>What it found last.</summary>
    public bool IfAdEnable() => _canShowAds ?? false;

    protected override void Update()
    {
        _timeCounter += Time.UnscaledDelta;
        if (_timeCounter < CheckTimeSec) return;
        _timeCounter = 0;
        bool ready = AdsPlatformHelper.IfAdsLoaded(Source, AdapterId);
        if (ready == _canShowAds) return;
        _canShowAds = ready;
        if (!IfIgnoreGray) AdsButton.SetGray(!ready);
        Guard.Tell(OnChange);
    }
}
