namespace Brimwold.Engine;

/// <summary>What decides how long a box is on one axis; a plain number is that many units.</summary>
public readonly record struct Length
{
    enum Kind : byte { Own, Fixed, Hug, Fill }

    Kind Is { get; init; }

    /// <summary>That of its picture, text or row; a box without any of them fills its parent.</summary>
    public static Length Own => default;

    /// <summary>As long as the children need, but at most so much.</summary>
    public static Length Hug(float most = float.PositiveInfinity) => new() { Is = Kind.Hug, Value = most };

    /// <summary>Stretched over the parent, with margins at the left or upper end and at the other.</summary>
    public static Length Fill(float before = 0, float behind = 0) => new() { Is = Kind.Fill, Value = before, Behind = behind };

    public static implicit operator Length(float units) => new() { Is = Kind.Fixed, Value = units };

    /// <summary>A number, whatever the box shows.</summary>
    public bool IsFixed => Is == Kind.Fixed;

    /// <summary>It follows what lies in it.</summary>
    public bool IsHug => Is == Kind.Hug;
    internal bool IsFill => Is == Kind.Fill;

    /// <summary>The units, the most of a hug, or the margin at the left or upper end.</summary>
    internal float Value { get; private init; }

    /// <summary>The margin at the right or lower end.</summary>
    internal float Behind { get; private init; }

    /// <summary>Both margins.</summary>
    internal float Sum => Value + Behind;
}
