namespace Brimwold;

/// <summary>The pool of warm light round the hero: as large on the screen from wherever the camera looks.</summary>
sealed class HeroLight : Drawable
{
    readonly Sprite? _light = Sprites.Get("maps/hero_light");

    protected override void Draw(Painter painter, in Place place)
    {
        if (_light != null) painter.Sprite(_light, Camera.Current!.HalfHeight * 2 / Screen.Height, place, new Paint(Color));
    }
}
