namespace Brimwold.Arena;

/// <summary>What the scattergun does; it gets better with each level of the hero.</summary>
/// <param name="Harm">Of each pellet.</param>
/// <param name="Reload">In seconds.</param>
/// <param name="Hits">Monsters that one pellet goes through.</param>
readonly record struct GunLevel(int Pellets, float Harm, float Reload, int Hits)
{
    static readonly GunLevel[] All =
    [
        new(3, 48, 1.1f, 1), new(4, 48, 1.05f, 1), new(4, 60, 1, 1), new(5, 60, .95f, 1), new(5, 72, .9f, 2), new(5, 78, .85f, 2),
        new(6, 78, .8f, 2), new(6, 84, .75f, 2), new(6, 90, .7f, 2), new(7, 90, .65f, 2), new(7, 96, .6f, 3), new(8, 100, .55f, 3),
    ];

    public static GunLevel At(int level) => All[Math.Min(level, All.Length) - 1];
}
