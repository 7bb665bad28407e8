/*
 * Shows one notice, whose text and link come with the window as a BillboardData, and marks it as
 * read as soon as it appears, whichever way it is closed.
 */
using Brimwold.UI;

namespace Brimwold;

/// <param name="url">Where there is more to read; empty for nowhere.</param>
public sealed record BillboardData(string url = "", string content = "");

/// <summary>A notice of the makers. Who has seen it, has read it.</summary>
public sealed class BillboardCtrl : UIBase
{
    public ButtonCtrl CloseBtn = null!, SureBtn = null!, LinkBtn = null!;
    public Text SureText = null!, LinkText = null!, TitleText = null!, ContentText = null!;

    /// <summary>
    /// With no data, or data of another type, this falls back to an empty address instead of
    /// failing.
    /// </summary>
    string Link => (TransferData as BillboardData)?.url ?? "";

    public override void OnInit()
    {
        CloseBtn.onClick = SureBtn.onClick = CloseSelf;
        LinkBtn.onClick = OnOpenUrl;
    }

    public override void OnShow()
    {
        ContentText.Value = (TransferData as BillboardData)?.content ?? "";
        // Without a web address there is no button, so a tap cannot lead nowhere.
        LinkBtn.Node.Active = Device.IsWebAddress(Link);
        PlayerPrefsManager.Instance.SetIfReadBillBoard(true);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("BillBoard_Title");
        LinkText.Value = MultiLanguageAssistant.GetLanguage("Event_btn");
        SureText.Value = MultiLanguageAssistant.GetLanguage("Tips_Sure");
    }

    public void OnOpenUrl()
    {
        // A link that does not open is only logged; the notice stays on the screen.
        if (!Device.OpenLink(Link)) GLog.LogError("Don't have connect link");
    }
}
