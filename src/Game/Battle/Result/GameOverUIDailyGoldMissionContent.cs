namespace Brimwold;

/// <summary>The end of a daily gold mission, with the offer of twice as much.</summary>
public sealed class GameOverUIDailyGoldMissionContent : GameOverUIContentBase
{
    public ButtonCtrl ButtonAd = null!;
    public Text TextButtonAd = null!;

    protected override bool HasRecord => false;

    protected override void OnShow()
    {
        Text_Chapter.Value = "";
        TextButtonAd.Value = MultiLanguageAssistant.GetLanguage("GoldMission_AD_DoubleReward");
        ButtonAd.onClick = OnAdButtonClick;
        ButtonAd.Node.Active = true;
    }

    /// <summary>Gives it for an advert that is seen to its end.</summary>
    void OnAdButtonClick()
    {
        if (IsClosing) return;
        if (!AdsPlatformHelper.TryGetAdStatus(AdPlacement.DailyMission_Gold, out _))
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
            return;
        }
        bool rewarded = false;
        AdsPlatformHelper.TryShow(AdPlacement.DailyMission_Gold, null, null, () => rewarded = true, () =>
        {
            if (!rewarded) return;
            NetworkManager.MissionDailyGoldRequestAd(null, null);
            OnButtonBackClick();
        });
    }
}
