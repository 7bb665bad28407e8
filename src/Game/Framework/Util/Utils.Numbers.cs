using System.Globalization;
using System.Numerics;

namespace Qev.Util;

public static partial class Utils
{
    /// <summary>Short from 10 000 on, like 12.3K, 4.5M or 6B; always cut down, never up.</summary>
    public static string FormatNumber(long num) => num switch
    {
        < 10_000 => $"{num}",
        < 1_000_000 => $"{FormatNumberValue(num, 100, 1_000):0.#}K",
        < 10_000_000 => $"{num / 1_000}K",
        < 1_000_000_000 => $"{FormatNumberValue(num, 100_000, 1_000_000):0.#}M",
        < 10_000_000_000 => $"{num / 1_000_000}M",
        _ => $"{FormatNumberValue(num, 100_000_000, 1_000_000_000):0.#}B",
    };

    /// <summary>The same for all numbers that look the same when they are short.</summary>
    public static long GetFormatNumberKey(long num) => num switch
    {
        < 10_000 => num,
        < 10_000_000 => num - num % 100,
        < 10_000_000_000 => num - num % 100_000,
        _ => num - num % 100_000_000,
    };

    /// <summary>Cut down to whole pieces of one value, and told in units of the other.</summary>
    public static double FormatNumberValue(long num, double valueA, double valueB) => (num - num % valueA) / valueB;

    public static float GetFloat1(float f) => MathQev.GetFloat1(f);
    public static float GetFloat2(float f) => MathQev.GetFloat2(f);
    public static float GetFloat3(float f) => MathQev.GetFloat3(f);
    public static int Ceil(float value) => MathQev.CeilToInt(value);
    public static int Floor(float value) => MathQev.FloorToInt(value);

    public static bool TryParseFloat(string? str, out float value) => float.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    public static bool TryParseInt(string? str, out int value) => int.TryParse(str, out value);

    /// <summary>0 for what is no number.</summary>
    public static float ParseFloat(string? str) => TryParseFloat(str, out float value) ? value : 0;

    /// <summary>0 for what is no whole number.</summary>
    public static float ParseInt(string? str) => TryParseInt(str, out int value) ? value : 0;

    /// <summary>Whether a mask has this bit; 0 is the lowest.</summary>
    public static bool GetBigIntegerBoolByPos(BigInteger mask, int position) => !(mask >> position).IsEven;
}
