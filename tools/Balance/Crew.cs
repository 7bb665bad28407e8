/*
 * Shares the runs of a chapter among copies of this program. Play starts the members with their
 * numbers as arguments, Join plays a member's part and writes each run as a line of JSON, and
 * Listen reads those lines until the member ends.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>Lets several processes play side by side: a battle has its process to itself.</summary>
static class Crew
{
    /// <summary>The word that makes this program one of them.</summary>
    public const string Member = "member";

    public static List<Run> Play(int chapter, int count, int gear, float care, bool still, int jobs)
    {
        // No more members than runs, or some would have nothing to play.
        jobs = Math.Min(jobs, count);
        // The order of the arguments has to match what Join reads. ToList starts all members
        // before the first is listened to.
        var members = Enumerable.Range(0, jobs).Select(first => Start([Member, .. new[] { chapter, first, count, jobs, gear }.Select(number => number.ToString()), care.ToString(CultureInfo.InvariantCulture), still.ToString()])).ToList();
        // One reader for each member, so that none is held up by a full pipe. The runs do not come
        // back in the order of their seeds.
        return [.. members.AsParallel().WithDegreeOfParallelism(jobs).SelectMany(Listen)];
    }

    static Process Start(string[] args) => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, args) { RedirectStandardOutput = true })!;

    static List<Run> Listen(Process member)
    {
        using (member)
        {
            List<Run> runs = [];
            while (member.StandardOutput.ReadLine() is { } line) runs.Add(JsonSerializer.Deserialize<Run>(line)!);
            member.WaitForExit();
            // One failed member makes the whole call throw; its runs are not passed on as if they
            // were complete.
            return member.ExitCode == 0 ? runs : throw new InvalidOperationException($"A battle ended with {member.ExitCode}.");
        }
    }

    /// <summary>Each member plays every so manieth run.</summary>
    public static void Join(string[] args)
    {
        // The word Member stands at 0, whole numbers at 1 to 5, care at 6 and still at 7.
        var numbers = args[1..6].Select(int.Parse).ToArray();
        var (chapter, first, count, jobs, hero, care) = (numbers[0], numbers[1], numbers[2], numbers[3], Hero.Of(numbers[4]), float.Parse(args[6], CultureInfo.InvariantCulture));
        Field.Open(seen: false);
        // Member 1 of 3 with ten runs plays seeds 1, 4 and 7, so no seed is played twice. Listen
        // takes every line of the output for a run, so nothing else may be written there.
        for (int seed = first; seed < count; seed += jobs) Console.WriteLine(JsonSerializer.Serialize(Watcher.Play(chapter, seed, hero, care, bool.Parse(args[7]))));
        App.Stop();
    }
}
