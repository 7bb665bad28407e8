using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The nine points of a rectangle, by the words of the templates.</summary>
public enum Align { Center, TopLeft, Top, TopRight, Left, Right, BottomLeft, Bottom, BottomRight }

public static class Aligns
{
    /// <summary>As a point from 0, 0 (bottom left) to 1, 1.</summary>
    public static Vector2 Point(this Align align) => align switch
    {
        Align.TopLeft => new(0, 1), Align.Top => new(.5f, 1), Align.TopRight => new(1, 1),
        Align.Left => new(0, .5f), Align.Right => new(1, .5f),
        Align.BottomLeft => new(0, 0), Align.Bottom => new(.5f, 0), Align.BottomRight => new(1, 0),
        _ => new(.5f, .5f),
    };

    /// <summary>"top-left", "bottom" …</summary>
    public static bool TryParse(string word, out Align align) => Enum.TryParse(word.Replace("-", ""), true, out align);
}
