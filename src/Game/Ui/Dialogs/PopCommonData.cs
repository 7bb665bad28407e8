namespace Brimwold;

/// <summary>What the common pop-up asks and what its buttons do. It knows nothing of what it asks about.</summary>
public sealed class PopCommonData
{
    public string title = "", content = "";

    /// <summary>Empty for the usual words.</summary>
    public string sureText = "", cancelText = "";

    /// <summary>Shown in place of the content.</summary>
    public DropItemData? reward;
    public bool showReward;

    /// <summary>Shown on the only button in place of its word.</summary>
    public int cost;
    public CurrencyType costCurrency = CurrencyType.Diamond;
    public bool showCost;

    public bool showClose = true;

    /// <summary>One to agree and one to refuse.</summary>
    public bool twoButtons;

    /// <summary>A touch beside the pop-up does what its close button does.</summary>
    public bool closeOnMask = true;

    /// <summary>The back key closes it without an answer.</summary>
    public bool closeOnBack = true;

    public Action? onOk, onCancel, onClose;

    /// <summary>Behind all others, and also when somebody else closes the pop-up.</summary>
    public Action? onWindowClosed;

    public PopCommonData SetReward(DropItemData item)
    {
        (reward, showReward) = (item, true);
        return this;
    }

    public PopCommonData SetCost(CurrencyType type, int amount)
    {
        (costCurrency, cost, showCost) = (type, amount, true);
        return this;
    }

    public PopCommonData SetCancel(Action? action)
    {
        (onCancel, twoButtons) = (action, true);
        return this;
    }

    public PopCommonData SetClose(bool visible, Action? action)
    {
        (showClose, onClose) = (visible, action);
        return this;
    }

    public PopCommonData SetCloseOnMask(bool closes)
    {
        closeOnMask = closes;
        return this;
    }

    public void Show() => QevGame.UI.ShowPopListCommon(this);

    /// <summary>When those that came before it on the main screen are closed.</summary>
    public void ShowList() => QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.PopListCommonUIPanel, this);
}
