using System.Numerics;

namespace Brimwold;

/// <summary>A mark on the ground of what is about to happen there. It shines through whoever stands on it: in a crowd it matters most.</summary>
public abstract class MonoWarningIndicator : FxBase
{
    const float Shine = .55f;

    Effect? _shine;

    /// <summary>Small ones that come in numbers would only hide the crowd.</summary>
    protected bool ShinesThrough { get; set; } = true;

    /// <param name="size">Null for as it was drawn.</param>
    protected void Paint(Color color, Vector2? size = null)
    {
        if (Picture == null) return;
        _shine ??= Body.Add(new Effect { Series = Picture.Series, Order = (int)BattleLayer.Crowd });
        (Picture.Color, Picture.Size) = (color, size);
        (_shine.Color, _shine.Size) = (color.WithAlpha(ShinesThrough ? color.A * Shine : 0), size);
    }
}
