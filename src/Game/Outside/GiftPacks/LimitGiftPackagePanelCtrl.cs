/*
 * Shows one LimitGiftPack, handed over as TransferData, and sells it through ShopTill. OnShow
 * keeps the pack in _gift, fills the rewards and starts the countdown; OnLanguageChange and the
 * purchase read the same field, so they do nothing useful before it is set. Closing queues the
 * events for the offer check and for the icons.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A limited offer: what is in it, what it costs, and how long it is there.</summary>
public sealed class LimitGiftPackagePanelCtrl : UIBase
{
    /// <summary>Degrees in a second.</summary>
    const float LightTurn = 20;

    public ButtonCtrl CloseMask = null!, CloseBtn = null!, PurchaseBtn = null!;
    public Text TitleRight = null!, TitleDesc = null!, PriceText = null!;
    public TimeCountDownCtrl CountDownCtrl = null!;
    public Node RotateRoot = null!, SuperRewardRoot = null!, RewardRoot = null!;
    public RewardItemCtrl RewardCopyOne = null!;

    LimitGiftPack? _gift;

    public override void OnInit()
    {
        CloseMask.onClick = CloseBtn.onClick = CloseSelf;
        PurchaseBtn.onClick = OnPurchaseClick;
    }

    public override void OnShow()
    {
        _gift = TransferData as LimitGiftPack;
        if (_gift == null)
        {
            GLog.LogError("LimitData is Null!!!");
            return;
        }
        var rewards = _gift.Rewards.ToList();
        // With three rewards, one goes under SuperRewardRoot and two under RewardRoot; Take and
        // Skip also accept an empty list.
        RewardCells.Fill(RewardCopyOne, SuperRewardRoot, rewards.Take(1));
        RewardCells.Fill(RewardCopyOne, RewardRoot, rewards.Skip(1));
        CountDownCtrl.ShowTimeCountDown(_gift.EndTime);
    }

    public override void OnLanguageChange()
    {
        // When OnShow found no pack there is nothing to describe.
        if (_gift == null) return;
        PriceText.Value = _gift.Product is { } product ? PurchaseManager.PriceOf(product) : "???";
        // The text takes a percentage, so a Discount of 0.5 is passed as 50.
        TitleRight.Value = MultiLanguageAssistant.GetLanguage("LimitGift_TextRight", _gift.config.Discount * 100);
        TitleDesc.Value = MultiLanguageAssistant.GetLanguage(_gift.config.NameID);
    }

    public override void OnUpdate() => RotateRoot.LocalTurn -= LightTurn * Time.Delta;

    public override void OnClose()
    {
        // The next offer may wait for this one to be gone.
        QevGame.Event.PushEventDelay(EventType.MainLimitGiftCheck);
        QevGame.Event.PushEventDelay(EventType.MainUIIcon_Refresh);
    }

    void OnPurchaseClick()
    {
        // Needs both a product and a tier, because the tier's pack id and index go along with the
        // purchase as text, such as [12, 1].
        if (_gift is not { Product: { } product, extraInfo: { } tier }) return;
        ShopTill.Buy(product, EIAPTYpe.LimitedOffer, answer =>
        {
            CloseSelf();
            QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        }, $"[{tier.LimitGiftPackId}, {tier.index}]");
    }
}
