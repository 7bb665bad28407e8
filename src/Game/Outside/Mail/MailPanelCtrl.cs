/*
 * Frames the mail list with a title and two ways to close it. The page is filled at each showing,
 * and closing refreshes the icons of the main screen, as letters may have been read.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The letter box.</summary>
public sealed class MailPanelCtrl : UIBase
{
    public ButtonCtrl UnDrawMask = null!, CloseBtn = null!;
    public Text TitleText = null!;
    public MailPageCtrl MailPage = null!;

    public override void OnInit() => UnDrawMask.onClick = CloseBtn.onClick = CloseSelf;
    public override void OnShow() => MailPage.Refresh();
    public override void OnLanguageChange() => TitleText.Value = MultiLanguageAssistant.GetLanguage("Title_Mail");
    public override void OnClose() => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
}
