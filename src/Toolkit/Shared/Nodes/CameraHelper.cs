using System.Numerics;

namespace Pellack.Framework.Utility.Helper;

/// <summary>Fits the view to pictures of a given size, in pixels; 100 of them are one unit of the world.</summary>
public static class CameraHelper
{
    const float PixelsPerUnit = 100;

    static float ScreenRatio => Screen.Width / Screen.Height;

    /// <summary>Where a point of the battle is seen, in the space of a box of the interface.</summary>
    public static Vector2 WorldPositionToRectTransformPosition(Box parent, Vector3 worldPosition)
    {
        var place = parent.Node.ToLocal(Utils.World2ScreenPos(worldPosition));
        return new(place.X, place.Y);
    }

    /// <summary>Back to the middle of the world.</summary>
    public static Camera ResetCameraTransform(Camera camera)
    {
        camera.Node.ResetPlace();
        return camera;
    }

    /// <summary>As high as the picture, or as wide where the screen is narrower.</summary>
    public static void AutoCalculateVerticalCameraOrthographicSize(Camera camera, float designWidth, float designHeight)
    {
        if (designWidth / designHeight < ScreenRatio) CalculateCameraOrthographicSizeWithDesignHeight(camera, designHeight);
        else CalculateCameraOrthographicSizeWithDesignWidthAndDesignScale(camera, designWidth);
    }

    public static void CalculateCameraOrthographicSizeWithDesignWidthAndDesignScale(Camera camera, float designWidth) =>
        CalculateCameraOrthographicSizeWithDesignHeight(camera, designWidth / ScreenRatio);

    public static void CalculateCameraOrthographicSizeWithDesignHeight(Camera camera, float designHeight) =>
        camera.HalfHeight = designHeight / 2 / PixelsPerUnit;
}
