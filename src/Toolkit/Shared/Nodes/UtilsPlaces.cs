using System.Numerics;

namespace Qev.Util;

/// <summary>Places on the screen and directions that begin with <see cref="Utils"/>.</summary>
public static class UtilsPlaces
{
    extension(Utils)
    {
        /// <summary>Where a point of the battle is seen, from the middle of the screen.</summary>
        public static Vector3 World2Screen(Vector3 worldpos) => Utils.World2ScreenPos(worldpos) - new Vector3(Screen.Width / 2, Screen.Height / 2, 0);

        /// <summary>Where a point of the battle is seen, from the lower left corner of the screen; there without a battle.</summary>
        public static Vector3 World2ScreenPos(Vector3 worldpos) => new(Camera.Current?.ToScreen(worldpos) ?? default, 0);

        /// <summary>Moved sideways as far as a box around the position needs to stay on the screen with a border.</summary>
        /// <param name="targetPos">From the middle of the screen.</param>
        public static Vector2 GetValidPositionWithInScreen(Vector2 targetPos, Vector2 targetSize, float border)
        {
            float most = WindowNavigator.GetDesignWidth() / 2f - targetSize.X / 2 - border;
            return MathF.Abs(targetPos.X) <= most ? targetPos : targetPos with { X = targetPos.X < 0 ? -most : most };
        }

        /// <summary>The heading of a direction with two decimals.</summary>
        public static float getAngle(float x, float y) => Utils.GetFloat2(MathQev.GetAngle(x, y));
        public static float getAngle(Vector2 dir) => Utils.getAngle(dir.X, dir.Y);
        public static float getAngle(Vector3 dir) => Utils.getAngle(dir.X, dir.Z);
        public static Vector3 GetDirection(float angle) => MathQev.GetDirection(angle);
    }
}
