namespace Brimwold;

/// <summary>How many shots leave a clip at a time.</summary>
static class LaunchTypes
{
    /// <param name="type">0 all, 1 so many, 2 so many percent, but at least one.</param>
    public static int Take(int type, int param, int left)
    {
        switch (type)
        {
            case 0: return left;
            case 1: return Math.Min(param, left);
            case 2: return Math.Min(Math.Max(param * left / 100, 1), left);
            default:
                GLog.LogError("Can't find launch type - {0}, make sure you already register it.", type);
                return left;
        }
    }
}
