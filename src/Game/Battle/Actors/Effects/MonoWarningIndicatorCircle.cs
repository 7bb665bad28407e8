namespace Brimwold;

/// <summary>A circle on the ground that fills before something lands in it.</summary>
public sealed class MonoWarningIndicatorCircle : MonoWarningIndicator
{
    /// <summary>Radius of what is drawn, in units of the world.</summary>
    const float Drawn = 2.5f, Small = 1;

    Node? _fill;
    float _age, _length;
    Func<bool>? _isMeant;

    public void SetSize(float radius)
    {
        SetScale(radius / Drawn);
        ShinesThrough = radius > Small;
    }

    /// <summary>Seconds until it is full, and gone; below 0 nobody knows, and it stays until it is given back.</summary>
    public void SetDuringTime(float time)
    {
        SetTime(time);
        (_age, _length, _isMeant) = (0, time, null);
        Paint(Color.White);
        if (Picture == null) return;
        if (_fill == null) (_fill = new("Fill", Body)).Add(new Effect { Series = "WarningCircleFill", Order = Picture.Order });
        _fill.Active = time > 0;
        ShowFill();
    }

    /// <summary>Asked in each frame: it goes as soon as nobody will strike here any more.</summary>
    public void KeepWhile(Func<bool> isMeant) => _isMeant = isMeant;

    protected override void Update()
    {
        _age += Time.Delta;
        ShowFill();
        if (_isMeant?.Invoke() == false) Recycle();
        base.Update();
    }

    void ShowFill()
    {
        if (_fill is { Active: true }) _fill.LocalScale = new(Math.Min(_age / _length, 1));
    }
}
