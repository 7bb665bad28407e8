/*
 * Labels the row and makes its button open the transfer window. Start reads DataTransferDone once
 * and hides the row if it is set; a later change does not reach it here.
 */
namespace Brimwold;

/// <summary>The row of the settings that leads to <see cref="TransferDataPanelCtrl"/>.</summary>
public sealed class TransferDataBoardCtrl : Component
{
    public Text BoardTitleText = null!, BtnText = null!;
    public ButtonCtrl TransferBtnCtrl = null!;

    protected override void Start()
    {
        (BoardTitleText.Key, BtnText.Key) = ("TransferDataPanel_Title", "SettingLeaderBoardEnable");
        TransferBtnCtrl.onClick = static () => QevGame.UI.OpenUI(WindowID.TransferDataPanel);
        Node.Active = !GameDataHub.User.Info.DataTransferDone;
    }
}
