namespace Brimwold.Engine;

/// <summary>A picture that lies in the battle, its pivot at its node.</summary>
public sealed class SpriteView : Drawable
{
    public Sprite? Sprite { get; set; }

    /// <summary>Units of the picture in one of the world.</summary>
    public float WorldUnit { get; set; } = 64;

    protected internal override float Reach => Sprite == null ? 0 : (Sprite.Size.X + Sprite.Size.Y) / WorldUnit;

    protected internal override void Draw(Painter painter, in Place place)
    {
        if (Sprite != null) painter.Sprite(Sprite, 1 / WorldUnit, place, new Paint(Color));
    }
}
