using Proto.Common;

namespace Brimwold;

// Windows that everybody uses, each opened with what it is to show.
public sealed partial class UIManager
{
    public static PopCommonData CreatePopCommonData(string title, string content, Action? onOk) => new() { title = title, content = content, onOk = onOk };

    /// <param name="cost">In diamonds; null for none.</param>
    /// <param name="onCancel">Also when the player closes the pop-up.</param>
    public void ShowPopCommonWithCost(string title, string content, bool showClose, bool twoButtons, int? cost, Action? onOk, Action? onCancel, Action? onWindowClosed) =>
        ShowPopCommonFull(title, content, showClose, twoButtons, closeOnMask: true, "", "", cost, onOk, onCancel, onWindowClosed);

    /// <inheritdoc cref="ShowPopCommonWithCost"/>
    public void ShowPopCommonFull(string title, string content, bool showClose, bool twoButtons, bool closeOnMask, string sureText, string cancelText, int? cost,
        Action? onOk, Action? onCancel, Action? onWindowClosed) => OpenUI(WindowID.PopCommon, new PopCommonData
        {
            title = title, content = content, showClose = showClose, twoButtons = twoButtons, closeOnMask = closeOnMask, sureText = sureText, cancelText = cancelText,
            showCost = cost != null, cost = cost ?? 0, onOk = onOk, onCancel = onCancel, onClose = onCancel, onWindowClosed = onWindowClosed,
        });

    public void ShowPopListCommon(PopCommonData data) => OpenUI(WindowID.PopListCommonUIPanel, data);

    /// <summary>The counters show what the player had before, until the rewards fly there.</summary>
    public void ShowCommonReward(List<DropItemData> rewards, CommonRewardTitleType titleType = CommonRewardTitleType.eCommon, Action? onClose = null, string? trunk = null)
    {
        GameUtils.Item.RollbackCurrency(rewards);
        OpenUI(WindowID.CommonRewardUIPanel, new CommonRewardData(rewards, titleType, onClose, trunk: trunk));
    }

    /// <param name="trunk">The chest out of which they jump.</param>
    public void ShowCommonRewardDtos(IEnumerable<RewardDto>? rewards, CommonRewardTitleType titleType = CommonRewardTitleType.eCommon, Action? onClose = null, string? trunk = null) =>
        ShowCommonReward(GameUtils.Item.ToDropItemDataList(rewards), titleType, onClose, trunk);

    /// <summary>Before the other windows that wait for their turn.</summary>
    public void ShowCommonRewardDelay(UILayerMode mode, List<DropItemData> rewards, CommonRewardTitleType titleType, bool noCurrencyFly, Action? onClose)
    {
        if (!noCurrencyFly) GameUtils.Item.RollbackCurrency(rewards);
        TryOpenPopDelayFirst(mode, WindowID.CommonRewardUIPanel, new CommonRewardData(rewards, titleType, onClose, noCurrencyFly));
    }

    /// <param name="lackCount">How much is missing.</param>
    /// <param name="itemIds">Negative ones stand for nothing.</param>
    public void OpenMaterialNeededPop(Action? onJump, int lackCount, params int[] itemIds) =>
        OpenUI(WindowID.PopMaterialNeededPanel, new PopMaterialNeededPanelCtrl.MaterialNeededData(onJump, lackCount, [.. itemIds.Where(id => id >= 0).Select(id => new DropItemData(id, 0))]));

    /// <summary>Where diamonds are sold. Nobody leaves a battle for it.</summary>
    public void OpenDiamondShop()
    {
        if (GameModules.IsInBattle) OpenUI(WindowID.ShopPop);
        else QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.PurchaseDiamond.Key);
    }

    /// <summary>Offers the way to the diamonds; a routine for whoever noticed that they are short.</summary>
    /// <param name="seconds">For what is read first. Real ones, since a battle may stand still.</param>
    public IEnumerator<Wait> DelayOpenPurchaseDiamondUIPop(float seconds, Action? onClose)
    {
        yield return Wait.RealSeconds(seconds);
        // He has found it himself.
        if (TryGetUI(WindowID.ShopPop, out _)) yield break;
        ShowPopCommonWithCost(MultiLanguageAssistant.GetLanguage("DiamondNotEnough_Title"), MultiLanguageAssistant.GetLanguage("DiamondNotEnough_Content"),
            showClose: true, twoButtons: true, cost: null, onOk: OpenDiamondShop, onCancel: null, onWindowClosed: () =>
            {
                if (GameModules.IsInBattle) QevGame.Event.PushEvent(EventType.BuyRebronResetTime);
                onClose?.Invoke();
            });
    }
}
