/*
 * Shows the piggy bank's picture, its content and its remaining time, and opens the purchase
 * window that the bank itself names. Everything is read through Bank, straight from the manager,
 * which may hold none; the button is then hidden, and taps and refreshes do nothing.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the piggy bank, and tells what is in it.</summary>
public sealed class MainUIPiggyCtrl : MainUIButtonBase
{
    const float ChristmasScale = 1.2f;

    public ButtonCtrl PiggyBtn = null!;
    public TimeCountDownCtrl CountDownCtrl = null!;
    public Image PiggyIcon = null!;
    public Node TipsNormal = null!, TipsFull = null!;
    public Text TipsNormalText = null!;

    static PiggyBankItemData? Bank => PiggyBankManager.Instance.itemData;

    public override void Init() => PiggyBtn.onClick = static () =>
    {
        if (Bank != null) QevGame.UI.OpenUI(Bank.GetPurchaseWindowId(), Bank);
    };

    public override bool IsShow() => Bank != null;

    public override void OnRefresh(bool shown)
    {
        if (Bank == null) return;
        PiggyIcon.Sprite = SpriteManager.GetPiggyMainIconUI(Bank.Id);
        // The Christmas bank is drawn at 1.2 on all axes, any other at 1, so a change of bank
        // resets the size.
        PiggyIcon.Node.LocalScale = new Vector3(Bank.ActivityId == Const.ActivityID.ChristmasPiggyId ? ChristmasScale : 1);
        (TipsFull.Active, TipsNormal.Active) = (Bank.IsFull(), !Bank.IsFull());
        TipsNormalText.Value = $"{Bank.CurrentRewardCount}";
        CountDownCtrl.ShowTimeCountDown(Bank.FinishTimeStamp);
    }
}
