namespace Brimwold;

/// <summary>An amount with the picture of its currency.</summary>
public sealed partial class GoldTextCtrl : Component
{
    static readonly Color Short = new(1, 0, 0);

    public Text Text = null!;
    public Image Image = null!;

    CurrencyType _type = CurrencyType.Diamond;
    Color? _color;
    int _value;
    bool _useRed;

    public void SetCurrencyType(CurrencyType type)
    {
        _type = type;
        Image.Sprite = SpriteManager.GetUICommon($"Currency_{type}");
    }

    public void SetValue(int value)
    {
        _value = value;
        Text.Value = $"x{value}";
        ShowShort();
    }

    /// <summary>From now on the amount is red when the player has less gold.</summary>
    public void UseTextRed()
    {
        _useRed = true;
        ShowShort();
    }

    void ShowShort()
    {
        if (!_useRed) return;
        _color ??= Text.Color;
        Text.Color = _type == CurrencyType.Gold && Currency.GetGold() < _value ? Short : _color.Value;
    }
}
