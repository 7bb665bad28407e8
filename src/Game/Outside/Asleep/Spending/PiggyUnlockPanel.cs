/*
 * Announces the piggy bank that came as TransferData, with a picture and texts chosen by its Id.
 * Both buttons run OpenPurchasePanel, which queues the purchase window of the bank's season with
 * the same data and then closes; without a bank it only closes.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A new piggy bank has come; whatever the player taps, he sees it next.</summary>
public sealed class PiggyUnlockPanel : UIBase
{
    public Text Title = null!, Content = null!;
    public Node PiggyRoot = null!;
    public ButtonCtrl CloseBtn = null!, SureBtn = null!;

    PiggyBankItemData? _bank;

    public override void OnInit() => CloseBtn.onClick = SureBtn.onClick = OpenPurchasePanel;

    public override void OnShow()
    {
        _bank = TransferData as PiggyBankItemData;
        if (_bank != null) UIResourceCreator.CreateFromTemplate($"UI/PiggyBank/PiggyUnlockItem{_bank.Id}", PiggyRoot);
        // Cleared whether or not a bank came along.
        PlayerPrefsManager.Instance.SetPiggyUnlockToShow(false);
    }

    public override void OnLanguageChange()
    {
        // Without a bank the texts of Id 1 are shown.
        int id = _bank?.Id ?? 1;
        Title.Value = MultiLanguageAssistant.GetLanguage($"PiggyUnlock_Title_{id}");
        Content.Value = MultiLanguageAssistant.GetLanguage($"PiggyUnlock_Content_{id}");
    }

    void OpenPurchasePanel()
    {
        if (_bank != null) QevGame.UI.TryOpenPopDelayFirst(UILayerMode.eMain, _bank.GetPurchaseWindowId(), _bank);
        CloseSelf();
    }
}
