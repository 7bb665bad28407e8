using System.Globalization;
using System.Numerics;
using System.Xml;

namespace Brimwold.Engine;

/// <summary>What the root element of a picture file tells; nothing is drawn for it.</summary>
/// <param name="Points">Places in the picture by name, in design units from the pivot, y up.</param>
public sealed record PictureMeasures(Vector2 Size, Vector2 Pivot, Margins? Slice, IReadOnlyDictionary<string, Vector2> Points)
{
    /// <summary>Twice as many pixels fit into a texture everywhere.</summary>
    const float Largest = 4096;

    static readonly XmlReaderSettings Lenient = new() { DtdProcessing = DtdProcessing.Ignore };

    /// <summary>Those of <see cref="SvgPicture.Placeholder"/>.</summary>
    public static readonly PictureMeasures Placeholder = new(new(64), new(.5f), null, new Dictionary<string, Vector2>());

    /// <summary>Throws a <see cref="ContentException"/> when they make no sense.</summary>
    /// <param name="head">The file, at least up to the end of its root element.</param>
    public static PictureMeasures Read(string file, string head)
    {
        using var root = XmlReader.Create(new StringReader(head), Lenient);
        ContentException Bad(string text) => new(new(file, ((IXmlLineInfo)root).LineNumber, ((IXmlLineInfo)root).LinePosition, text));
        try
        {
            if (root.MoveToContent() != XmlNodeType.Element || root.LocalName != "svg") throw Bad("no SVG picture");
            Vector2 corner = default, size = default;
            Vector2? pivot = null;
            Margins? slice = null;
            var points = new Dictionary<string, Vector2>();
            while (root.MoveToNextAttribute())
            {
                float[] Values(int count) => Numbers(root.Value, count) ?? throw Bad($"{root.Name} takes {count} numbers");
                switch (root.Name)
                {
                    case "viewBox":
                        var box = Values(4);
                        (corner, size) = (new(box[0], box[1]), new(box[2], box[3]));
                        break;
                    case "data-pivot":
                        pivot = new(Values(2));
                        break;
                    case "data-slice":
                        var cut = Values(4);
                        slice = new(cut[0], cut[1], cut[2], cut[3]);
                        break;
                    case var name when name.StartsWith("data-", StringComparison.Ordinal):
                        points[name[5..]] = new(Values(2));
                        break;
                }
            }
            root.MoveToElement();
            if (!(Math.Min(size.X, size.Y) >= 1 && Math.Max(size.X, size.Y) <= Largest)) throw Bad($"a picture needs a viewBox with a size from 1 to {Largest}");
            // Between the borders something must be left to stretch.
            if (slice is { } s && (Math.Min(Math.Min(s.Left, s.Right), Math.Min(s.Top, s.Bottom)) < 0 || s.Wide >= size.X || s.High >= size.Y))
                throw Bad($"a slice of {s.Left} {s.Top} {s.Right} {s.Bottom} does not fit into {size.X} × {size.Y}");

            var from = pivot ?? corner + size / 2;
            return new(size, new((from.X - corner.X) / size.X, 1 - (from.Y - corner.Y) / size.Y), slice,
                points.ToDictionary(p => p.Key, p => (p.Value - from) * new Vector2(1, -1)));
        }
        catch (XmlException e) { throw new ContentException(new(file, e.LineNumber, e.LinePosition, e.Message)); }
    }

    /// <summary>Null unless there are just so many.</summary>
    internal static float[]? Numbers(string text, int count)
    {
        var words = text.Split([' ', ',', '\t', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        var values = new float[words.Length];
        for (int i = 0; i < words.Length; i++)
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out values[i])) return null;
        return words.Length == count ? values : null;
    }
}
