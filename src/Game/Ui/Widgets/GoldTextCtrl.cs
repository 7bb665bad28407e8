using Qev.UI;

namespace Brimwold;

/// <summary>An amount with the picture of its currency. It can turn red when the player has less gold.</summary>
public sealed class GoldTextCtrl : Component
{
    static readonly Color Short = new(1, 0, 0);

    public Text Text = null!;
    public Image Image = null!;

    CurrencyType _type;
    TextLook? _look;
    (Color Top, Color Bottom) _gradient;
    int _value;
    bool _useRed;

    public void SetCurrencyType(CurrencyType type)
    {
        _type = type;
        Image.Sprite = Icon(type);
        Image.Plain = false;
    }

    /// <summary>The price that is compared with what the player has.</summary>
    public void SetValue(int value)
    {
        _value = value;
        SetValue($"x{value}");
    }

    public void SetValue(string value)
    {
        RememberLook();
        Text.Value = value;
        CheckRed();
    }

    public void SetKeyValue(int have, int need) => SetValue($"{have}/{need}");

    /// <summary>From now on the amount is red when the player has less gold.</summary>
    public void UseTextRed()
    {
        _useRed = true;
        CheckRed();
    }

    public void SetTextRed(bool red)
    {
        RememberLook();
        var look = _look!.Value;
        if (Text.Get<TextColor3Qev>() is { } gradient)
        {
            (gradient.topColor, gradient.bottomColor) = red ? (Short, Short) : _gradient;
            look = look with { Color = Color.White };
        }
        (red ? look with { Color = Short, Shade = null, Ink = Color.Black } : look).Show();
    }

    protected override void Wake() => RememberLook();

    internal bool IsShort => Currency.GetGold() < _value;

    void CheckRed()
    {
        if (_useRed && _type is CurrencyType.Diamond or CurrencyType.Gold) SetTextRed(_type == CurrencyType.Gold && IsShort);
    }

    /// <summary>With the first price, which may come before the wake-up: a button that is switched off greys its texts when it wakes.</summary>
    void RememberLook()
    {
        if (_look != null) return;
        _look = new(Text);
        if (Text.Get<TextColor3Qev>() is { } gradient) _gradient = (gradient.topColor, gradient.bottomColor);
    }

    static Sprite? Icon(CurrencyType type) => type switch
    {
        CurrencyType.Diamond or CurrencyType.Gold or CurrencyType.Power => SpriteManager.GetUICommon($"Currency_{type}"),
        CurrencyType.TowerCoin => SpriteManager.GetUICommon("Currency_Tower"),
        CurrencyType.WorldBossTicket => SpriteManager.GetWorldBossTicket(),
        >= CurrencyType.PetBoxKey_Fire and <= CurrencyType.PetBoxKey_Jungle => SpriteManager.GetUICommon($"{(int)type}"),
        _ => null,
    };
}
