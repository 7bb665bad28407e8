using System.Numerics;

namespace Brimwold;

/// <summary>The stick and the camera of a battle.</summary>
public static class BattleView
{
    extension(JoyData joy)
    {
        /// <summary>Points where the other does; its name stays.</summary>
        public void Sync(JoyData data) => (joy.direction, joy.length, joy.angle, joy.screenPosition) = (data.direction, data.length, data.angle, data.screenPosition);

        /// <param name="rotangle">Degrees to the right.</param>
        public void Rotate(float rotangle)
        {
            joy.angle += rotangle;
            joy.direction = Vector2.Transform(joy.direction, Matrix3x2.CreateRotation(-rotangle * MathF.PI / 180));
        }
    }

    extension(InGameCameraCtrl camera)
    {
        /// <summary>Half the height that is really seen.</summary>
        public float OrthographicSize => camera.BoundaryHeight;

        /// <summary>The picture stays where it is.</summary>
        public void FinishFollow() => camera._follows = false;

        public void SetPosition(Vector3 pos) => camera.Node.Ground = new(pos.X, pos.Z);

        public void ResetCameraSize() => camera.SetSizeImmediately(Constant.BaseScreenView);

        /// <inheritdoc cref="InGameCameraCtrl.SetMask"/>
        public void SetMask(float radius, float smooth) => camera.SetMask(radius, smooth, 0);

        public void SetMaskRadius(float r) => camera.SetMask(r, camera._softness);
        public void SetMaskSmooth(float s) => camera._softness = s;
    }
}
