using System.Numerics;

namespace Brimwold;

/// <summary>Where a <see cref="Joy"/> points. One object for all of its events.</summary>
public sealed class JoyData
{
    /// <summary>On the screen, of length 1; zero while it points nowhere.</summary>
    public Vector2 Direction { get; internal set; }

    /// <summary>0 to 1 for as far as it goes.</summary>
    public float Length { get; internal set; }

    /// <summary>Degrees to the right from straight up.</summary>
    public float Angle => 90 - Direction.Angle();

    public Vector3 GetDirection3() => new(Direction.X, 0, Direction.Y);
}
