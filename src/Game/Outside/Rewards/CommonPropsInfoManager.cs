namespace Brimwold;

/// <summary>Tells what an item is when the player taps it.</summary>
public sealed class CommonPropsInfoManager : CInstance<CommonPropsInfoManager>
{
    /// <param name="rect">The item that was tapped.</param>
    /// <param name="propType">Its <see cref="ItemType"/>: equipment has a window of its own.</param>
    public void ShowPropsInfo(Box rect, int propsId, int propType)
    {
        if (propType == (int)ItemType.eEquip) QevGame.UI.OpenUI(WindowID.ShopEquipDetailPanel, new ShopEquipDetailData(propsId));
        else if (CommonItemDataUtil.CreateCommonItemData(propsId) is { } item) ShowTipsBubble(rect, item.Name, item.Desc);
    }

    /// <summary>A bubble above something on the screen; the next touch or key closes it.</summary>
    public void ShowTipsBubble(Box rect, string title, string content)
    {
        if (Bubble == null) QevGame.UI.OpenUI(WindowID.TipsBubblePanel);
        Bubble?.Show(rect, title, content);
    }

    public void HideTipsBubble()
    {
        if (Bubble != null) QevGame.UI.CloseUI(WindowID.TipsBubblePanel);
    }

    static TipsBubblePanelCtrl? Bubble => QevGame.UI.TryGetUI(WindowID.TipsBubblePanel, out var window) ? window as TipsBubblePanelCtrl : null;
}
