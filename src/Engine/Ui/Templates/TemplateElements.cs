/*
 * Tables that turn attribute texts into settings on live components. Common holds what works on
 * the Box of a node, and All maps each tag to its kind, with the component to add and the
 * attributes of its own. TemplateBuilder looks up the kind by Find, adds the component, then sends
 * each attribute to the kind if it has it and otherwise to Common. So an own entry hides the
 * common one: "color" on a Text paints the letters, while on a Node it adds a picture.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>All elements that templates know by themselves, and their attributes. Any other tag is the name of a template.</summary>
static class TemplateElements
{
    /// <summary>
    /// Vertical sets Horizontal to false and Vertical to true; Both sets the two of them. The
    /// builder then lets the content fill the view along an axis that does not scroll.
    /// </summary>
    enum ScrollAxis { Vertical, Horizontal, Both }

    /// <summary>What every element may carry.</summary>
    public static readonly TemplateElementKind Common = new TemplateElementKind<Box>()
        .With("at", (Box b, Spot v) => b.At(v.Point, v.Offset.X, v.Offset.Y))
        .With("pivot", (Box b, Vector2 v) => b.Pivot = v)
        .With("w", (Box b, Length v) => b.WidthRule = v)
        .With("h", (Box b, Length v) => b.HeightRule = v)
        .With("fill-x", (Box b, Vector2 v) => b.WidthRule = Length.Fill(v.X, v.Y))
        .With("fill-y", (Box b, Vector2 v) => b.HeightRule = Length.Fill(v.X, v.Y))
        .With("pad", (Box b, Margins v) => b.Pad = v)
        .With("clip", (Box b, bool v) => b.Clips = v)
        .With("turn", (Box b, float v) => b.Node.LocalTurn = v)
        .With("scale", (Box b, float v) => b.Node.LocalScale = new(v, v, 1))
        .With("alpha", (Box b, float v) => b.Node.GetOrAdd<Group>().Alpha = v)
        .With("active", (Box b, bool v) => b.Node.Active = v)
        .With("blocks", (Box b, bool v) => { if (v) b.Node.GetOrAdd<TouchArea>(); })
        .With("color", (Box b, Color v) => { var image = ImageOf(b.Node); (image.Color, image.Plain) = (v, true); })
        .Checked("sprite", (Box b, string v) => SetSprite(ImageOf(b.Node), v))
        .Knows("name", "component", "style", "count", "sample", "size", "fill");

    /// <summary>
    /// Kinds made without a component leave the builder with no main component, so all their
    /// attributes go to Common.
    /// </summary>
    static readonly Dictionary<string, TemplateElementKind> All = new()
    {
        ["Window"] = new TemplateElementKind().Knows("controller"),
        ["Node"] = new(),
        ["Sample"] = new(),
        ["Animator"] = new(),
        ["Image"] = new TemplateElementKind<Image>()
            .With("fit", (Image i, ImageFit v) => i.Fit = v)
            .With("amount", (Image i, float v) => i.Amount = v)
            .With("from", (Image i, FillFrom v) => i.From = v)
            .With("hole", (Image i, Rect v) => i.Hole = v),
        ["Text"] = new TemplateElementKind<Text>()
            .With("text", (Text t, string v) => t.Value = v)
            .With("key", (Text t, string v) => t.Key = v)
            .With("px", (Text t, float v) => t.Px = v)
            .With("min", (Text t, float v) => t.MinPx = v)
            .With("color", (Text t, Color v) => t.Color = v)
            .With("shade", (Text t, Color v) => t.Shade = v)
            .With("first", (Text t, Color v) => t.First = v)
            .With("ink", (Text t, float v) => t.Ink = v)
            .With("align", (Text t, Align v) => t.Align = v)
            .With("wrap", (Text t, bool v) => t.Wrap = v)
            .With("caps", (Text t, bool v) => t.Capitals = v),
        ["Button"] = new TemplateElementKind<Button>()
            .With("sound", (Button b, string v) => b.Sound = v)
            .With("still", (Button b, bool v) => b.Still = v)
            .With("sink", (Button b, float v) => b.Sink = v),
        ["Row"] = Arrangement<Row>().With("reads", (Row row, bool on) => row.Reads = on),
        ["Column"] = Arrangement<Column>(),
        ["Grid"] = Arrangement<Grid>()
            .With("columns", (Grid g, int v) => g.Columns = v)
            .With("cell", (Grid g, Vector2 v) => g.Cell = v),
        ["Scroll"] = new TemplateElementKind<ScrollView>()
            .With("axis", (ScrollView s, ScrollAxis v) => { (s.Horizontal, s.Vertical) = (v != ScrollAxis.Vertical, v != ScrollAxis.Horizontal); }),
        ["Rig"] = new TemplateElementKind<Rig>()
            .With("rig", (Rig r, string v) => r.Figure = v)
            .With("skin", (Rig r, string v) => r.Skin = v)
            .With("animation", (Rig r, string v) => r.Animation = v)
            .With("color", (Rig r, Color v) => r.Color = v),
        ["Effect"] = new TemplateElementKind<Effect>()
            .With("effect", (Effect e, string v) => e.Series = v)
            .With("color", (Effect e, Color v) => e.Color = v),
    };

    /// <summary>
    /// Null for a tag that is not in the table. The builder does not check for that, so nested
    /// templates must be resolved before it runs.
    /// </summary>
    public static TemplateElementKind? Find(string tag) => All.GetValueOrDefault(tag);

    /// <summary>Whether an element may carry the attribute, as it is or for previews.</summary>
    public static bool Allows(string tag, string attribute)
    {
        // What follows the dot names a field of a component, which only TemplateFields can check
        // once the components exist.
        if (attribute.StartsWith("set.", StringComparison.Ordinal)) return true;
        int dash = attribute.IndexOf('-');
        // Cuts at the first dash and only after these two words: "sample-fill-x" becomes "fill-x",
        // while "fill-x" stays whole.
        var plain = dash > 0 && attribute[..dash] is "sample" or "empty" ? attribute[(dash + 1)..] : attribute;
        // The tag must be one that Find knows; for another the lookup throws as soon as Common
        // lacks the attribute.
        return Common.Has(plain) || All[tag].Has(plain);
    }

    /// <summary>The picture behind the children.</summary>
    static Image ImageOf(Node node)
    {
        // "color" and "sprite" may come in either order: the first adds the image, the second
        // finds it. Plain starts false and only "color" turns it on, so a sprite alone leaves it
        // off.
        if (node.Get<Image>() is { } image) return image;
        image = node.Add<Image>();
        image.Plain = false;
        return image;
    }

    /// <summary>
    /// Gives back the complaint for the builder to report, or null. An unknown name still gets the
    /// missing picture, so the gap can be seen.
    /// </summary>
    static string? SetSprite(Image image, string name)
    {
        image.Sprite = Sprites.Get(name);
        if (image.Sprite != null || name == "") return null;
        image.Sprite = Sprites.Missing;
        // Placeholder elements ask for the missing picture by its own name, and that is no new
        // problem.
        return name == image.Sprite.Name ? null : $"no picture {name}";
    }

    /// <summary>
    /// Makes a new kind at each call, so what Grid or Row adds afterwards stays with that tag. It
    /// is typed by T for the same reason: the further setters need the concrete class.
    /// </summary>
    static TemplateElementKind<T> Arrangement<T>() where T : Arrangement => new TemplateElementKind<T>()
        .With("gap", (T a, Vector2 v) => a.Gap = v)
        .With("align", (T a, Align v) => a.Align = v);
}
