using System.Globalization;
using System.Numerics;

namespace Brimwold;

/// <summary>Where a <see cref="Joy"/> points. One object for all of its events.</summary>
public sealed class JoyData
{
    /// <summary>Of the stick.</summary>
    public string name { get; internal set; } = "";

    /// <summary>On the screen, of length 1; zero while it points nowhere.</summary>
    public Vector2 direction { get; internal set; }

    /// <summary>0 to 1 for as far as it goes.</summary>
    public float length { get; internal set; }

    /// <summary>Degrees to the right from straight up.</summary>
    public float angle { get; internal set; }

    /// <summary>Of the finger.</summary>
    public Vector2 screenPosition { get; internal set; }

    public Vector3 GetDirection3() => new(direction.X, 0, direction.Y);

    public override string ToString() => string.Format(CultureInfo.InvariantCulture, "name:{0},dir:{1},{2},length:{3}, angle:{4},screenPos:{5}", name, direction.X, direction.Y, length, angle, screenPosition);
}
