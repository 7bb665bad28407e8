namespace Brimwold.Balance;

/// <summary>How strong a player is who comes to a chapter for the first time and has paid nothing.</summary>
static class Heroes
{
    static readonly (float Attack, float Health)[] All =
    [
        (50, 400), (75, 700), (105, 1100), (143, 1517), (172, 1900), (186, 2070), (220, 2450), (260, 2900), (310, 3500), (360, 4100), (430, 4900), (520, 5900),
    ];

    public static (float Attack, float Health) Of(int chapter) => All[Math.Clamp(chapter, 1, All.Length) - 1];
}
