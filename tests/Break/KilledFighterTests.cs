/*
 * Kills one KilledFighter after another in the same folder and compares what each tells with the
 * last line of the one before. The first line of a process says whether it resumed or began anew,
 * and at which wave and number of skills. A resumed run may not fall behind what was told as
 * written.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Brimwold.Game.Tests;

/// <summary>Kills the game in the middle of battles.</summary>
public sealed class KilledFighterTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("brimwold-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_run_goes_on_with_the_wave_and_the_skills_that_were_reached()
    {
        var random = new Random(1);
        // Starting from an ended run lets the first process begin a new one.
        Line last = new(KilledFighter.Ended, 0, 0);
        for (int kills = 0, resumed = 0; kills < Effort.Times(2); kills++)
        {
            var lines = new ConcurrentQueue<Line>();
            using var game = SecondGame.Start(nameof(KilledFighter), _folder);
            game.OutputDataReceived += (_, told) =>
            {
                if (told.Data?.Split(' ') is [var word, var wave, var skills] && int.TryParse(wave, out int reached)) lines.Enqueue(new(word, reached, int.Parse(skills, CultureInfo.InvariantCulture)));
            };
            game.BeginOutputReadLine();
            // The first line tells how the process started; the second shows that it fights on. An
            // exit with fewer lines fails.
            Assert.True(SpinWait.SpinUntil(() => lines.Count > 1 || game.HasExited, 60_000) && lines.Count > 1, $"after {kills} kills the game does not fight: {last}");
            Thread.Sleep(random.Next(500, 2500));
            game.Kill();
            game.WaitForExit();
            var first = lines.First();
            // Counts resumptions in a row: began, resumed, resumed gives 0, 1, 2.
            resumed = first.Word == KilledFighter.Resumed ? resumed + 1 : 0;
            // A new run is allowed only if the last one had ended or had been resumed more often
            // than ResumeLimit.
            Assert.True(last.Word == KilledFighter.Ended || resumed > 0 || last.Resumed > GameDataBattle.ResumeLimit, $"after {kills} kills a run is lost: {last}");
            if (resumed > 0) Assert.True(first.Wave >= last.Wave && first.Skills >= last.Skills, $"after {kills} kills: {last}, then {first}");
            last = lines.Last() with { Resumed = resumed };
        }
    }

    sealed record Line(string Word, int Wave, int Skills)
    {
        public int Resumed { get; init; }
    }
}
