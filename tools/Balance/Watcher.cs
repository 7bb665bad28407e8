/*
 * Plays one chapter step by step with a bot at the controls and fills a Run with what the battle
 * shows. The static Play enters the field, plays and leaves again, and collects logged errors all
 * the while. In the loop the app steps first, then the bot acts, then Watch compares the battle
 * with what was noted before; two events add who appeared and who hurt the hero. Victory, the last
 * half and the weapons' shares are worked out after the loop.
 */
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>Plays a run, and writes down what it sees.</summary>
sealed class Watcher
{
    /// <summary>Of the game's time; no run may last longer.</summary>
    const int MostMinutes = 30;
    const int Evolved = 2;

    /// <summary>
    /// Its Wave is also working state: Boss looks up the running wave by it, so Watch has to keep
    /// it current.
    /// </summary>
    readonly Run _run = new();
    readonly BattlePlayerState _hero;
    readonly FlushManager _waves;
    /// <summary>What all weapons had done when he got each, and when something better took its place.</summary>
    readonly Dictionary<int, (long From, long? Until)> _had = [];
    /// <summary>
    /// Filled by See as monsters appear and read by End, which looks for those of a wave's pools
    /// that are not in it.
    /// </summary>
    readonly HashSet<(int Wave, int Monster)> _came = [];
    /// <summary>
    /// The last moment at which the hero had more than half his health; LastHalf is counted from
    /// here.
    /// </summary>
    float _wholeUntil;

    Watcher(int chapter, int seed, Hero hero)
    {
        // Has to come first: the next line takes the hero's state and the wave manager from
        // BattleManager and counts on both being there.
        Field.Enter(chapter, seed, hero);
        (_hero, _waves) = (BattleManager.PlayerState!, BattleManager.WaveManager!);
    }

    public static Run Play(int chapter, int seed, Hero hero, float care, bool still)
    {
        // Listening starts before the field is entered and ends after it is left, so errors from
        // both are noted too.
        List<string> errors = [];
        // Keeps what follows the last "][Error] ", or the whole text when that mark is missing.
        Action<LogEntry> watch = entry => { if (entry.Kind >= LogKind.Error && !IsAboutServer(entry.Text)) errors.Add(entry.Text.Split("][Error] ")[^1]); };
        Log.Written += watch;
        var run = new Watcher(chapter, seed, hero).Play(new Bot(care), still);
        Field.Leave();
        Log.Written -= watch;
        run.Errors = errors;
        return run;
    }

    /// <summary>The end of a run is told to a server, and here is none.</summary>
    static bool IsAboutServer(string text) => text.Contains("Network") || text.Contains("Error:9999");

    /// <param name="still">He does not move while a boss lives.</param>
    Run Play(Bot bot, bool still)
    {
        (_run.Attack, _run.Health) = (_hero.Attributes.GetAp(), _hero.MaxHp);
        BattleManager.OnEntitySpawned += See;
        _hero.DamageTakenEvent += (_, amount) => Hurt(Name(_hero.HurtBy), amount / _hero.MaxHp);
        for (int step = 1; !BattleManager.GameOverStarted && !_hero.IsDead && _waves.RealTime < 60 * MostMinutes; step++)
        {
            // Both clocks are read before the step, to see afterwards which of them moved. When
            // the wave's clock stood still, the real time that passed goes to Watch as held;
            // otherwise held is 0.
            float clock = _waves.CurrentTime, time = _waves.RealTime;
            App.Step();
            // The step itself may end the battle and take the player's state away; the bot must
            // not act after that.
            if (BattleManager.PlayerState == null) break;
            bot.Step(stays: still && Boss() != null);
            Watch(_waves.CurrentTime == clock ? _waves.RealTime - time : 0, step % 60 == 0);
        }
        BattleManager.OnEntitySpawned -= See;
        var skills = BattleManager.SkillLearn!;
        // A run that is cut off after 30 minutes counts as not won, like a death.
        _run.Won = !_hero.IsDead && BattleManager.GameOverStarted;
        if (!_run.Won) _run.LostTo = Boss() ?? "";
        (_run.Seconds, _run.Gold, _run.Kills, _run.Learned) = ((int)_waves.RealTime, BattleManager.RewardState!.GetGold(), BattleManager.KillCount, skills.GetLearnHistory().Count);
        // Closes the list with the end of the run, so that LongestWait also counts the time after
        // the last new level.
        _run.Levels.Add(_waves.RealTime);
        _run.LastHalf = _run.Seconds - _wholeUntil;
        // The last digit of a weapon's id is its level: an id that ends in 5 is fully grown when
        // its highest level is 5.
        var grown = skills.GetLearnedWeaponIds().FindAll(id => !IsEvolved(id) && id % 10 == skills.GetWeaponMaxLevel(id));
        (_run.Grown, _run.Lacking) = (grown.Count, grown.Count(id => !skills.CanEvolveWeapon(id, skills.GetLearnedSupplyIds())));
        _run.Evolutions = _had.Keys.Count(IsEvolved);
        // Entries are added to _had and not removed, so the first key is the first weapon noted.
        // There must be one, which takes a full look by Watch, at step 60 at the earliest.
        _run.Gun = Name(Row(_had.Keys.First()));
        long all = AllHarm();
        // The levels of a weapon have ids of their own but share a name, so their spans add up. If
        // level 1 was held while the total went from 0 to 400, and level 2 from there to the end
        // at 1000, All is 400 + 600 = 1000.
        foreach (var weapon in _had.GroupBy(had => Name(Row(had.Key))))
            _run.Weapons[weapon.Key] = new(weapon.Sum(had => HarmOf(had.Key)), weapon.Sum(had => (had.Value.Until ?? all) - had.Value.From));
        return _run;
    }

    void See(int index, EntityStats stats) => _came.Add((stats.WaveId, stats.EntityId));

    void End(int wave)
    {
        // Wave 0, before the first one, passes through here as well; a wave without a row is left
        // out.
        if (CsvAssistant.GetWaveCsv().GetRowByKey(wave) is { } row)
            _run.Missed[wave] = [.. row.CircleMonsterPool.Concat(row.CircleMonsterPool2).Concat(row.ElitePoll).Where(monster => !_came.Contains((wave, monster))).Select(Name)];
    }

    /// <summary>
    /// The part is damage divided by full health, so 1 is a whole bar. Hits of 0.25 and 0.5 from
    /// the same monster make 0.75 in Lost and 0.5 in Blows.
    /// </summary>
    void Hurt(string by, float part)
    {
        _run.Lost[by] = _run.Lost.GetValueOrDefault(by) + part;
        if (Boss() is { } boss) _run.Fights[boss] = _run.Fights.GetValueOrDefault(boss) + part;
        _run.Blows[by] = Math.Max(_run.Blows.GetValueOrDefault(by), part);
    }

    void Watch(float held, bool fully)
    {
        // The wave is brought up to date before Boss is asked below, or the held time would go to
        // the boss of the wave before. The wave in which the run ends is not closed, so Missed has
        // no entry for it.
        if (_waves.CurrentWaveId is not 0 and var wave && wave != _run.Wave)
        {
            End(_run.Wave);
            _run.Wave = wave;
        }
        if (_hero.Hp * 2 > _hero.MaxHp) _wholeUntil = _waves.RealTime;
        while (_run.Levels.Count < _hero.Level) _run.Levels.Add(_waves.RealTime);
        // A boss's seconds are those in which the wave's clock was held.
        if (held > 0 && Boss() is { } boss) _run.Bosses[boss] = _run.Bosses.GetValueOrDefault(boss) + held;
        if (!fully) return;
        // With two minutes noted, the third is due at 180 seconds. Its Lost is the total less what
        // the earlier ones hold: 1.5 bars in all with 1 noted leaves 0.5.
        if (_waves.RealTime >= 60 * (_run.Minutes.Count + 1)) _run.Minutes.Add(new(_hero.Level, BattleManager.KillCount, GoManager.EnemyCount, 100 * _hero.Hp / _hero.MaxHp, _run.Lost.Values.Sum() - _run.Minutes.Sum(minute => minute.Lost)));
        var weapons = BattleManager.SkillLearn!.GetLearnedWeaponIds();
        // Overwrites values of keys that are there, which doesn't disturb the enumeration; a new
        // key would, so those are added in a loop of their own.
        foreach (var (id, (from, until)) in _had)
            if (until == null && !weapons.Contains(id)) _had[id] = (from, AllHarm());
        // TryAdd is false for a weapon already known, so its starting total stays as first noted.
        foreach (int id in weapons)
            if (_had.TryAdd(id, (AllHarm(), null)) && _run.FirstEvolution == 0 && IsEvolved(id)) _run.FirstEvolution = (int)_waves.RealTime;
    }

    /// <summary>Of the wave that runs.</summary>
    string? Boss() => CsvAssistant.GetWaveCsv().GetRowByKey(_run.Wave) is { BossPool: [[var boss, ..], ..] } ? Name(boss) : null;

    long AllHarm() => _had.Keys.Sum(HarmOf);

    /// <summary>With that of the gun in his other hand.</summary>
    static long HarmOf(int weapon) => BattleManager.DpsMeter.GetWeaponDamage(weapon) + BattleManager.DpsMeter.GetWeaponDamage(Row(weapon).Params.GetInt("SecondWeaponId"));

    static bool IsEvolved(int weapon) => Row(weapon).Quality == Evolved;
    static WeaponRow Row(int id) => CsvAssistant.GetWeaponCsv().GetRowByKey(id)!;

    /// <summary>Without its level.</summary>
    static string Name(WeaponRow row) => row.Desc.TrimEnd(' ', '1', '2', '3', '4', '5');
    static string Name(int monster) => CsvAssistant.GetEntityCsv().GetRowByKey(monster)?.Desc ?? "?";
}
