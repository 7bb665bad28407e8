using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>All that the content has to show.</summary>
static class Exhibits
{
    /// <summary>Moments of an animation or effect side by side.</summary>
    const int Moments = 6;

    public static IEnumerable<Exhibit> All(IFileSource content) => Templates(content).Concat(Figures(content)).Concat(Effects(content));

    static IEnumerable<Exhibit> Templates(IFileSource content) =>
        from file in content.List("ui")
        where file.EndsWith(".xml") && !Path.GetFileName(file).StartsWith("styles")
        select new Exhibit(Path.ChangeExtension(file, null), canvas => TemplateView.Show(file, canvas), 1.5f);

    static IEnumerable<Exhibit> Figures(IFileSource content) =>
        from file in content.List("rigs")
        where file.EndsWith(".svg")
        let name = Path.GetFileNameWithoutExtension(file)
        select new Exhibit("rigs/" + name, canvas => ShowFigure(canvas, name), 0);

    static IEnumerable<Exhibit> Effects(IFileSource content) =>
        from line in content.ReadText("art/fx/series.csv")!.Split('\n').Skip(1)
        let cells = line.Split(',')
        where cells.Length > 3 && cells[1] == "fx"
        select new Exhibit("fx/" + cells[0], canvas => ShowEffect(canvas, cells[0]), 0);
}
