using System.Numerics;

namespace Brimwold;

/// <summary>Draws the shadows of all who are on their feet. A fence has its own.</summary>
sealed class ShadowView : Drawable
{
    /// <summary>Half the width of a shadow, for a radius of 1.</summary>
    public const float HalfWidth = 1.8f;

    readonly Sprite? _shadow = Sprites.Get("maps/shadow");
    readonly Query _units = BattleWorld.World.All.With<CId, CEntityShapeData>().Without<CDestroyDelay>().Without<CWall>();

    protected override void Draw(Painter painter, in Place place)
    {
        if (_shadow == null) return;
        var world = BattleWorld.World;
        foreach (var unit in _units)
        {
            if (GoManager.GetData(world.Get<CId>(unit).Index) is not { InUse: true, Model.Active: true } view) continue;
            float scale = 2 * HalfWidth * world.Get<CEntityShapeData>(unit).Radius / _shadow.Size.X;
            painter.Sprite(_shadow, scale, place with { Matrix = Matrix3x2.CreateTranslation(view.Root.Ground) * place.Matrix }, new Paint());
        }
    }
}
