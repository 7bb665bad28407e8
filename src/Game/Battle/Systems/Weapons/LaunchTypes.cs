namespace Brimwold;

/// <summary>How many shots leave a clip at a time.</summary>
static class LaunchTypes
{
    /// <param name="type">0 all, 1 so many, 2 so many percent, but at least one.</param>
    /// <returns>None for a type that nobody has.</returns>
    public static int Take(int type, int param, int left) => type switch
    {
        0 => left,
        1 => Math.Min(param, left),
        2 => Math.Min(Math.Max(param * left / 100, 1), left),
        _ => 0,
    };
}
