namespace Brimwold;

/// <summary>Says that something takes time, with dots behind it that come one after the other.</summary>
public sealed class NetConnectingCtrl : Component
{
    const int MostDots = 3;

    /// <summary>Key of what it says; without one it is connecting.</summary>
    public string loadingLanguageID = "";

    /// <summary>Seconds from one dot to the next.</summary>
    public float Interval = .5f;

    public Text mText = null!;

    int _dotCount;
    float _timer;

    protected override void OnEnable()
    {
        (_dotCount, _timer) = (0, 0);
        Show();
    }

    protected override void Update()
    {
        _timer += Updater.deltaIgnoreTime;
        if (_timer < Interval) return;
        _timer = 0;
        _dotCount = (_dotCount + 1) % (MostDots + 1);
        Show();
    }

    void Show() =>
        mText.Value = MultiLanguageAssistant.GetLanguage(loadingLanguageID != "" ? loadingLanguageID : "netdoing_loading") + new string('.', _dotCount);
}
