namespace Brimwold;

/// <summary>The last question before a payment. No real money moves.</summary>
public sealed class PayDialog : SdkDialog
{
    public Image Channel = null!;
    public Text Product = null!, Price = null!;
    public ButtonCtrl Pay = null!, Cancel = null!;

    Action<bool>? _onAnswer;

    /// <param name="productId">As in the table of the shop.</param>
    /// <param name="onAnswer">Hears whether it is paid.</param>
    public void Show(int channel, string productId, Action<bool> onAnswer)
    {
        Channel.Sprite = Sprites.Get(channel == SdkRelayDefine.PAY_PLATFORM_CHATAPP ? "ui/Start_Sock" : "ui/Start_Bank");
        var row = PurchaseManager.FindProduct(productId);
        Product.Value = row == null ? productId : MultiLanguageAssistant.GetLanguage(row.NameLanguageId);
        Price.Value = row == null ? "" : PurchaseManager.PriceOf(row);
        _onAnswer = onAnswer;
    }

    protected override void Wake()
    {
        Pay.onClick = () => Answer(true);
        Pay.Pays = true;
        Cancel.onClick = OnBack;
    }

    protected override void OnBack() => Answer(false);

    void Answer(bool isPaid) => Dismiss(() => _onAnswer?.Invoke(isPaid));
}
