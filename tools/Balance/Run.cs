using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>One run from its start to its end, and what was seen on the way.</summary>
sealed class Run
{
    /// <summary>Of the game's time; no run may last longer.</summary>
    const int MostMinutes = 30;
    const int Evolved = 2;

    public sealed record Minute(float Level, float Kills, float Enemies, float Health);

    /// <summary>Of one weapon.</summary>
    /// <param name="All">What all weapons did while he had it.</param>
    public readonly record struct Share(long Harm, long All);

    readonly BattlePlayerState _hero;
    readonly FlushManager _waves;
    /// <summary>What all weapons had done when he got each, and when something better took its place.</summary>
    readonly Dictionary<int, (long From, long? Until)> _had = [];
    readonly List<float> _levels = [0];
    float _wholeUntil;

    public Run(int chapter, int seed, Hero hero, float care)
    {
        Field.Enter(chapter, seed, hero);
        (_hero, _waves) = (BattleManager.PlayerState!, BattleManager.WaveManager!);
        (Attack, Health) = (_hero.Attributes.GetAp(), _hero.MaxHp);
        _hero.DamageTakenEvent += (_, amount) => Lost[Name(_hero.HurtBy)] = Lost.GetValueOrDefault(Name(_hero.HurtBy)) + amount / _hero.MaxHp;
        var bot = new Bot(care);
        for (int step = 1; !BattleManager.GameOverStarted && !_hero.IsDead && _waves.RealTime < 60 * MostMinutes; step++)
        {
            float clock = _waves.CurrentTime, time = _waves.RealTime;
            App.Step();
            if (BattleManager.PlayerState == null) break;
            bot.Step();
            Watch(_waves.CurrentTime == clock ? _waves.RealTime - time : 0, step % 60 == 0);
        }
        var skills = BattleManager.SkillLearn!;
        (Won, Seconds, Gold, Learned) = (!_hero.IsDead && BattleManager.GameOverStarted, (int)_waves.RealTime, BattleManager.RewardState!.GetGold(), skills.GetLearnHistory().Count);
        _levels.Add(_waves.RealTime);
        var grown = skills.GetLearnedWeaponIds().FindAll(id => !IsEvolved(id) && id % 10 == skills.GetWeaponMaxLevel(id));
        (Grown, Lacking) = (grown.Count, grown.Count(id => !skills.CanEvolveWeapon(id, skills.GetLearnedSupplyIds())));
        Evolutions = _had.Keys.Count(IsEvolved);
        Gun = Name(Row(_had.Keys.First()));
        long all = AllHarm();
        foreach (var weapon in _had.GroupBy(had => Name(Row(had.Key))))
            Weapons[weapon.Key] = new(weapon.Sum(had => BattleManager.DpsMeter.GetWeaponDamage(had.Key)), weapon.Sum(had => (had.Value.Until ?? all) - had.Value.From));
        Field.Leave();
    }

    /// <summary>As he came.</summary>
    public float Attack { get; }
    public float Health { get; }

    /// <summary>With which he came.</summary>
    public string Gun { get; }

    public bool Won { get; }
    public int Seconds { get; }
    public int Wave { get; private set; }
    public int Gold { get; }
    public int Learned { get; }

    /// <summary>When a weapon evolved first, 0 for never.</summary>
    public int FirstEvolution { get; private set; }
    public int Evolutions { get; }

    /// <summary>Weapons at their last level, and how many of them can't evolve for want of a supply.</summary>
    public int Grown { get; }
    public int Lacking { get; }
    public List<Minute> Minutes { get; } = [];
    public Dictionary<string, Share> Weapons { get; } = [];

    /// <summary>Seconds that each boss lived.</summary>
    public Dictionary<string, float> Bosses { get; } = [];

    /// <summary>Health bars that he lost, by who took them.</summary>
    public Dictionary<string, float> Lost { get; } = [];

    /// <summary>The longest time without a new level.</summary>
    public float LongestWait => _levels.Zip(_levels.Skip(1), static (a, b) => b - a).Max();

    /// <summary>The most levels in ten seconds.</summary>
    public int MostAtOnce => _levels.Max(from => _levels.Count(level => level >= from && level < from + 10));

    /// <summary>How long it took from half his health to none.</summary>
    public float LastHalf => Seconds - _wholeUntil;

    void Watch(float held, bool fully)
    {
        if (_waves.CurrentWaveId != 0) Wave = _waves.CurrentWaveId;
        if (_hero.Hp * 2 > _hero.MaxHp) _wholeUntil = _waves.RealTime;
        while (_levels.Count < _hero.Level) _levels.Add(_waves.RealTime);
        if (held > 0 && CsvAssistant.GetWaveCsv().GetRowByKey(Wave) is { BossPool: [[var boss, ..], ..] }) Bosses[Name(boss)] = Bosses.GetValueOrDefault(Name(boss)) + held;
        if (!fully) return;
        if (_waves.RealTime >= 60 * (Minutes.Count + 1)) Minutes.Add(new(_hero.Level, BattleManager.KillCount, GoManager.EnemyCount, 100 * _hero.Hp / _hero.MaxHp));
        var weapons = BattleManager.SkillLearn!.GetLearnedWeaponIds();
        foreach (var (id, (from, until)) in _had)
            if (until == null && !weapons.Contains(id)) _had[id] = (from, AllHarm());
        foreach (int id in weapons)
            if (_had.TryAdd(id, (AllHarm(), null)) && FirstEvolution == 0 && IsEvolved(id)) FirstEvolution = (int)_waves.RealTime;
    }

    long AllHarm() => _had.Keys.Sum(BattleManager.DpsMeter.GetWeaponDamage);

    static bool IsEvolved(int weapon) => Row(weapon).Quality == Evolved;
    static WeaponRow Row(int id) => CsvAssistant.GetWeaponCsv().GetRowByKey(id)!;

    /// <summary>Without its level.</summary>
    static string Name(WeaponRow row) => row.Desc.TrimEnd(' ', '1', '2', '3', '4', '5');
    static string Name(int monster) => CsvAssistant.GetEntityCsv().GetRowByKey(monster)?.Desc ?? "?";
}
