using System.Numerics;

namespace Brimwold;

/// <summary>Draws what lies on the ground, or what flies to the hero over all heads.</summary>
sealed class LootView(bool flying) : Drawable
{
    /// <summary>Half the width of a picture.</summary>
    const float Half = 1;

    /// <summary>It jumps so high when it falls, for so many seconds.</summary>
    const float Hop = 1.1f, HopTime = .3f;

    readonly Query _all = ItemWorld.World.All.With<CItemMoveData, CItemFly>();

    protected override void Draw(Painter painter, in Place place)
    {
        var (world, view) = (ItemWorld.World, Camera.Current!.View.Grow(Half));
        foreach (var item in _all)
        {
            ref readonly var loot = ref world.Get<CItemMoveData>(item);
            var at = new Vector2(loot.Position.X, loot.Position.Z);
            if (world.Get<CItemFly>(item).IsFly != flying || !view.Contains(at) || ItemManager.GetPicture(loot.Picture) is not { } picture) continue;
            float age = Math.Min((Time.Now - loot.Since) / HopTime, 1);
            if (!flying) at.Y += 4 * Hop * age * (1 - age);
            painter.Sprite(picture, (.5f + age / 2) / EffectSeries.WorldUnit, place with { Matrix = Matrix3x2.CreateTranslation(at) * place.Matrix }, new Paint());
        }
    }
}
