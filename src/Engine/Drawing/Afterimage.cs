using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The last picture of what is about to go, fading over what comes: all has changed at once, and yet the player sees no cut.
/// </summary>
public static class Afterimage
{
    /// <summary>Seconds in which nobody has seen what came in between.</summary>
    const double Blink = .07;

    static Texture? _picture;
    static double _left;
    static float _time;

    /// <summary>Call it before the change. Of several within a blink the first counts.</summary>
    public static void Leave(float seconds)
    {
        if (_picture != null && Time.UnscaledNowExact - _left < Blink || Stage.Copy() is not { } picture) return;
        Clear();
        (_picture, _left, _time) = (picture, Time.UnscaledNowExact, seconds);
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
        _picture = null;
    }
}
