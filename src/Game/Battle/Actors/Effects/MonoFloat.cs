namespace Brimwold;

/// <summary>Somebody who flies beside the hero, and bobs up and down.</summary>
public sealed class MonoFloat : FxBase
{
    const float Reach = .15f, Haste = .03f;

    /// <summary>It turns back just before it arrives.</summary>
    const float Margin = .05f;

    float _height = .5f;
    bool _sinks;

    /// <summary>Else it keeps its height.</summary>
    public bool Floats { get; set; } = true;

    protected override void Update()
    {
        base.Update();
        if (!Floats || Time.Delta == 0) return;
        _height += ((_sinks ? 0 : 1) - _height) * Haste;
        if (_height is < Margin or > 1 - Margin) _sinks = !_sinks;
        Body.LocalPosition = new(0, 0, BulletView.Height + (2 * _height - 1) * Reach);
    }
}
