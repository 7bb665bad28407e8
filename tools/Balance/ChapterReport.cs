/*
 * Turns the runs of each chapter into text, either one line of numbers per chapter or a full
 * report. The public Write calls play for one chapter after the other and prints its result before
 * the next is played. Both forms need at least one run, because averages over an empty list throw.
 */
using System.Globalization;

namespace Brimwold.Balance;

/// <summary>How runs of one chapter went.</summary>
static class ChapterReport
{
    /// <summary>
    /// Sorts behind every real time, so runs without an evolution gather at the end when the median
    /// is taken.
    /// </summary>
    const int Never = int.MaxValue;

    /// <summary>That one kind may take which is no boss.</summary>
    const double MostBars = .75;

    /// <param name="brief">A line for each, as chapters.txt has them.</param>
    public static void Write(List<int> chapters, bool brief, Func<int, List<Run>> play)
    {
        if (brief) Console.WriteLine("# chapter attack health gold kills chance minutes");
        foreach (int chapter in chapters)
            if (brief) Console.WriteLine(Line(chapter, play(chapter)));
            else Write(chapter, play(chapter));
    }

    static void Write(int chapter, List<Run> runs)
    {
        int count = runs.Count;
        double chance = runs.Count(static run => run.Won) / (double)count;
        var lost = runs.Where(run => !run.Won).OrderBy(run => run.Seconds).ToList();
        // The ± is the standard error of the share won: with 50 of 100 won it is 100 × √(.5 × .5 /
        // 100) = 5. Chapters count from 1 and the rows from 0.
        Console.WriteLine($"\nChapter {chapter}, attack {runs.Average(run => run.Attack):0}, health {runs.Average(run => run.Health):0}: {100 * chance:0} of 100 won (± {100 * Math.Sqrt(chance * (1 - chance) / count):0}; {100 * ChapterRow.All[chapter - 1].Chance:0} as chapters.txt has it), lost at {string.Join(", ", lost.Select(run => $"{Clock(run.Seconds)} in wave {run.Wave}"))}");
        for (int i = 0; i < runs.Max(run => run.Minutes.Count); i++)
        {
            // Only runs that lasted this long are averaged, so later lines rest on fewer and
            // stronger runs.
            var here = runs.Where(run => run.Minutes.Count > i).Select(run => run.Minutes[i]).ToList();
            Console.WriteLine($"  {i + 1,2} min, {here.Count,3} stand: level {here.Average(m => m.Level),4:0.0}  kills {here.Average(m => m.Kills),5:0}  enemies {here.Average(m => m.Enemies),4:0}  health {here.Average(m => m.Health),3:0} %  lost {100 * here.Average(m => m.Lost),3:0} %");
        }
        // Flattens the bosses of all runs and groups them by name, keeping the run beside each so
        // that its gun, blows and end can be looked up.
        foreach (var boss in runs.SelectMany(run => run.Bosses, (run, boss) => (boss.Key, boss.Value, run)).GroupBy(boss => boss.Key))
        {
            // A boss without an entry in Fights counts as having taken nothing. With an even count
            // the median is the upper of the two middle values.
            var taken = boss.Select(fight => fight.run.Fights.GetValueOrDefault(boss.Key)).Order().ToList();
            Console.WriteLine($"  {boss.Key} lives {boss.Average(fight => fight.Value):0} s, at most {boss.Max(fight => fight.Value):0} ({boss.MaxBy(fight => fight.Value).run.Gun}), takes {100 * taken[taken.Count / 2]:0} % in the median, at most {100 * boss.Max(fight => fight.run.Blows.GetValueOrDefault(boss.Key)):0} % at once, and beats {boss.Count(fight => fight.run.LostTo == boss.Key)} of {taken.Count}");
        }
        var bars = runs.SelectMany(run => run.Lost).GroupBy(by => by.Key, by => by.Value).OrderByDescending(Enumerable.Sum);
        // Divided by all runs, also those in which this kind did nothing: 16 bars in 20 runs are
        // .8 and too many. A kind that was a boss in any run is never marked.
        Console.WriteLine($"  health bars lost in a run: {string.Join(", ", bars.Select(by => $"{by.Sum() / count:0.0} to {by.Key}{(by.Sum() / count > MostBars && !runs.Exists(run => run.Bosses.ContainsKey(by.Key)) ? " (too many)" : "")}"))}");
        // Without a lost run there is nothing to average, and Average would throw.
        if (lost.Count > 0) Console.WriteLine($"  the last half of a bar lasts {lost.Average(run => run.LastHalf):0} s, at least {lost.Min(run => run.LastHalf):0.0}");
        Console.WriteLine($"  without a new level for {runs.Average(run => run.LongestWait()):0} s, at most {runs.Max(run => run.LongestWait()):0}; {runs.Average(run => run.MostAtOnce()):0.0} levels within ten seconds");
        Console.WriteLine($"  gold {runs.Average(run => run.Gold):0}, {runs.Average(run => run.Learned):0} skills, {runs.Average(run => run.Evolutions):0.0} evolutions (none in {100 * runs.Count(run => run.Evolutions == 0) / count} of 100)");
        // With ten runs this is the sixth time in order, so five runs without an evolution are
        // enough for "never".
        int first = runs.Select(run => run.FirstEvolution > 0 ? run.FirstEvolution : Never).Order().ElementAt(count / 2);
        Console.WriteLine($"  first one {(first == Never ? "never" : Clock(first))} in the median; {runs.Average(run => run.Grown):0.0} more weapons at their last level, {runs.Average(run => run.Lacking):0.0} of them without their supply");
        foreach (var weapon in runs.SelectMany(run => run.Weapons, (run, use) => (run.Won, Name: use.Key, use.Value.Harm, use.Value.All)).GroupBy(use => use.Name).OrderByDescending(Part))
            Console.WriteLine($"  {weapon.Key,-20} in {weapon.Count(),3} runs, {100 * weapon.Count(use => use.Won) / weapon.Count(),3} % of them won, {Part(weapon),3:0} % of all harm while he has it");
        // For each wave this counts in how many lists of missed names a monster stands, and keeps
        // it if that is more than half of them. Runs without an entry for the wave do not count.
        var missed = (
            from wave in runs.SelectMany(static run => run.Missed)
            group wave.Value by wave.Key into seen
            from monster in seen.SelectMany(static names => names).GroupBy(static name => name)
            where 2 * monster.Count() > seen.Count()
            select $"{monster.Key} in {seen.Key}").ToList();
        if (missed.Count > 0) Console.WriteLine($"  found no room on a full street, and mostly did not come: {string.Join(", ", missed)}");
        foreach (var error in runs.SelectMany(run => run.Errors).GroupBy(text => text)) Console.WriteLine($"  error, {error.Count()} times: {error.Key}");
    }

    /// <summary>
    /// Sums first and divides then, so long runs weigh more: 30 of 100 and 10 of 300 give 40 of
    /// 400, or 10 %. The 1 avoids a division by zero if no harm was done.
    /// </summary>
    static double Part(IEnumerable<(bool, string, long Harm, long All)> uses) => 100.0 * uses.Sum(use => use.Harm) / Math.Max(uses.Sum(use => use.All), 1);

    /// <summary>Gold, kills and minutes are those of a victory.</summary>
    static string Line(int chapter, List<Run> runs)
    {
        // If no run was won the first one stands in, so that the averages below have something to
        // work on.
        var won = runs.Where(run => run.Won).DefaultIfEmpty(runs[0]).ToList();
        // The invariant culture keeps the decimal point whatever the system's language. Attack,
        // health and chance come from all runs, not just those won.
        return string.Create(CultureInfo.InvariantCulture, $"{chapter} {runs.Average(run => run.Attack):0} {runs.Average(run => run.Health):0} {won.Average(run => run.Gold):0} {won.Average(run => run.Kills):0} {(double)runs.Count(run => run.Won) / runs.Count:.00} {won.Average(run => run.Seconds) / 60:0.0}");
    }

    /// <summary>
    /// Seconds get two digits: 605 becomes 10:05.
    /// </summary>
    static string Clock(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
}
