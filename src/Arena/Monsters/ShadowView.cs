using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Draws the shadows of all who are on their feet.</summary>
sealed class ShadowView(Battle battle) : Drawable
{
    /// <summary>Half the width of a shadow, for a radius of 1.</summary>
    public const float HalfWidth = 1.8f;

    readonly Sprite? _shadow = Sprites.Get("maps/shadow");

    protected override void Draw(Painter painter, in Place place)
    {
        if (_shadow == null) return;
        if (!battle.Hero.IsDown) Draw(painter, place, battle.Hero.Place, Hero.Radius);
        foreach (var monster in battle.Monsters)
        {
            var body = battle.World.Get<Monster>(monster).Body;
            Draw(painter, place, body.Place, body.Kind.Radius);
        }
    }

    void Draw(Painter painter, in Place place, Vector2 feet, float radius) =>
        painter.Sprite(_shadow!, 2 * HalfWidth * radius / _shadow!.Size.X, place with { Matrix = Matrix3x2.CreateTranslation(feet) * place.Matrix }, new Paint());
}
