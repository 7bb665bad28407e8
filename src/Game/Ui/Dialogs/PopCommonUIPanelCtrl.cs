/*
 * Fills one pop-up from the PopCommonData handed over in TransferData, and turns each button into
 * a single answer. OnInit wires the buttons once, OnShow stores the data and lays out the window,
 * and a click runs the matching callback through Answer, which then closes the window. Handlers,
 * texts and the back-key rule all read the shared _data, so they follow the question shown last.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks the player whatever its <see cref="PopCommonData"/> says.</summary>
public class PopCommonUIPanelCtrl : UIBase
{
    public Text Text_Title = null!, Text_Content = null!, Text_Btn_OK = null!, Text_Btn_Sure = null!, Text_Btn_Cancel = null!;
    public ButtonCtrl Button_OK = null!, Button_Close = null!, Button_Sure = null!, Button_Cancel = null!;
    public ButtonCtrl? Button_Mask;
    public Node SimpleRoot = null!, FullRoot = null!;
    public GoldTextCtrl TextBtnOKCost = null!;
    public RewardItemCtrl RewardItem = null!;

    PopCommonData _data = new();
    bool _answered;

    /// <summary>The answer to one question may be the next one.</summary>
    public override bool TakesNext => _answered;

    public override bool StaysOnBack => !_data.closeOnBack;

    public override void OnInit()
    {
        // The lambdas look up _data at the click, not here, so handlers set once also serve later
        // questions.
        Button_OK.onClick = Button_Sure.onClick = () => Answer(_data.onOk);
        Button_Cancel.onClick = () => Answer(_data.onCancel);
        Button_Close.onClick = () => Answer(_data.onClose);
        // A tap on the mask counts as closing, not as cancelling, and does nothing unless the data
        // allows it.
        if (Button_Mask != null) Button_Mask.onClick = () => { if (_data.closeOnMask) Answer(_data.onClose); };
    }

    public override void OnShow()
    {
        if (TransferData is not PopCommonData data)
        {
            GLog.LogError("PopWindow OnShow mData == null");
            return;
        }
        (_data, _answered) = (data, false);
        Text_Title.Value = data.title;
        Text_Content.Value = data.content;
        // Reward and text exclude each other: with showReward the content is set but hidden.
        Text_Content.Node.Active = !data.showReward;
        RewardItem.Node.Active = data.showReward;
        if (data.reward != null) RewardItem.SetData(data.reward);
        Button_Close.Node.Active = data.showClose;
        SimpleRoot.Active = !data.twoButtons;
        FullRoot.Active = data.twoButtons;
        Text_Btn_OK.Node.Active = !data.showCost;
        Button_OK.Pays = data.showCost;
        TextBtnOKCost.Node.Active = data.showCost;
        TextBtnOKCost.SetCurrencyType(data.costCurrency);
        TextBtnOKCost.SetValue(data.cost);
        TextBtnOKCost.UseTextRed();
    }

    public override void OnLanguageChange()
    {
        Text_Btn_OK.Value = Word("", "Tips_OK");
        Text_Btn_Sure.Value = Word(_data.sureText, "Tips_Sure");
        Text_Btn_Cancel.Value = Word(_data.cancelText, "Tips_Cancel");
    }

    public override void OnClose() => _data.onWindowClosed?.Invoke();

    void Answer(Action? action)
    {
        // Set before the callback runs, since that may ask the next question at once and TakesNext
        // must already be true by then.
        _answered = true;
        // The window closes even when the callback throws; the exception still reaches the caller.
        try { action?.Invoke(); }
        finally { CloseSelf(); }
    }

    static string Word(string own, string key) => own != "" ? own : MultiLanguageAssistant.GetLanguage(key);
}
