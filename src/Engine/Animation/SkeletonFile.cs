/*
 * Turns the text of an SVG picture into a box, skins, bones and a parents-first order. The
 * constructor makes one forward pass over the XML and collects the groups with their parents still
 * as names. Only then are names resolved to indices and sorted, so a bone may follow one that
 * stands later in the file. The helpers share the reader through a field and depend on where it
 * stands. A missing size, a bad group or a broken parent chain throws a ContentException.
 */
using System.Numerics;
using System.Xml;

namespace Brimwold.Engine;

/// <summary>Reads the bones and skins of a figure; what is drawn stays unread here.</summary>
sealed class SkeletonFile
{
    readonly string _file;
    readonly XmlReader _xml;
    /// <summary>
    /// Keeps the line because parents are checked only after the reader has moved on.
    /// </summary>
    readonly List<(string Name, string? Parent, Vector2 Joint, int Line)> _groups = [];

    public Rect Box { get; private set; }
    public HashSet<string> Skins { get; } = [];
    public Bone[] Bones { get; }
    public int[] ParentsFirst { get; }

    public static SkeletonFile Read(string svg, string file) => new(svg, file);

    SkeletonFile(string svg, string file)
    {
        _file = file;
        // By default the reader throws on a DOCTYPE; this skips it.
        using var xml = _xml = XmlReader.Create(new StringReader(svg), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        while (xml.Read())
        {
            if (xml.NodeType != XmlNodeType.Element) continue;
            if (xml.GetAttribute("data-skin") is { } skins) Skins.UnionWith(skins.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            if (xml.Depth == 0) ReadBox();
            if (xml.Depth == 1 && xml.LocalName != "defs") ReadGroup();
        }
        // Must be set before Sort, which walks Bones.
        Bones = [.. _groups.Select(group => new Bone(group.Name, Parent(group.Parent, group.Line), group.Joint))];
        ParentsFirst = Sort();
    }

    void ReadBox()
    {
        if (PictureMeasures.Numbers(_xml.GetAttribute("viewBox") ?? "", 4) is not [var x, var y, var width, var height] || width <= 0 || height <= 0)
            throw Wrong("a figure needs a viewBox with a size");
        // Turns y up: a viewBox of "-40 -120 80 120" gives y = 120 - 120 = 0, so the box stands on
        // the ground.
        Box = new Rect(x, -y - height, width, height);
    }

    void ReadGroup()
    {
        if (_xml.LocalName != "g" || _xml.GetAttribute("id") is not { Length: > 0 } name) throw Wrong("outside of <defs> a figure has only groups with an id: its bones");
        if (_groups.Exists(group => group.Name == name)) throw Wrong($"a second bone \"{name}\"");
        _groups.Add((name, _xml.GetAttribute("data-parent"), Joint(_xml.GetAttribute("transform")), ((IXmlLineInfo)_xml).LineNumber));
    }

    Vector2 Joint(string? transform)
    {
        if (transform == null) return default;
        var numbers = transform.StartsWith("translate(") && transform.EndsWith(')') ? transform[10..^1] : "";
        if (PictureMeasures.Numbers(numbers, 2) is [var x, var y]) return new(x, y);
        if (PictureMeasures.Numbers(numbers, 1) is [var right]) return new(right, 0);
        throw Wrong($"a bone stands by \"translate(x,y)\", not by \"{transform}\"");
    }

    int Parent(string? name, int line)
    {
        if (name == null) return -1;
        int index = _groups.FindIndex(group => group.Name == name);
        return index >= 0 ? index : throw new ContentException(new(_file, line, 0, $"there is no bone \"{name}\" to follow"));
    }

    int[] Sort()
    {
        var sorted = new List<int>();
        var open = new HashSet<int>();
        for (int i = 0; i < Bones.Length; i++) Add(i);
        return [.. sorted];

        // Depth first, parent before child: if bone 0 follows bone 1, the order is 1, 0. Finished
        // bones stay in open, so sorted is asked first; a bone that is open but not sorted closes
        // a circle.
        void Add(int bone)
        {
            if (sorted.Contains(bone)) return;
            if (!open.Add(bone)) throw new ContentException(new(_file, _groups[bone].Line, 0, $"the bone \"{Bones[bone].Name}\" follows itself"));
            if (Bones[bone].Parent >= 0) Add(Bones[bone].Parent);
            sorted.Add(bone);
        }
    }

    ContentException Wrong(string text) => new(new(_file, ((IXmlLineInfo)_xml).LineNumber, 0, text));
}
