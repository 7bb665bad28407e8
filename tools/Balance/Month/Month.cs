/*
 * Simulates a month for many seeded players and prints how the middle one fares. Play gives one
 * list of evenings per seed; Report runs it for four kinds of habits and sets the outcome beside
 * the wanted figures, while Morning returns a single player's state as JSON. Middle takes the
 * median across players. The tables must be open before a Resident lives his first day, so Report
 * and Morning begin with OpenTables, and Play leaves that to its caller.
 */
using Brimwold.Engine;
using Google.Protobuf;
using Pellack.Framework.Utility.Readers;

namespace Brimwold.Balance;

/// <summary>Thirty days of several players, told by the middle one.</summary>
static class Month
{
    public const int Days = 30;

    /// <summary>From then on everything is open.</summary>
    const int Settled = 8;

    /// <summary>On its evening tours begin.</summary>
    static readonly DateTimeOffset TourDay = new(2026, 5, 4, 8, 0, 0, TimeSpan.Zero);

    /// <summary>The evenings of each player.</summary>
    public static List<List<Evening>> Play(Habits habits, int players) => [.. Enumerable.Range(1, players).AsParallel().AsOrdered().Select(seed =>
    {
        // Day 1 lies 29 days before TourDay, so day 30 falls on it. Each seed has a player of its
        // own, which lets them run in parallel, and AsOrdered keeps seed 1 at index 0.
        var player = new Resident(seed, TourDay.AddDays(1 - Days), habits);
        // Live carries his state from one day to the next, so the days must run in order and once;
        // ToList sees to that here.
        return Enumerable.Range(1, Days).Select(player.Live).ToList();
    })];

    public static double Middle(List<List<Evening>> players, int day, Func<Evening, double> number) => Middle(players.Select(days => number(days[day - 1])));

    /// <summary>What somebody owns when he wakes up on that day: the first line of a tour.</summary>
    public static string Morning(int day)
    {
        OpenTables();
        // The start moves with the day: for day 10 it is nine days before TourDay, and days 1 to 9
        // are lived.
        var player = new Resident(1, TourDay.AddDays(1 - day), new());
        for (int i = 1; i < day; i++) player.Live(i);
        player.MeetEverything();
        return $"player {JsonFormatter.Default.Format(player.Now)}";
    }

    public static void Report(int players)
    {
        OpenTables();
        // The four runs share the seeds 1 to players, so it is the habits that set them apart.
        var (usual, without, longer, payer) = (Play(new(), players), Play(new(Adverts: false), players), Play(new(Minutes: 100), players), Play(new(Pays: true), players));
        Console.WriteLine("day  chapters  attack  health  gold earned    left  diamonds earned  left  dreams  patterns  one of them waits for");
        for (int day = 1; day <= Days; day++)
        {
            double At(Func<Evening, double> number) => Middle(usual, day, number);
            Console.WriteLine($"{day,3}{At(e => e.Chapters),10}{At(e => e.Attack),8:0}{At(e => e.Health),8:0}{At(e => e.GoldEarned),13:0}{At(e => e.Gold),8:0}{At(e => e.DiamondsEarned),17:0}{At(e => e.Diamonds),6:0}{At(e => e.Dreams),8:0}{At(e => e.Patterns),10:0}  {usual[0][day - 1].WaitsFor}");
        }

        var settled = Enumerable.Range(Settled, Days - Settled + 1).ToList();
        // Two settled days are skipped, so this begins on day 10. It compares medians: 1150
        // against 1000 gives 15 %.
        var added = settled.Skip(2).Select(day => 100 * Middle(payer, day, e => e.Strength) / Middle(usual, day, e => e.Strength) - 100).ToList();
        Console.WriteLine($"""

            The seeds alone move each day by one:    wanted            now
            chapters passed on day 7, 14, 21, 30     7, 9, 11, 12 ± 1  {string.Join(", ", new[] { 7, 14, 21, 30 }.Select(day => Middle(usual, day, e => e.Chapters)))}
            longest wait for the next chapter        at most 6 + 1     {Middle(usual.Select(LongestWait))}
            the last chapter is passed on day        24 ± 1            {End(usual)}
              without adverts                        at most 30 + 1    {End(without)}
              with 100 minutes a day                 at least 16 - 1   {End(longer)}
              by a payer                             -                 {End(payer)}
            gold left, of what the day brought       less than 1       {settled.Max(day => Middle(usual, day, e => e.Gold / e.GoldEarned)):0.0}
            diamonds a day in the last week          150               {Enumerable.Range(Days - 6, 7).Average(day => usual.Average(days => days[day - 1].DiamondsEarned)):0}
            strength that 238 yuan add from 10 on    10 to 20 %        {added.Min():0} to {added.Max():0}, {added.Average():0} on average

            What he wears when chapter 6 and those after it are due, as Hero.cs writes it:
            """);
        foreach (int day in Hero.Evenings)
        {
            // Texts have no median, so a real player is shown: the middle one by strength, or the
            // upper of the two middle ones.
            var evening = usual.Select(days => days[day - 1]).OrderBy(e => e.Strength).ToList();
            Console.WriteLine($"day {day,2}  {evening[evening.Count / 2].Wears}");
        }
    }

    /// <summary>The day on which the last chapter is passed.</summary>
    static string End(List<List<Evening>> players)
    {
        // Who has not passed counts as day 31, so a median above 30, even 30.5, means after the
        // month.
        double day = Middle(players.Select(days => (double)(days.Find(HasPassedAll)?.Day ?? Days + 1)));
        return day > Days ? "after the month" : $"{day}";
    }

    static bool HasPassedAll(Evening evening) => evening.Chapters >= ChapterRow.All.Length;

    static double LongestWait(List<Evening> days)
    {
        // Keeps the first day of each chapter count, with 0 in front: counts of 1, 1, 2, 4 on days
        // 1 to 4 give 0, 1, 3, 4, hence waits of 1, 2 and 1.
        var steps = days.TakeWhile(day => !HasPassedAll(day)).Append(days.Find(HasPassedAll) ?? days[^1]).DistinctBy(day => day.Chapters).Select(day => day.Day).Prepend(0).ToList();
        return steps.Zip(steps.Skip(1), (from, to) => to - from).Max();
    }

    static double Middle(IEnumerable<double> numbers)
    {
        // On an odd count both indices meet (2 and 2 of five), on an even one they take the middle
        // pair (1 and 2 of four). An empty sequence throws.
        var sorted = numbers.Order().ToList();
        return (sorted[(sorted.Count - 1) / 2] + sorted[sorted.Count / 2]) / 2;
    }

    static void OpenTables() => CsvReader.Packaged = new TableTexts(FolderFiles.Find()!).Read;
}
