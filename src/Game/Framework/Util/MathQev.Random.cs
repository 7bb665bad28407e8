/*
 * Draws whole numbers, fractions, signs, angles and colours from Rand; the sign rests on the coin
 * toss, and that on the whole-number draw.
 */
namespace Brimwold;

public static partial class MathQev
{
    /// <summary>Without the upper end.</summary>
    public static int Random(int min, int max) => Rand.Int(min, max);

    /// <summary>With both ends.</summary>
    public static float Random(float min, float max) => Rand.Float(min, max);

    /// <summary>1 or -1.</summary>
    public static int RandomSymbol() => RandomBool() ? 1 : -1;

    /// <summary>
    /// The upper end 2 is left out, so the draw is 0 or 1.
    /// </summary>
    public static bool RandomBool() => Random(0, 2) == 0;
    public static float RandomAngle() => Random(0f, 360f);
    public static Color RandomColor() => new(Rand.Unit(), Rand.Unit(), Rand.Unit());
}
