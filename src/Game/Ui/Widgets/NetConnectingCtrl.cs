using Qev.Util;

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

    int mDotCount;
    float mTimer;

    protected override void OnEnable()
    {
        (mDotCount, mTimer) = (0, 0);
        Show();
    }

    protected override void Update()
    {
        mTimer += Updater.deltaIgnoreTime;
        if (mTimer < Interval) return;
        mTimer = 0;
        mDotCount = (mDotCount + 1) % (MostDots + 1);
        Show();
    }

    void Show() =>
        mText.Value = LanguageManager.Instance.GetLanguageByTID(loadingLanguageID != "" ? loadingLanguageID : "netdoing_loading") + new string('.', mDotCount);
}
