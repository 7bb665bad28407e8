using System.Numerics;

namespace Brimwold;

public static class FeatureSwitches
{
    /// <summary>The debug build: everything is logged, and the developer's tools are there.</summary>
    public static bool IsDebug { get; internal set; }
#if DEBUG
        = true;
#endif

    /// <summary>The screen in design units.</summary>
    public static Vector2 designScreenSize => new(Screen.Width, Screen.Height);
}
