namespace Brimwold;

/// <summary>A number of the hero that counts up or down to its new value, with an arrow beside it.</summary>
sealed class EquipTotal
{
    /// <summary>A large change is counted in so many steps, one in each frame; a small one goes by ones.</summary>
    const int Steps = 30;

    readonly Text _text;
    readonly Image _arrow;
    int? _target;
    int _shown;

    public EquipTotal(Text text, Image arrow)
    {
        (_text, _arrow) = (text, arrow);
        Write(0);
        _arrow.Node.Active = false;
    }

    /// <summary>The first value stands there at once. A new one stops the count to the last.</summary>
    public void Show(int value)
    {
        if (value == _target) return;
        bool counts = _target != null, rises = value > _shown;
        _target = value;
        Tweens.Kill(this);
        _arrow.Node.Active = counts;
        if (!counts)
        {
            Write(value);
            return;
        }
        _arrow.Sprite = SpriteManager.GetEquipUI(rises ? "CardUI_UP" : "Equip_Drop");
        int way = Math.Abs(value - _shown), step = Math.Max(way / Steps, 1);
        Sequence.Of(this).Unscaled().Append(Tween.Int(() => _shown, Write, value, Time.Step * way / step).Ease(Ease.Linear)).Call(() => _arrow.Node.Active = false);
    }

    void Write(int value) => _text.Value = $"{_shown = value}";
}
