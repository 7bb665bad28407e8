using Brimwold.UI;

namespace Brimwold;

/// <summary>The button that opens a box: for keys as soon as there are enough, else for diamonds.</summary>
public sealed class ShopDrawCtrl : Component
{
    public ButtonCtrl DiamondBtn = null!, KeyBtn = null!;
    public GoldTextCtrl CostText = null!, KeyConstText = null!;
    public RedNodeCtrl KeyRedDotCtrl = null!;

    /// <summary>The one that can be seen.</summary>
    public ButtonCtrl Shown => KeyBtn.Node.Active ? KeyBtn : DiamondBtn;

    internal void Show(ShopBox box)
    {
        DiamondBtn.onClick = KeyBtn.onClick = () => BoxDraw.Buy(box);
        DiamondBtn.Pays = KeyBtn.Pays = true;
        KeyBtn.Node.Active = box.HasKeys;
        DiamondBtn.Node.Active = !box.HasKeys;
        CostText.SetValue(box.Diamonds);
        KeyConstText.SetKeyValue(box.Keys, box.Draws);
        KeyRedDotCtrl.SetType(RedNodeType.eWarning);
        KeyRedDotCtrl.Value = box.HasKeys ? 1 : 0;
    }
}
