namespace Brimwold;

/// <summary>Keeps what is played again and again from becoming louder, a machine or a nuisance.</summary>
sealed class SoundPacing
{
    /// <summary>Seconds until a number is heard again.</summary>
    const float Pause = .05f, CooPause = 1;
    const int PigeonCoo = 5112, PigeonCooLow = 5113;

    /// <summary>Of shots and bursts: each is a little higher or lower than the last.</summary>
    const int ShotPriority = 90;
    const float Lowest = .94f, Highest = 1.06f;

    readonly Dictionary<int, (double Moment, float Pitch)> _played = [];
    float _turn;

    /// <summary>What still rises may follow at once.</summary>
    public bool IsTooSoon(int id, float pitch) => _played.TryGetValue(id, out var last) && last.Pitch == pitch
        && Time.UnscaledNowExact - last.Moment < (id is PigeonCoo or PigeonCooLow ? CooPause : Pause);

    /// <returns>How high it sounds.</returns>
    public float Begin(SoundRow row, float pitch)
    {
        _played[row.id] = (Time.UnscaledNowExact, pitch);
        if (row.Priority != ShotPriority) return pitch;
        // Not by chance, which belongs to the battle: steps of the golden section never come back, and spread evenly.
        _turn = (_turn + .618034f) % 1;
        return pitch * float.Lerp(Lowest, Highest, _turn);
    }
}
