using System.Numerics;

namespace Brimwold;

/// <summary>Draws what lies on the ground, or what flies to the hero over all heads.</summary>
sealed class LootView(bool flying) : Drawable
{
    /// <summary>How wide a drop of scale 1 is, however large its picture was drawn.</summary>
    const float Width = 2;

    /// <summary>It jumps so high when it falls, for so many seconds.</summary>
    const float Hop = 1.1f, HopTime = .3f;

    /// <summary>More crystals than this in sight are a carpet. It grows pale, so that grey monsters can be told from it.</summary>
    const int Carpet = 60;
    const float Palest = .45f;

    int _seen;

    readonly Query _all = ItemWorld.World.All.With<CItemMoveData, CItemFly>();

    protected override void Draw(Painter painter, in Place place)
    {
        // Crystals lie everywhere, and below all that is rarer.
        float alpha = flying ? 1 : Math.Clamp((float)Carpet / Math.Max(_seen, 1), Palest, 1);
        _seen = Draw(painter, place with { Alpha = place.Alpha * alpha }, crystals: true);
        Draw(painter, place, crystals: false);
    }

    /// <returns>How many there were to be seen.</returns>
    int Draw(Painter painter, in Place place, bool crystals)
    {
        int seen = 0;
        var (world, view) = (ItemWorld.World, Camera.Current!.View);
        foreach (var item in _all)
        {
            var info = world.Get<CItemInfoData>(item);
            // One that is marked is seen in its mark, above the crowd.
            if (info.TrailId >= 0 || world.Get<CItemFly>(item).IsFly != flying || info.Type == BattleItemType.Experience != crystals) continue;
            ref readonly var loot = ref world.Get<CItemMoveData>(item);
            var at = new Vector2(loot.Position.X, loot.Position.Z);
            float width = Width * loot.Scale;
            if (!view.Grow(width / 2).Contains(at) || ItemManager.GetPicture(loot.Picture) is not { } picture) continue;
            seen++;
            float age = Math.Min((Time.Now - loot.Since) / HopTime, 1);
            if (!flying) at.Y += 4 * Hop * age * (1 - age);
            painter.Sprite(picture, (.5f + age / 2) * width / picture.Size.X, place with { Matrix = Matrix3x2.CreateTranslation(at) * place.Matrix }, new Paint());
        }
        return seen;
    }
}
