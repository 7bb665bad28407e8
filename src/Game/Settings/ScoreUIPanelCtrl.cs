/*
 * Asks for a rating in hearts and opens a page that depends on it. Light holds the rating in
 * _hearts, redraws the row and unlocks the sure button. OnShow starts again from none, and OnClose
 * gives back the place in MainUIPopSequence.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>How does the player like the game? Whoever likes it is led to the store, others may tell the makers why.</summary>
public sealed class ScoreUIPanelCtrl : UIBase
{
    const int GoodHearts = 4;

    public ButtonCtrl Button_Close = null!, Button_Sure = null!;
    public List<HeartItemCtrl> heartItemList = [];

    int _hearts;

    static PlayerPrefsManager Settings => PlayerPrefsManager.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        Button_Sure.onClick = OnButtonSure;
        for (int i = 0; i < heartItemList.Count; i++)
        {
            heartItemList[i].Init(i);
            // The index counts from 0, the rating from 1: a tap on index 2 lights three hearts.
            heartItemList[i].OnHeartClick = index => Light(index + 1);
        }
    }

    public override void OnShow()
    {
        QevGame.Sdk.Analytics?.Track_Rate(SdkAnalytics.Const_Show, 0);
        Settings.ScoreIsOpen.SetValue(false);
        Light(0);
    }

    public override void OnClose()
    {
        QevGame.Sdk.Analytics?.Track_Rate(SdkAnalytics.Const_Close, 0);
        MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.RateKind);
    }

    void Light(int hearts)
    {
        _hearts = hearts;
        // Without a heart there is nothing to send, so the button stays off.
        Button_Sure.SetEnable(hearts > 0);
        for (int i = 0; i < heartItemList.Count; i++) heartItemList[i].SetIcon(i < hearts);
    }

    void OnButtonSure()
    {
        Settings.ScoreIsAlreadyOpen.SetValue(true);
        QevGame.Sdk.Analytics?.Track_Rate(SdkAnalytics.Const_Click, _hearts);
        CloseSelf();
        // _hearts outlives the closing, as OnClose leaves it alone. 4 opens the store, 3 the
        // feedback page.
        if (_hearts >= GoodHearts) GameUtils.UI.OpenWebView(Settings.GetAndroidScoreAddr());
        else GameUtils.UI.OpenFeedBackWebView(Const.Url.FeedBack_Url_CN);
    }
}
