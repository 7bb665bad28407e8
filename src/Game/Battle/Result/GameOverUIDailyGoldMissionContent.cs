/*
 * Fills the shared result panel for a run that keeps no record, and sends the request for an
 * accepted offer before taking the usual way home.
 */
namespace Brimwold;

/// <summary>The end of a daily gold mission, with the offer of twice as much.</summary>
public sealed class GameOverUIDailyGoldMissionContent : GameOverUIContentBase
{
    public ButtonCtrl ButtonAd = null!;
    public Text TextButtonAd = null!;

    /// <summary>
    /// Without a record, Present leaves out both record cards and centres the time.
    /// </summary>
    protected override bool HasRecord => false;

    protected override void OnShow()
    {
        Text_Chapter.Value = "";
        TextButtonAd.Key = "GoldMission_AD_DoubleReward";
        ButtonAd.onClick = OnAdButtonClick;
        ButtonAd.Node.Active = Result.m_coin > 0 && !AdsPlatformHelper.IfAdsShowOff(AdPlacement.DailyMission_Gold);
    }

    void OnAdButtonClick()
    {
        if (!AdsPlatformHelper.TryGetAdStatus(AdPlacement.DailyMission_Gold, out _))
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
            return;
        }
        // OnButtonBackClick sets IsClosing, so a second click sends no second request.
        if (IsClosing) return;
        NetworkManager.MissionDailyGoldRequestAd(null, null);
        OnButtonBackClick();
    }
}
