using System.Numerics;

namespace Brimwold;

/// <summary>Draws what lies on the ground, or what flies to the hero over all heads.</summary>
sealed class LootView(bool flying) : Drawable
{
    /// <summary>Half the width of a picture.</summary>
    const float Half = 1;

    readonly Query _all = ItemWorld.World.All.With<CItemMoveData, CItemFly>();

    protected override void Draw(Painter painter, in Place place)
    {
        var (world, view) = (ItemWorld.World, Camera.Current!.View.Grow(Half));
        foreach (var item in _all)
        {
            ref readonly var loot = ref world.Get<CItemMoveData>(item);
            var at = new Vector2(loot.Position.X, loot.Position.Z);
            if (world.Get<CItemFly>(item).IsFly != flying || !view.Contains(at) || ItemManager.GetPicture(loot.Picture) is not { } picture) continue;
            painter.Sprite(picture, 1 / EffectSeries.WorldUnit, place with { Matrix = Matrix3x2.CreateTranslation(at) * place.Matrix }, new Paint());
        }
    }
}
