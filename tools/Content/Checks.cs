using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Everything that can be wrong with the content: one pass for each rule.</summary>
public static class Checks
{
    /// <summary>They run in this order, each on the engine started without a picture: what they ask comes from <see cref="Assets"/>.</summary>
    static readonly Func<IEnumerable<Problem>>[] Passes =
    [
        PictureChecks.Draw,
        FigureChecks.Figures, FigureChecks.Series, FigureChecks.Templates,
        TemplateChecks.Names, TemplateChecks.Room,
        SoundChecks.Play, SoundChecks.Tables,
    ];

    public static List<Problem> Run(IFileSource content)
    {
        App.Start(new AppOptions { Content = content });
        try { return [.. Passes.SelectMany(pass => pass())]; }
        finally { App.Stop(); }
    }
}
