/*
 * Asks for a name and hands it to the OnSure callback of the ReviseNameParam it was opened with.
 * It does not check or store the name, nor close itself after confirming; that is left to the
 * callback, as in PersonalSettingsPanel.Rename.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks for a new name.</summary>
public sealed class ReviseNameUIPanel : UIBase
{
    public ButtonCtrl SureButton = null!, CloseButton = null!, MaskButton = null!;
    public Text TitleText = null!, ReviseNameTtitleText = null!, TipsText = null!, SureText = null!;
    public QevInput Name = null!;
    public GoldTextCtrl GoldText = null!;

    public override void OnInit()
    {
        // Read at the click, so one handler serves whoever opened the panel; without a parameter
        // or callback nothing happens.
        SureButton.onClick = () => (TransferData as ReviseNameParam)?.OnSure?.Invoke(Name.Value);
        CloseButton.onClick = MaskButton.onClick = CloseSelf;
        // Goes through the button, so that both ways to confirm share one path.
        Name.Submitted += _ => SureButton.Click();
    }

    public override void OnShow()
    {
        // Without a parameter it begins with an empty name and no cost.
        var asked = TransferData as ReviseNameParam ?? new("", null);
        Name.Value = asked.CurrentName;
        Name.Focus();
        GoldText.Node.Active = asked.HasCost;
        TipsText.Node.Active = !asked.HasCost;
        GoldText.SetValue(asked.Cost);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("ReviseNameUIPanel_Title");
        ReviseNameTtitleText.Value = MultiLanguageAssistant.GetLanguage("ReviseNameUIPanel_ReviseNameTitle");
        TipsText.Value = MultiLanguageAssistant.GetLanguage("ReviseNameUIPanel_TipsText");
        SureText.Value = MultiLanguageAssistant.GetLanguage("UseText");
    }
}
