/*
 * Offers the bank handed over as TransferData. OnShow activates the item for the bank's tier,
 * OnLanguageChange fills it, and a finished purchase queues the breaking panel with the same bank
 * before this one closes.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Sells what is in the piggy bank; each tier has a look of its own.</summary>
public sealed class PiggyBankPurchasePanel : UIBase
{
    const int Tiers = 100;

    public ButtonCtrl CloseBtn = null!, BgBtn = null!;
    public List<PiggyBankItemCtrl> ItemList = [];

    PiggyBankItemData? _bank;

    public override void OnInit() => CloseBtn.onClick = BgBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        // The mark is cleared even when no bank came along.
        PlayerPrefsManager.Instance.SetPiggyNewToShow(false);
        _bank = TransferData as PiggyBankItemData;
        if (_bank == null)
        {
            GLog.LogError("Cannot find PiggyData!!!");
            return;
        }
        // The last two digits of the Id tell the tier, counted from 1: 1203 % 100 = 3 shows
        // ItemList[2]. A remainder of 0, or one beyond the list, shows none.
        for (int i = 0; i < ItemList.Count; i++) ItemList[i].Node.Active = i + 1 == _bank.Id % Tiers;
    }

    public override void OnLanguageChange()
    {
        if (_bank == null) return;
        foreach (var item in ItemList)
            if (item.Node.Active) item.SetData(_bank, () => OnPurchaseFinish(_bank));
    }

    void OnPurchaseFinish(PiggyBankItemData bank)
    {
        QevGame.UI.TryOpenPopDelayFirst(UILayerMode.eMain, WindowID.PiggyBombPanel, bank);
        CloseSelf();
    }

    public override void OnClose() => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
}
