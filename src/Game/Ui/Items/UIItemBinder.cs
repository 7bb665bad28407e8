namespace Brimwold;

/// <summary>Fills a <see cref="UIItem"/> with a stack of items.</summary>
public class UIItemBinder
{
    protected internal UIItem Item = null!;
    protected ItemData? ItemData;

    /// <summary>What the owner of the cell added to the stack.</summary>
    protected object? Args;

    public void Bind(UIItem item) => Item = item;

    public void SetData(ItemData data, object? args)
    {
        (ItemData, Args) = (data, args);
        Item.SetData(data, args);
        OnInit();
    }

    public virtual void OnInit()
    {
        if (ItemData?.CommonItemData is { } look) Item.SetBg(look.AtlasBg, look.IconBg);
        Item.CloseOther();
        Item.OnInit();
    }
}
