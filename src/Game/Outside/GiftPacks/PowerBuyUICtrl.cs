using Brimwold.UI;

namespace Brimwold;

/// <summary>Sells stamina for diamonds, or gives some for an advert.</summary>
public sealed partial class PowerBuyUICtrl : UIBase
{
    /// <param name="onClose">Comes whatever the player did.</param>
    public sealed record PowerBuyParam(PowerBuyState state, Action? onClose = null);

    public ButtonCtrl? Button_Mask;
    public ButtonCtrl Button_Close = null!;

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        if (Button_Mask != null) Button_Mask.onClick = CloseSelf;
    }

    public override void OnClose() => (TransferData as PowerBuyParam)?.onClose?.Invoke();
}
