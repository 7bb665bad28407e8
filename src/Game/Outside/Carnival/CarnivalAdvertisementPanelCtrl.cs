/*
 * Advertises the carnival with a countdown to its end. The button hands over to CarnivalManager,
 * which chooses the day to show, and the window closes by button, mask or the end of the
 * countdown.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Invites to the carnival.</summary>
public sealed class CarnivalAdvertisementPanelCtrl : UIBase
{
    public Text TitleText = null!, DescText = null!, EndAfter = null!;
    public ButtonCtrl JumpButton = null!, CloseBtn = null!, CloseMask = null!;
    public TimeCountDownCtrl TimeCountDown = null!;

    public override void OnInit()
    {
        JumpButton.onClick = OnJumpClick;
        CloseBtn.onClick = CloseMask.onClick = CloseSelf;
    }

    public override void OnShow() => TimeCountDown.ShowTimeCountDown(CarnivalManager.Instance.EndTimestamp, OnCountDownEnd);

    public override void OnLanguageChange()
    {
        EndAfter.Value = MultiLanguageAssistant.GetLanguage("Common_TimeOut");
        TitleText.Value = MultiLanguageAssistant.GetLanguage("SevenDay_Advertise_Title");
        DescText.Value = MultiLanguageAssistant.GetLanguage("SevenDay_Advertise_Desc");
    }

    void OnJumpClick()
    {
        // Nothing opens when the carnival's state is Off, but this window closes all the same.
        CarnivalManager.Instance.OpenCarnivalPanel(viaPopQueue: true);
        CloseSelf();
    }

    void OnCountDownEnd()
    {
        // Makes CarnivalManager end the carnival, or ask the server again if its own clock has not
        // reached the end.
        QevGame.Event.PushEvent(EventType.CarnivalData_Refresh);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        CloseSelf();
    }
}
