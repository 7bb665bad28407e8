using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Draws what lies on the ground, or what flies to the hero over all heads.</summary>
sealed class LootView(EntityWorld world, bool flying) : Drawable
{
    /// <summary>Half the width of a picture.</summary>
    const float Half = 1;

    readonly Query _all = world.All.With<Loot>();

    protected override void Draw(Painter painter, in Place place)
    {
        var view = Camera.Current!.View.Grow(Half);
        foreach (var entity in _all)
        {
            ref readonly var loot = ref world.Get<Loot>(entity);
            if (loot.Picture == null || loot.Comes != flying || !view.Contains(loot.Place)) continue;
            painter.Sprite(loot.Picture, 1 / EffectSeries.WorldUnit, place with { Matrix = Matrix3x2.CreateTranslation(loot.Place) * place.Matrix }, new Paint());
        }
    }
}
