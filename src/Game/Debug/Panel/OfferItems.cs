/*
 * Debug items for adverts and limited offers. One button shows a rewarded advert without a
 * callback; another goes through AdsPlatformHelper and writes each callback to the log and to a
 * text, which a routine later replaces by the advert's loading state. The last item shows or hides
 * the debug text of LimitGiftManager.
 */
namespace Brimwold;

/// <summary>Shows an advert that is good for nothing.</summary>
public sealed class SettingDebugAdsCtrl : Component
{
    public ButtonCtrl WatchAdsBtn = null!;

    protected override void Wake() => WatchAdsBtn.onClick = static () => AdsRequestHelper.getRewardedAdapter(0)?.Show(null);
}

/// <summary>Shows an advert, and tells each step of it.</summary>
public sealed class SettingDebug_AdsCtrl : Component
{
    const float Pause = 3;

    public AdsButtonUtil DebugAdBtn = null!;
    public Text DebugText = null!;

    protected override void Wake()
    {
        DebugAdBtn.AdsButton.onClick = () => AdsPlatformHelper.TryShow(AdPlacement.eNone, () => Tell("ShowBefore"), () => TellLater("Click"), () => TellLater("Reward"), () =>
        {
            TellLater("Close");
            // Replaces "Close" on the screen at once; the routine started just before still shows
            // its own "Close" status later.
            Tell("Closed");
        });
        Tell("Init");
    }

    void Tell(string step)
    {
        GLog.Log("advert test: {0}", step);
        DebugText.Value = step;
    }

    void TellLater(string step)
    {
        // The step shows at once. For "Reward", "RewardAdLoaded" or "RewardAdFail" follows after 3
        // seconds, and after 6 the text is blank.
        Tell(step);
        StartRoutine(ShowStatusLater(step));
    }

    IEnumerator<Wait> ShowStatusLater(string step)
    {
        yield return Wait.RealSeconds(Pause);
        DebugText.Value = step + (DebugAdBtn.IfAdEnable() ? "AdLoaded" : "AdFail");
        yield return Wait.RealSeconds(Pause);
        DebugText.Value = "";
    }
}

/// <summary>Why limited offers do not come, or do.</summary>
public sealed class SettingDebugLimitGiftCtrl : Component
{
    public ButtonCtrl ShowBtn = null!;
    public Text ShowText = null!, DebugText = null!;

    bool _showInfo;

    protected override void Wake()
    {
        ShowBtn.onClick = () =>
        {
            _showInfo = !_showInfo;
            RefreshShowState();
        };
        // Needed at the start as well: _showInfo is false, so this hides the text and gives the
        // button its first label.
        RefreshShowState();
    }

    /// <summary>
    /// The text is fetched only when the item is enabled; the button changes whether it is seen,
    /// not what it says.
    /// </summary>
    protected override void OnEnable() => DebugText.Value = LimitGiftManager.Instance.GetDebugInfo();

    void RefreshShowState()
    {
        ShowText.Value = (_showInfo ? "隐藏" : "显示") + " 限时礼包 信息";
        DebugText.Node.Active = _showInfo;
    }
}
