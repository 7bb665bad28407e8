using System.Diagnostics;
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>How runs of one chapter went.</summary>
static class ChapterReport
{
    const int MostCulprits = 6, Never = int.MaxValue;

    public static void Write(int chapter, int count, Hero hero, float care)
    {
        Field.Open(seen: false);
        List<string> errors = [];
        Action<LogEntry> watch = entry => { if (entry.Kind >= LogKind.Error && !IsAboutServer(entry.Text)) errors.Add(entry.Text.Split("][Error] ")[^1]); };
        Log.Written += watch;
        List<Run> runs = [];
        var clock = Stopwatch.StartNew();
        for (int i = 0; i < count; i++) runs.Add(new(chapter, i, hero, care));
        double faster = runs.Sum(run => run.Seconds) / clock.Elapsed.TotalSeconds;
        Log.Written -= watch;
        App.Stop();

        var lost = runs.Where(run => !run.Won).OrderBy(run => run.Seconds).ToList();
        Console.WriteLine($"\nChapter {chapter}, attack {runs.Average(run => run.Attack):0}, health {runs.Average(run => run.Health):0}: {100 * (count - lost.Count) / count} of 100 won, lost at {string.Join(", ", lost.Select(run => $"{Clock(run.Seconds)} in wave {run.Wave}"))} ({faster:0} × real time)");
        for (int i = 0; i < runs.Max(run => run.Minutes.Count); i++)
        {
            var here = runs.Where(run => run.Minutes.Count > i).Select(run => run.Minutes[i]).ToList();
            Console.WriteLine($"  {i + 1,2} min, {here.Count,3} stand: level {here.Average(m => m.Level),4:0.0}  kills {here.Average(m => m.Kills),5:0}  enemies {here.Average(m => m.Enemies),4:0}  health {here.Average(m => m.Health),3:0} %");
        }
        foreach (var boss in runs.SelectMany(run => run.Bosses, (run, boss) => (boss.Key, boss.Value, run.Gun)).GroupBy(boss => boss.Key))
            Console.WriteLine($"  {boss.Key} lives {boss.Average(fight => fight.Value):0} s, at most {boss.Max(fight => fight.Value):0} ({boss.MaxBy(fight => fight.Value).Gun})");
        var taken = runs.SelectMany(run => run.Lost).GroupBy(by => by.Key, by => by.Value).OrderByDescending(Enumerable.Sum);
        Console.WriteLine($"  health bars lost in a run: {string.Join(", ", taken.Take(MostCulprits).Select(by => $"{by.Sum() / count:0.0} to {by.Key}"))}");
        if (lost.Count > 0) Console.WriteLine($"  the last half of a bar lasts {lost.Average(run => run.LastHalf):0} s, at least {lost.Min(run => run.LastHalf):0.0}");
        Console.WriteLine($"  without a new level for {runs.Average(run => run.LongestWait):0} s, at most {runs.Max(run => run.LongestWait):0}; {runs.Average(run => run.MostAtOnce):0.0} levels within ten seconds");
        Console.WriteLine($"  gold {runs.Average(run => run.Gold):0}, {runs.Average(run => run.Learned):0} skills, {runs.Average(run => run.Evolutions):0.0} evolutions (none in {100 * runs.Count(run => run.Evolutions == 0) / count} of 100)");
        int first = runs.Select(run => run.FirstEvolution > 0 ? run.FirstEvolution : Never).Order().ElementAt(count / 2);
        Console.WriteLine($"  first one {(first == Never ? "never" : Clock(first))} in the median; {runs.Average(run => run.Grown):0.0} more weapons at their last level, {runs.Average(run => run.Lacking):0.0} of them without their supply");
        foreach (var weapon in runs.SelectMany(run => run.Weapons, (run, use) => (run.Won, Name: use.Key, use.Value.Harm, use.Value.All)).GroupBy(use => use.Name).OrderByDescending(Part))
            Console.WriteLine($"  {weapon.Key,-20} in {weapon.Count(),3} runs, {100 * weapon.Count(use => use.Won) / weapon.Count(),3} % of them won, {Part(weapon),3:0} % of all harm while he has it");
        foreach (var error in errors.GroupBy(text => text)) Console.WriteLine($"  error, {error.Count()} times: {error.Key}");
    }

    static double Part(IEnumerable<(bool, string, long Harm, long All)> uses) => 100.0 * uses.Sum(use => use.Harm) / Math.Max(uses.Sum(use => use.All), 1);

    /// <summary>The end of a run is told to a server, and here is none.</summary>
    static bool IsAboutServer(string text) => text.Contains("Network") || text.Contains("Error:9999");

    static string Clock(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
}
