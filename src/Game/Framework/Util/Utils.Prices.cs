namespace Qev.Util;

public static partial class Utils
{
    static readonly char[] purchaseNumbers = [.. "0123456789."];

    /// <summary>
    /// The price that a shop shows, such as "$4.99" or "9,99 €", so many times over. It ends in 99 like other prices, or goes up to the
    /// next whole number where the currency has no smaller unit. Empty for a text without a price.
    /// </summary>
    public static string GetMutiPrice(string value, float multiple)
    {
        string normalized = value.Replace(',', '.');
        if (!TryParseFloat(string.Concat(normalized.Where(purchaseNumbers.Contains)), out float single)) return "";
        float price = (int)(single * multiple * 100) / 100f;
        string symbol = normalized.Trim(purchaseNumbers);
        return purchaseNumbers.Contains(normalized[0]) ? PriceNumber(value, price, symbolFirst: false) + symbol : symbol + PriceNumber(value, price, symbolFirst: true);
    }

    /// <summary>The number in the manner of the original text.</summary>
    static string PriceNumber(string original, float price, bool symbolFirst)
    {
        int whole = (int)price, comma = original.LastIndexOf(',');
        bool isWhole = price == whole, hasPoint = original.Contains('.');
        if (comma < 0 && !hasPoint) return $"{(isWhole ? whole : whole + 1)}";

        string separator = hasPoint ? "." : ",";
        if (comma < 0 || !symbolFirst) return $"{whole}{separator}{(isWhole ? "00" : "99")}";

        int decimals = original.Length - 1 - comma;
        if (isWhole) return $"{whole}{separator}{new string('0', decimals)}";
        var (units, rest) = Math.DivRem((long)MathF.Round(price * MathF.Pow(10, decimals)), (long)MathF.Pow(10, decimals));
        return $"{units},{rest.ToString($"D{decimals}")}";
    }
}
