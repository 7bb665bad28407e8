/*
 * Leads through the transfer window by switching two nodes laid over it. TransferBtn shows the
 * question SureToTransfer; its cancel button or the mask hides it again, and its sure button puts
 * TransferResult in its place. ResultBtn hides that one, which leaves the window itself open.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// How to take one's progress to another computer. Nobody gives out codes for that yet: an edition that does shows the field for them, and
/// asks twice.
/// </summary>
public sealed class TransferDataPanelCtrl : UIBase
{
    public Text TitleText = null!, PasteBtnText = null!, DescText = null!, WarningText = null!, CancelBtnText = null!, TransferBtnText = null!;
    public Text SureText = null!, SureBtnText = null!, SureBtnText_sec = null!, SurePanelCancelText = null!, ResultText = null!;
    public ButtonCtrl PasteBtn = null!, CancelBtn = null!, TransferBtn = null!, TransferSureBtn = null!, TransferSurePanelCancelBtn = null!, SureMask = null!, ResultBtn = null!;
    public InputField CodeInput = null!;
    public Node SureToTransfer = null!, TransferResult = null!;

    public override void OnInit()
    {
        // Replaces what the field held; it does not add to it.
        PasteBtn.onClick = () => CodeInput.Value = Device.Clipboard.Text;
        CancelBtn.onClick = CloseSelf;
        TransferBtn.onClick = () => SureToTransfer.Active = true;
        TransferSurePanelCancelBtn.onClick = SureMask.onClick = () => SureToTransfer.Active = false;
        TransferSureBtn.onClick = () => (SureToTransfer.Active, TransferResult.Active) = (false, true);
        ResultBtn.onClick = () => TransferResult.Active = false;
    }

    public override void OnLanguageChange()
    {
        // The short keys get their prefix below, so Title reads TransferDataPanel_Title. Cancel,
        // SureBtn and Warn each serve two texts: a change to one of these entries shows in both
        // places.
        foreach (var (text, key) in new[]
        {
            (TitleText, "Title"), (PasteBtnText, "Paste"), (WarningText, "Warn"), (CancelBtnText, "Cancel"), (TransferBtnText, "Transfer"),
            (SureText, "SureDesc"), (SureBtnText, "SureBtn"), (SureBtnText_sec, "SureBtn"), (SurePanelCancelText, "Cancel"), (ResultText, "Warn"),
        }) text.Value = MultiLanguageAssistant.GetLanguage("TransferDataPanel_" + key);
        // Stands apart from the table because its entry takes the data folder as an argument.
        DescText.Value = MultiLanguageAssistant.GetLanguage("TransferDataPanel_Desc", App.Options.DataFolder);
    }
}
