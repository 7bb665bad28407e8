namespace Brimwold.Engine;

/// <summary>Letters in a box.</summary>
public partial class Text : Drawable
{
    /// <summary>What is shown, with colour tags and line breaks.</summary>
    public virtual string Value { get; set; } = "";

    /// <summary>Size of the em in design units, and the smallest one down to which it may shrink to fit; 0 = 0.6 of it.</summary>
    public float Px { get; set; } = 40;
    public float MinPx { get; set; }

    /// <summary>Colour at the foot of the letters.</summary>
    public Color? Shade { get; set; }

    /// <summary>Width of the outline; null = by size.</summary>
    public float? Ink { get; set; }

    /// <summary>Colour of what stands before the first line break.</summary>
    public Color? First { get; set; }
    public Align Align { get; set; }
    public bool Wrap { get; set; } = true;
    public bool Capitals { get; set; }

    /// <summary>Size that the text would like, valid at once after any change.</summary>
    public float PreferredWidth => 0;
    public float PreferredHeight => 0;
    internal void Renew() { }

    protected internal override void Draw(Painter painter, in Place place) { }
}
