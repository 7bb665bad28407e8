namespace Brimwold;

/// <summary>The colours of a text, to change them and give them back.</summary>
readonly record struct TextLook(Text Text, Color Color, Color? Shade, Color Ink)
{
    public TextLook(Text text) : this(text, text.Color, text.Shade, text.InkColor) { }

    public void Show()
    {
        if (Text.Alive()) (Text.Color, Text.Shade, Text.InkColor) = (Color, Shade, Ink);
    }
}
