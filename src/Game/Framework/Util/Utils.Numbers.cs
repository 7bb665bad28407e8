using System.Globalization;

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

    /// <summary>Cut down to whole pieces of one value, and told in units of the other.</summary>
    public static double FormatNumberValue(long num, double valueA, double valueB) => (num - num % valueA) / valueB;

    public static bool TryParseFloat(string? str, out float value) => float.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
