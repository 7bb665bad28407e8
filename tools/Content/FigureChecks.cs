/*
 * Looks for broken references in figures, in the table of drawn series and in templates, and hands
 * them out as problems. Figures are read in parallel, one task for a file, and reported in the
 * order of the list. Series and templates are gone through one by one, while the caller asks for
 * more. Exceptions from reading become problems here, so one broken file or row does not hide the
 * mistakes of the next.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Figures, their movements and drawn series are whole, and templates show only what there is.</summary>
static partial class FigureChecks
{
    /// <summary>Bones, joints and keys make sense, and nothing refers to a shape that is not there.</summary>
    public static IEnumerable<Problem> Figures() =>
        ContentFiles.Of("rigs", ".svg").AsParallel().AsOrdered().SelectMany(path =>
        {
            // Belongs to one path alone, so the parallel tasks share no list.
            var found = new List<Problem>();
            try
            {
                // Mistakes that do not stop the reading go straight into the list; one that throws
                // is added below, and the references of that file are then not looked at.
                Skeleton.Read(path[..^4], found.Add);
                found.AddRange(References(path));
            }
            catch (ContentException e) { found.Add(e.Problem); }
            catch (XmlException e) { found.Add(new(path, e.LineNumber, e.LinePosition, e.Message)); }
            return found;
        });

    /// <summary>Every row of the series has its pictures and numbers.</summary>
    public static IEnumerable<Problem> Series()
    {
        foreach (var row in Csv.Parse(Assets.Files!.ReadText(EffectSeries.Table) ?? "", EffectSeries.Table).Rows)
        {
            // C# allows no yield inside a try that has a catch, so the problem is carried out of
            // it first.
            Problem? problem = null;
            try { EffectSeries.Read(row); }
            catch (ContentException e) { problem = e.Problem; }
            if (problem is { } found) yield return found;
        }
    }

    /// <summary>Templates name figures, skins, animations and series that exist.</summary>
    public static IEnumerable<Problem> Templates() =>
        from element in ContentFiles.TemplateElements()
        let text = Wrong(element)
        where text != null
        select element.Wrong(text);

    static IEnumerable<Problem> References(string path)
    {
        var picture = XDocument.Parse(Assets.Files!.ReadText(path)!, LoadOptions.SetLineInfo);
        var ids = picture.Descendants().Select(element => element.Attribute("id")?.Value).ToHashSet();
        // An href such as "#arm" is wrapped into "url(#arm)", so one pattern finds both ways to
        // refer. An href without a leading # matches nothing and is passed over.
        foreach (var attribute in picture.Descendants().Attributes())
            foreach (Match match in Reference().Matches(attribute.Name.LocalName == "href" ? $"url({attribute.Value})" : attribute.Value))
                if (!ids.Contains(match.Groups[1].Value)) yield return new(path, ((IXmlLineInfo)attribute).LineNumber, ((IXmlLineInfo)attribute).LinePosition, $"there is no #{match.Groups[1].Value} to refer to");
    }

    /// <summary>
    /// Tells the first mistake of an element, or null. An effect is looked up alone; skin and
    /// animation count only once the rig is found.
    /// </summary>
    static string? Wrong(TemplateElement element)
    {
        if (element["effect"] is { } effect) return Assets.Load<EffectSeries>("Game/Fx/" + effect) == null ? $"there is no effect \"{effect}\"" : null;
        if (element["rig"] is not { } name) return null;
        if (Skeleton.Get(name) is not { } figure) return $"there is no figure \"{name}\"";
        if (element["skin"] is { } skin && !figure.Skins.Contains(skin)) return $"{name} has no skin \"{skin}\"";
        return element["animation"] is { } animation && figure.Clips.Find(animation) == null ? $"{name} has no animation \"{animation}\"" : null;
    }

    [GeneratedRegex(@"url\(#(.+?)\)")]
    private static partial Regex Reference();
}
