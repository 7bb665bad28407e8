namespace Brimwold.Arena;

/// <summary>Who comes from a moment of the shift on.</summary>
/// <param name="Start">In seconds.</param>
/// <param name="View">Half the height of what the camera shows.</param>
/// <param name="Most">As many may be in the street at the same time.</param>
/// <param name="Kinds">All equally likely.</param>
sealed record Wave(float Start, float View, int Most, params MonsterKind[] Kinds)
{
    static readonly MonsterKind[] Everybody = [MonsterKind.Nightcap, MonsterKind.Nightcap, MonsterKind.Bedhead, MonsterKind.Curler, MonsterKind.Hound];

    static readonly Wave[] All =
    [
        new(0, 17, 8, MonsterKind.Nightcap),
        new(15, 18, 20, MonsterKind.Nightcap, MonsterKind.Bedhead),
        new(40, 19, 45, MonsterKind.Nightcap, MonsterKind.Nightcap, MonsterKind.Bedhead, MonsterKind.Hound),
        new(70, 20, 80, MonsterKind.Nightcap, MonsterKind.Bedhead, MonsterKind.Curler),
        new(110, 20, 130, Everybody),
        new(160, 21, 200, Everybody),
        new(220, 22, 300, Everybody),
    ];

    public static Wave At(float clock)
    {
        var now = All[0];
        foreach (var wave in All)
            if (wave.Start <= clock) now = wave;
        return now;
    }
}
