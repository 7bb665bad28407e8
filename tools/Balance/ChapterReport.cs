using System.Diagnostics;
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>How runs of one chapter went.</summary>
static class ChapterReport
{
    /// <summary>Of the game's time; no run may last longer.</summary>
    const int MostMinutes = 30;
    const int Evolved = 2;

    sealed record Minute(float Level, float Kills, float Enemies, float Health);
    sealed record Run(bool Won, int Seconds, int BossSeconds, int Wave, List<Minute> Minutes, int Gold, int Learned, List<string> Evolved, int FirstEvolution, int Grown, int Lacking, Dictionary<string, long> Harm);

    public static void Write(int chapter, int count, (float Attack, float Health) hero, float care)
    {
        Field.Open(seen: false);
        List<string> errors = [];
        Action<LogEntry> watch = entry => { if (entry.Kind >= LogKind.Error && !IsAboutServer(entry.Text)) errors.Add(entry.Text.Split("][Error] ")[^1]); };
        Log.Written += watch;
        List<Run> runs = [];
        var clock = Stopwatch.StartNew();
        for (int i = 0; i < count; i++) runs.Add(Play(chapter, i, hero, care));
        double faster = runs.Sum(run => run.Seconds) / clock.Elapsed.TotalSeconds;
        Log.Written -= watch;
        App.Stop();

        var won = runs.Where(run => run.Won).ToList();
        var lost = runs.Where(run => !run.Won).OrderBy(run => run.Seconds).ToList();
        Console.WriteLine($"\nChapter {chapter}, attack {hero.Attack}, health {hero.Health}: {100 * won.Count / count} of 100 won, lost at {string.Join(", ", lost.Select(run => $"{Clock(run.Seconds)} in wave {run.Wave}"))} ({faster:0} × real time)");
        for (int i = 0; i < runs.Max(run => run.Minutes.Count); i++)
        {
            var here = runs.Where(run => run.Minutes.Count > i).Select(run => run.Minutes[i]).ToList();
            Console.WriteLine($"  {i + 1,2} min, {here.Count,3} stand: level {here.Average(m => m.Level),4:0.0}  kills {here.Average(m => m.Kills),5:0}  enemies {here.Average(m => m.Enemies),4:0}  health {here.Average(m => m.Health),3:0} %");
        }
        if (won.Count > 0) Console.WriteLine($"  bosses live {won.Average(run => run.BossSeconds):0} s in a run that is won");
        Console.WriteLine($"  gold {runs.Average(run => run.Gold):0}, {runs.Average(run => run.Learned):0} skills, {runs.Average(run => run.Evolved.Count):0.0} evolutions (none in {100 * runs.Count(run => run.Evolved.Count == 0) / count} of 100)");
        Console.WriteLine($"  first one {Clock(runs.Where(run => run.FirstEvolution > 0).Select(run => run.FirstEvolution).DefaultIfEmpty().Sum() / Math.Max(runs.Count(run => run.FirstEvolution > 0), 1))} on average; {runs.Average(run => run.Grown):0.0} more weapons at their last level, {runs.Average(run => run.Lacking):0.0} of them without their supply");
        double all = runs.Sum(run => run.Harm.Values.Sum());
        foreach (var weapon in runs.SelectMany(run => run.Harm, (run, pair) => (run.Won, Name: pair.Key, Harm: pair.Value)).GroupBy(use => use.Name).OrderByDescending(uses => uses.Average(use => use.Harm)))
            Console.WriteLine($"  {weapon.Key,-20} in {weapon.Count(),3} runs, {100 * weapon.Count(use => use.Won) / weapon.Count(),3} % of them won, {100 * weapon.Sum(use => use.Harm) / all,3:0} % of all harm");
        foreach (var error in errors.GroupBy(text => text)) Console.WriteLine($"  error, {error.Count()} times: {error.Key}");
    }

    /// <summary>The end of a run is told to a server, and here is none.</summary>
    static bool IsAboutServer(string text) => text.Contains("Network") || text.Contains("Error:9999");

    static Run Play(int chapter, int seed, (float Attack, float Health) hero, float care)
    {
        Field.Enter(chapter, seed, hero);
        var (bot, minutes, waves, state) = (new Bot(care), new List<Minute>(), BattleManager.WaveManager!, BattleManager.PlayerState!);
        HashSet<int> had = [];
        int wave = 0, firstEvolution = 0;
        for (int step = 1; !BattleManager.GameOverStarted && !state.IsDead && waves.RealTime < 60 * MostMinutes; step++)
        {
            App.Step();
            if (BattleManager.PlayerState == null) break;
            bot.Step();
            if (waves.CurrentWaveId != 0) wave = waves.CurrentWaveId;
            if (step % 60 == 0)
            {
                had.UnionWith(BattleManager.SkillLearn!.GetLearnedWeaponIds());
                if (firstEvolution == 0 && had.Any(id => Row(id).Quality == Evolved)) firstEvolution = (int)waves.RealTime;
            }
            if (waves.RealTime >= 60 * (minutes.Count + 1)) minutes.Add(new(state.Level, BattleManager.KillCount, GoManager.EnemyCount, 100 * state.Hp / state.MaxHp));
        }
        var skills = BattleManager.SkillLearn!;
        var grown = skills.GetLearnedWeaponIds().FindAll(id => Row(id).Quality < Evolved && id % 10 == skills.GetWeaponMaxLevel(id));
        var run = new Run(
            !state.IsDead && BattleManager.GameOverStarted, (int)waves.RealTime, (int)(waves.RealTime - waves.CurrentTime), wave, minutes, BattleManager.RewardState!.GetGold(), skills.GetLearnHistory().Count,
            [.. had.Where(id => Row(id).Quality == Evolved).Select(id => Row(id).Desc)], firstEvolution, grown.Count, grown.Count(id => !skills.CanEvolveWeapon(id, skills.GetLearnedSupplyIds())),
            had.GroupBy(id => Name(Row(id))).ToDictionary(group => group.Key, group => group.Sum(BattleManager.DpsMeter.GetWeaponDamage)));
        Field.Leave();
        return run;
    }

    static WeaponRow Row(int id) => CsvAssistant.GetWeaponCsv().GetRowByKey(id)!;

    /// <summary>Without its level.</summary>
    static string Name(WeaponRow row) => row.Desc.TrimEnd(' ', '1', '2', '3', '4', '5');

    static string Clock(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
}
