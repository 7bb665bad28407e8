namespace Brimwold;

/// <summary>A limit, and what is left until it is reached.</summary>
public sealed class PurchaseLimitPopup : ErrorMsgPopup
{
    public Text _monthLimitTxt = null!;

    /// <param name="key">Of the text, with what is left.</param>
    public void SetRemainMsg(string key) => _monthLimitTxt.Key = key;
}
