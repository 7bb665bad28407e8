using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows any text under a title.</summary>
public sealed class InfoPanelCtrl : UIBase
{
    /// <param name="TitleLanguageID">Key of the title.</param>
    /// <param name="Content">Shown as it is.</param>
    public sealed record Transfer(string TitleLanguageID, string Content);

    public Text Title = null!, Content = null!;
    public ButtonCtrl CloseBtn = null!, CloseMask = null!;

    public override void OnInit() => CloseBtn.onClick = CloseMask.onClick = CloseSelf;

    public override void OnLanguageChange()
    {
        if (TransferData is not Transfer transfer) return;
        Title.Value = MultiLanguageAssistant.GetLanguage(transfer.TitleLanguageID);
        Content.Value = transfer.Content;
    }
}
