using Brimwold.Engine;

namespace Brimwold.Content;

static class SoundChecks
{
    /// <summary>Every sound can be played to its end.</summary>
    public static IEnumerable<Problem> Play() =>
        Assets.Files!.List("sounds").Where(path => path.EndsWith(".ogg", StringComparison.Ordinal)).AsParallel().AsOrdered().Select(Play).OfType<Problem>();

    /// <summary>Every row of the sound tables leads to a sound.</summary>
    public static IEnumerable<Problem> Tables() =>
        from path in Assets.Files!.List("tables")
        where path.StartsWith("tables/Sound.", StringComparison.Ordinal)
        from row in Csv.Parse(Assets.Files!.ReadText(path)!).Rows
        where Assets.Load<AudioClip>(row["Path"]) == null
        select new Problem(path, row.Line, 0, $"there is no sound {row["Path"]}");

    static Problem? Play(string path)
    {
        try { return AudioClip.Read(path[..^4])!.Check(); }
        catch (ContentException e) { return e.Problem; }
    }
}
