namespace Brimwold;

/// <summary>The colours of a text, to change them and give them back.</summary>
readonly record struct TextLook(Text Text, Color Color, Color? Shade, Color Ink)
{
    public TextLook(Text text) : this(text, text.Color, text.Shade, text.InkColor) { }

    /// <summary>On what is switched off.</summary>
    public TextLook Greyed => this with { Color = Color.White, Shade = null, Ink = Color.Black };

    public void Show()
    {
        if (Text.Alive()) (Text.Color, Text.Shade, Text.InkColor) = (Color, Shade, Ink);
    }
}
