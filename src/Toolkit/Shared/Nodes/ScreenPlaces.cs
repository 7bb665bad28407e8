using System.Numerics;

namespace Brimwold;

/// <summary>How large the screen is, and where on it a point lies.</summary>
public static class ScreenPlaces
{
    extension(GameUtils.UI)
    {
        public static Vector2 GetWindowSize() => FeatureSwitches.designScreenSize;

        /// <summary>From a point of the screen to the way from its middle.</summary>
        public static Vector2 ScreenPosToUIPos(Vector2 pos) => pos - GameUtils.UI.GetUISize() / 2;

        /// <summary>Taller than 16 to 9.</summary>
        public static bool IsScreenLong => Screen.Height * 9L > Screen.Width * 16L;
    }
}
