using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>All that the content has to show.</summary>
static class Exhibits
{
    /// <summary>Moments of an animation or effect side by side.</summary>
    const int Moments = 6;

    public static IEnumerable<Exhibit> All(IFileSource content) => Templates(content);

    static IEnumerable<Exhibit> Templates(IFileSource content) =>
        from file in content.List("ui")
        where file.EndsWith(".xml") && !Path.GetFileName(file).StartsWith("styles")
        let path = file[..^4]
        select new Exhibit(path, () => Preview.Open("UI/" + path[3..]).Content, 1.5f);
}
