namespace Brimwold.Engine;

/// <summary>The colours of a text.</summary>
/// <param name="Shade">Colour at the foot of the letters.</param>
/// <param name="Ink">Width of the outline in design units.</param>
readonly record struct TextPaint(Color Color, Color? Shade, float Ink, Color InkColor)
{
    public static readonly Color DefaultInk = Color.Parse("#1A1236");

    /// <summary>Small letters need a little more to stand out.</summary>
    public static float InkFor(float px) => px * (px >= 40 ? .08f : .1f);
}
