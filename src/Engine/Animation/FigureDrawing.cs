using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>
/// Draws a figure bone by bone, in one skin. Each bone is a picture of its own, made when it is first asked for, with all that it
/// refers to. May be used from several threads.
/// </summary>
sealed partial class FigureDrawing : IDisposable
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    readonly Skeleton _figure;
    readonly string _skin;
    readonly XElement _root;
    readonly Dictionary<string, XElement> _ids = [];
    readonly Lazy<SvgPicture?>[] _bones;

    /// <param name="skin">Null shows what belongs to no skin, or to "Default".</param>
    public FigureDrawing(Skeleton figure, string? skin)
    {
        _figure = figure;
        _skin = skin ?? "Default";
        _root = XElement.Parse(figure.ReadPicture(), LoadOptions.PreserveWhitespace);
        foreach (var element in _root.Descendants())
            if (element.Attribute("id") is { } id) _ids[id.Value] = element;
        _bones = [.. figure.Bones.Select(bone => new Lazy<SvgPicture?>(() => Open(bone)))];
    }

    /// <summary>What the bone carries, in figure units about its joint, y down.</summary>
    public void Draw(SKCanvas canvas, int bone)
    {
        if (_bones[bone].Value is not { } picture) return;
        var area = _figure.AreaOf(bone);
        canvas.Save();
        canvas.Translate(area.X, -area.Top);
        lock (picture) picture.Draw(canvas, (int)area.Width, (int)area.Height);
        canvas.Restore();
    }

    /// <summary>The figure in a pose, in its own units, y down.</summary>
    public void Draw(SKCanvas canvas, Pose pose)
    {
        var places = new Matrix3x2[_bones.Length];
        _figure.Stand(pose, places);
        for (int i = 0; i < places.Length; i++)
        {
            float alpha = Math.Min(pose[i, Channel.A], 1);
            if (alpha <= 0) continue;
            using var paint = new SKPaint { ColorF = new(0, 0, 0, alpha) };
            int state = alpha < 1 ? canvas.SaveLayer(paint) : canvas.Save();
            var m = places[i];
            canvas.Concat(new SKMatrix(m.M11, -m.M21, m.M31, -m.M12, m.M22, -m.M32, 0, 0, 1));
            Draw(canvas, i);
            canvas.RestoreToCount(state);
        }
    }

    public void Dispose()
    {
        foreach (var bone in _bones)
            if (bone.IsValueCreated) bone.Value?.Dispose();
    }

    /// <summary>Null when nothing is drawn there.</summary>
    SvgPicture? Open(Bone bone)
    {
        var group = _root.Elements(Svg + "g").FirstOrDefault(group => group.Attribute("id")?.Value == bone.Name);
        if (group == null || !Shows(group)) return null;
        var content = new XElement(Svg + "g", Children(group));
        if (!content.Descendants().Any(element => element.Name != Svg + "g")) return null;

        var needed = new Dictionary<string, XElement>();
        Collect(content, needed);
        var area = _figure.AreaOf(_figure.IndexOf(bone.Name));
        var picture = new XElement(Svg + "svg",
            new XAttribute("viewBox", FormattableString.Invariant($"{area.X} {-area.Top} {area.Width} {area.Height}")),
            new XElement(Svg + "defs", needed.Values), content);
        return new SvgPicture(_figure.Path + ".svg", new MemoryStream(Encoding.UTF8.GetBytes(picture.ToString(SaveOptions.DisableFormatting))));
    }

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
