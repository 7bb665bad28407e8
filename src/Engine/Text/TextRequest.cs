namespace Brimwold.Engine;

/// <summary>A text and the room in which it is set.</summary>
public readonly record struct TextRequest(string Text)
{
    /// <summary>Size of the em, and the smallest one down to which it shrinks in whole steps until it fits; 0 = 0.6 of it.</summary>
    public float Px { get; init; } = 40;
    public float MinPx { get; init; }

    /// <summary>Null = as wide or as high as it needs.</summary>
    public float? Width { get; init; }
    public float? Height { get; init; }

    public bool Wrap { get; init; } = true;
    public Align Align { get; init; }
    public bool Capitals { get; init; }

    /// <summary>Shown as it is written, tags and all, and words that are too long are torn: what a player typed.</summary>
    public bool Plain { get; init; }

    /// <summary>Colour of what stands before the first line break.</summary>
    public Color? First { get; init; }

    /// <summary>Decides about capitals, and which font shows what ours lacks.</summary>
    public string Language { get; init; } = Texts.Language;

    /// <summary>Only size, room and place differ.</summary>
    internal bool HasLettersOf(in TextRequest other) =>
        Text == other.Text && Plain == other.Plain && Capitals == other.Capitals && Language == other.Language && First == other.First;
}
