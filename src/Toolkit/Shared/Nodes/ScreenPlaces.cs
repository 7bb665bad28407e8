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

    extension(WindowNavigator)
    {
        /// <summary>Height by width, of the design and of the screen.</summary>
        public static float DesignAspect => WindowNavigator.DesignSize.Y / WindowNavigator.DesignSize.X;
        public static float ScreenAspect => FeatureSwitches.designScreenSize.Y / FeatureSwitches.designScreenSize.X;

        // The screen in units of the design.
        public static int AdaptedWidth => (int)WindowNavigator.DesignSize.X;
        public static int AdaptedHeight => (int)FeatureSwitches.designScreenSize.Y;

        // The screen by the design.
        public static float WidthScale => WindowNavigator.AdaptedWidth / WindowNavigator.DesignSize.X;
        public static float HeightScale => WindowNavigator.AdaptedHeight / WindowNavigator.DesignSize.Y;

        /// <summary>Shrinks what is as wide as the design so that it fits on a long screen.</summary>
        public static float FitScale => Math.Min(1, WindowNavigator.WidthScale / WindowNavigator.HeightScale);
    }
}
