using System.Numerics;

namespace Brimwold.Engine;

public enum ImageFit { Stretch, Contain, Cover }

public enum FillFrom { Left, Right, Top, Bottom, Radial }

/// <summary>A picture, or without one a plain area in its colour.</summary>
public class Image : Drawable, IContentSize
{
    // The other version of the picture that a control asks for, and of which picture it is one.
    Sprite? _version, _versionOf;

    public Sprite? Sprite
    {
        get;
        set
        {
            bool resized = field?.Size != value?.Size;
            field = value;
            if (resized) Node?.Box?.Invalidate();
        }
    }

    /// <summary>Without a picture it is a plain area; off, it shows nothing until it gets one, as in templates that leave the picture to the code.</summary>
    public bool Plain { get; set; } = true;

    /// <summary>An opening in a plain area, from the lower left corner of the box; its corners are as round as those of buttons and cells.</summary>
    public Rect? Hole { get; set; }

    public ImageFit Fit { get; set; }

    /// <summary>The part that is shown, 0 to 1. A sliced picture gets shorter and keeps its ends, others are cut.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>The side at which the shown part begins; radial runs clockwise from the top.</summary>
    public FillFrom From { get; set; }
    public bool Mirrored { get; set; }

    /// <summary>0 = in colour, 1 = grey.</summary>
    public float Grey { get; set; }

    /// <summary>Behind the name of the picture it names another version, which is shown instead if there is one.</summary>
    internal string? Version
    {
        get;
        set { field = value; _versionOf = null; }
    }

    float? IContentSize.WidthFor(float? height) =>
        Sprite == null ? null : height == null || Sprite.Slice != null ? Sprite.Size.X : height * Sprite.Size.X / Sprite.Size.Y;

    float? IContentSize.HeightFor(float width) =>
        Sprite == null ? null : Sprite.Slice != null ? Sprite.Size.Y : width * Sprite.Size.Y / Sprite.Size.X;

    protected internal override float Overhang => 0;

    protected internal override void Draw(Painter painter, in Place place)
    {
        // Also when it is not a number.
        if (Node.Box is not { } box || !(Amount > 0)) return;
        var sprite = Shown;
        if (sprite == null && !Plain) return;
        Rect area = box.Area, part = Amount < 1 && From != FillFrom.Radial ? Part(area, Amount, From) : area;
        bool shorter = sprite is null or { Slice: not null } && Fit == ImageFit.Stretch;
        bool cut = !shorter && part != area || Fit == ImageFit.Cover;
        if (cut) painter.PushClip(part, place);
        var paint = new Paint(Color) { Grey = Grey, Pie = From == FillFrom.Radial ? Amount : 1 };
        if (sprite == null && Hole is { } hole)
            painter.Sheet(part, hole with { X = area.X + hole.X, Y = area.Y + hole.Y }, Math.Min(hole.Width, hole.Height) / 4, 0, place, paint);
        else if (sprite == null) painter.Fill(part, place, paint);
        else Draw(painter, sprite, shorter ? part : area, place, paint);
        if (cut) painter.PopClip();
    }

    void Draw(Painter painter, Sprite sprite, in Rect area, in Place place, in Paint paint)
    {
        if (Fit == ImageFit.Stretch && !Mirrored)
        {
            painter.Sprite(sprite, area, place, paint);
            return;
        }
        float wide = area.Width / sprite.Size.X, high = area.Height / sprite.Size.Y;
        float scale = Fit switch { ImageFit.Contain => Math.Min(wide, high), ImageFit.Cover => Math.Max(wide, high), _ => 1 };
        var size = Fit == ImageFit.Stretch ? area.Size : sprite.Size;
        var matrix = Matrix3x2.CreateScale(Mirrored ? -scale : scale, scale, area.Center) * place.Matrix;
        painter.Sprite(sprite, Rect.Around(area.Center, size), place with { Matrix = matrix }, paint);
    }

    static Rect Part(in Rect area, float amount, FillFrom from)
    {
        float width = area.Width * amount, height = area.Height * amount;
        return from switch
        {
            FillFrom.Left => area with { Width = width },
            FillFrom.Right => area with { X = area.Right - width, Width = width },
            FillFrom.Top => area with { Y = area.Top - height, Height = height },
            _ => area with { Height = height },
        };
    }

    Sprite? Shown
    {
        get
        {
            if (Version == null || Sprite == null) return Sprite;
            if (_versionOf != Sprite) (_version, _versionOf) = (Sprites.Get(Sprite.Name + Version), Sprite);
            // While its pixels are loading the usual one stays.
            return _version is { Cut: not null } ? _version : Sprite;
        }
    }
}
