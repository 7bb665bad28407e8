using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A character of a text as it is set.</summary>
struct Letter
{
    public int Character;

    /// <summary>Where it stands in the text, tags counted.</summary>
    public int Index;

    /// <summary>Colour of its tag, null for that of the text.</summary>
    public Color? Tint;
    public Glyph Glyph;

    /// <summary>From the pen to where the glyph is drawn, in thousandths of the em.</summary>
    public Vector2 Shift;
}
