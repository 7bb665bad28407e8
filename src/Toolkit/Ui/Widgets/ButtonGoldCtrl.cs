namespace Brimwold;

/// <summary>A button with a price, which is red while the player has less gold and the button is switched on.</summary>
public sealed class ButtonGoldCtrl : ButtonCtrl
{
    public GoldTextCtrl? mGoldCtrl;

    bool _canRed = true;

    public void SetCanRed(bool value) => _canRed = value;
    public void SetCurrency(int type) => SetCurrency((CurrencyType)type);
    public void SetCurrency(CurrencyType type) => mGoldCtrl?.SetCurrencyType(type);

    public void SetGold(int value)
    {
        mGoldCtrl?.SetValue(value);
        ShowShort();
    }

    public override void SetEnable(bool value)
    {
        base.SetEnable(value);
        ShowShort();
    }

    void ShowShort()
    {
        if (_canRed) mGoldCtrl?.SetButtonEnable(bEnable);
    }
}
