using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The last picture of what is about to go, fading over what comes: all has changed at once, and yet the player sees no cut.
/// </summary>
public static class Afterimage
{
    static Texture? _picture;
    static double _left;
    static float _time;
    static int _frame = -1;

    /// <summary>Call it before the change. Of several in one frame the first counts.</summary>
    public static void Leave(float seconds)
    {
        if (_frame == Time.Frame || Stage.Copy() is not { } picture) return;
        Clear();
        (_picture, _left, _time, _frame) = (picture, Time.UnscaledNowExact, seconds, Time.Frame);
    }

    /// <summary>Over all else, in units of the screen.</summary>
    internal static void Draw(Painter painter)
    {
        if (_picture == null) return;
        float alpha = 1 - (float)(Time.UnscaledNowExact - _left) / _time;
        if (alpha > 0) painter.Quad(new Region(_picture, 0, 0, 1, 1), new Rect(0, 0, Screen.Width, Screen.Height), new Place(Matrix3x2.Identity, alpha), new Paint());
        else Clear();
    }

    internal static void Clear()
    {
        _picture?.Dispose();
        (_picture, _frame) = (null, -1);
    }
}
