namespace Brimwold.Engine;

/// <summary>Letters in a box. Without a box they stand round the origin of the node, as large as they are.</summary>
public partial class Text : Drawable, IContentSize
{
    readonly TextLayout _layout = new();
    string? _found;
    int _edition = -1;

    /// <summary>What is shown, with colour tags and line breaks. Setting it ends the hold of a <see cref="Key"/>.</summary>
    public virtual string Value
    {
        get => Key == null ? field : Find();
        set
        {
            Key = null;
            Set(ref field, value ?? "");
        }
    } = "";

    /// <summary>Shows a text by key in the current language; see <see cref="Texts.Get"/>.</summary>
    public string? Key { get; set { _edition = -1; Set(ref field, value); } }

    /// <summary>Size of the em in design units, and the smallest one down to which it may shrink to fit; 0 = 0.6 of it.</summary>
    public float Px { get; set => Set(ref field, value); } = 40;
    public float MinPx { get; set => Set(ref field, value); }

    /// <summary>Colour at the foot of the letters.</summary>
    public Color? Shade { get; set; }

    /// <summary>Width of the outline, 0 = none; null = by size.</summary>
    public float? Ink { get; set; }
    public Color InkColor { get; set; } = TextPaint.DefaultInk;

    /// <summary>Colour of what stands before the first line break.</summary>
    public Color? First { get; set; }
    public Align Align { get; set; }
    public bool Wrap { get; set => Set(ref field, value); } = true;
    public bool Capitals { get; set => Set(ref field, value); }

    /// <summary>Shown as it is written, tags and all, and words that are too long are torn: what a player typed.</summary>
    public bool Plain { get; set => Set(ref field, value); }

    /// <summary>Size that the text would like, valid at once after any change.</summary>
    public float PreferredWidth => _layout.PreferredWidth(Request());
    public float PreferredHeight => HeightFor(Node?.Box?.Width ?? 0);

    /// <summary>The lines as they stand now, seen from the lower left corner of the box.</summary>
    public TextLayout Layout
    {
        get
        {
            var box = Node?.Box;
            _layout.Set(Request(box?.Width, box == null || IsFree(box.HeightRule) ? null : box.Height));
            return _layout;
        }
    }

    float? IContentSize.WidthFor(float? height) => PreferredWidth;
    float? IContentSize.HeightFor(float width) => HeightFor(width);
    bool IContentSize.Flows => true;

    /// <summary>The texts behind the keys have changed.</summary>
    internal void Renew()
    {
        _edition = -1;
        Changed();
    }

    float HeightFor(float width)
    {
        _layout.Set(Request(width));
        return _layout.Height;
    }

    TextRequest Request(float? width = null, float? height = null)
    {
        var request = new TextRequest(Value)
        {
            Px = Px, MinPx = MinPx, Height = height, Wrap = Wrap, Align = Beginning, Capitals = Capitals, First = First, Plain = Plain,
        };
        // A box that is as wide as its text never breaks it, whatever the rounding.
        bool free = width == null || Node?.Box is { } box && IsFree(box.WidthRule) && (width == 0 || width >= _layout.PreferredWidth(request));
        return free ? request : request with { Width = width };
    }

    /// <summary>In a row that is read from the right, a text begins there too.</summary>
    Align Beginning => Align is (Align.Left or Align.TopLeft) && Texts.Language == Arabic.Language && Node?.GetAbove<Row>() is { Reads: true }
        ? Align == Align.Left ? Align.Right : Align.TopRight
        : Align;

    static bool IsFree(Length rule) => rule == Length.Own || rule == Length.Hug();

    string Find()
    {
        if (_edition == Texts.Edition) return _found!;
        _edition = Texts.Edition;
        return _found = Texts.Get(Key!);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    /// <summary>The box has to ask again, unless its size is fixed anyway.</summary>
    void Changed()
    {
        if (Node?.Box is { } box && !(box.WidthRule.IsFixed && box.HeightRule.IsFixed)) box.Invalidate();
    }
}
