using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Brimwold.Engine;

/// <summary>Makes new pictures from that of a figure, each with all that it refers to.</summary>
sealed partial class FigureCutter
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    readonly XElement _root;
    readonly Dictionary<string, XElement> _ids = [];
    readonly string _skin;

    /// <param name="skin">Null shows what belongs to no skin, or to "Default".</param>
    public FigureCutter(string picture, string? skin)
    {
        _root = XElement.Parse(picture, LoadOptions.PreserveWhitespace);
        _skin = skin ?? "Default";
        foreach (var element in _root.Descendants())
            if (element.Attribute("id") is { } id) _ids[id.Value] = element;
    }

    /// <summary>What one bone carries, about its joint; null when that is nothing.</summary>
    /// <param name="area">What the picture shows, in figure units from the joint, y up.</param>
    public string? Part(string bone, Rect area) => Group(bone) is { } group ? Picture(group, area) : null;

    /// <summary>The figure in a pose; null when nothing is to be seen of it.</summary>
    /// <param name="alpha">Of the figure as a whole.</param>
    public string? Whole(Skeleton skeleton, Pose pose, float alpha, Rect area)
    {
        var places = new Matrix3x2[skeleton.Bones.Count];
        skeleton.Stand(pose, places);
        var whole = new XElement(Svg + "g", new XAttribute("opacity", alpha));
        for (int i = 0; i < places.Length; i++)
        {
            if (pose[i, Channel.A] <= 0 || Group(skeleton.Bones[i].Name) is not { } group) continue;
            var m = places[i];
            group.Add(new XAttribute("opacity", Math.Min(pose[i, Channel.A], 1)),
                new XAttribute("transform", Text($"matrix({m.M11} {-m.M12} {-m.M21} {m.M22} {m.M31} {-m.M32})")));
            whole.Add(group);
        }
        return whole.HasElements ? Picture(whole, area) : null;
    }

    XElement? Group(string bone)
    {
        var group = _root.Elements(Svg + "g").FirstOrDefault(group => group.Attribute("id")?.Value == bone);
        if (group == null || !Shows(group)) return null;
        var content = new XElement(Svg + "g", Children(group));
        return content.Descendants().Any(element => element.Name != Svg + "g") ? content : null;
    }

    string Picture(XElement content, Rect area)
    {
        var needed = new Dictionary<string, XElement>();
        Collect(content, needed);
        return new XElement(Svg + "svg", new XAttribute("viewBox", Text($"{area.X} {-area.Top} {area.Width} {area.Height}")),
            new XElement(Svg + "defs", needed.Values), content).ToString(SaveOptions.DisableFormatting);
    }

    static string Text(FormattableString text) => FormattableString.Invariant(text);

    bool Shows(XElement element) => element.Attribute("data-skin") is not { } skins || skins.Value.Split(' ').Contains(_skin);

    XElement Copy(XElement element) => new(element.Name, element.Attributes(), Children(element));

    IEnumerable<XElement> Children(XElement element) => element.Elements().Where(Shows).Select(Copy);

    /// <summary>Gathers what an element refers to and does not hold itself, with what that refers to in turn.</summary>
    void Collect(XElement element, Dictionary<string, XElement> needed)
    {
        var own = element.DescendantsAndSelf().Select(inner => inner.Attribute("id")?.Value).ToHashSet();
        foreach (var attribute in element.DescendantsAndSelf().Attributes())
            foreach (Match match in Reference().Matches(attribute.Value))
            {
                var id = match.Groups[match.Groups[1].Success ? 1 : 2].Value;
                if (own.Contains(id) || needed.ContainsKey(id) || !_ids.TryGetValue(id, out var target)) continue;
                needed[id] = target = Copy(target);
                Collect(target, needed);
            }
    }

    [GeneratedRegex(@"^#(.+)$|url\(#(.+?)\)")]
    private static partial Regex Reference();
}
