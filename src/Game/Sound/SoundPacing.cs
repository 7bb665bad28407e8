namespace Brimwold;

/// <summary>Keeps what is played again and again from becoming louder, a machine or a nuisance.</summary>
sealed class SoundPacing
{
    /// <summary>Seconds until a number is heard again.</summary>
    const float Pause = .05f, CooPause = 1;
    const int PigeonCoo = 5112, PigeonCooLow = 5113;

    /// <summary>Arrows that hunt on and on find somebody new all the time.</summary>
    const int ArrowWhistle = 5105;
    const float WhistlePause = 4;

    /// <summary>Some spit ten times a second.</summary>
    const int Spit = 44;
    const float SpitPause = .25f;

    /// <summary>Who stands in a crowd does not cry out by the clock.</summary>
    const int HeroHurt = 5165;
    const float ShortHurtPause = .7f, LongHurtPause = 1.5f;

    /// <summary>Of hits, which a crowd takes in each frame: in even steps they would rattle like a machine.</summary>
    const float ShortHitPause = .07f, LongHitPause = .13f;

    /// <summary>Each shot, burst and hit is a little higher or lower than the last.</summary>
    const int ShotPriority = 90, HitPriority = 160;
    const float Lowest = .94f, Highest = 1.06f;

    /// <summary>What bosses do again and again, and what it does to the hero, varies as well: dash, stomp, flying head, mattress.</summary>
    static readonly HashSet<int> Varied = [40, 42, 43, 5123, HeroHurt];

    readonly Dictionary<int, (double Moment, float Pitch)> _played = [];
    float _turn;

    /// <summary>What still rises may follow at once.</summary>
    public bool IsTooSoon(SoundRow row, float pitch) => _played.TryGetValue(row.id, out var last) && last.Pitch == pitch
        && Time.UnscaledNowExact - last.Moment < PauseOf(row);

    /// <returns>How high it sounds.</returns>
    public float Begin(SoundRow row, float pitch)
    {
        _played[row.id] = (Time.UnscaledNowExact, pitch);
        if (row.Priority is not (ShotPriority or HitPriority) && !Varied.Contains(row.id)) return pitch;
        // Not by chance, which belongs to the battle: steps of the golden section never come back, and spread evenly.
        _turn = (_turn + .618034f) % 1;
        return pitch * float.Lerp(Lowest, Highest, _turn);
    }

    float PauseOf(SoundRow row) => row switch
    {
        { id: PigeonCoo or PigeonCooLow } => CooPause,
        { id: ArrowWhistle } => WhistlePause,
        { id: Spit } => SpitPause,
        { id: HeroHurt } => float.Lerp(ShortHurtPause, LongHurtPause, _turn),
        { Priority: HitPriority } => float.Lerp(ShortHitPause, LongHitPause, _turn),
        _ => Pause,
    };
}
