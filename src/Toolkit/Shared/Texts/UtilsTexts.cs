namespace Qev.Util;

/// <summary>Texts, bytes and prices that begin with <see cref="Utils"/>.</summary>
public static class UtilsTexts
{
    extension(Utils)
    {
        /// <summary>32 hexadecimal and 5 decimal digits.</summary>
        public static string GenerateUUID() => $"{Guid.NewGuid():N}{MathQev.Random(0, 100000):D5}";

        /// <summary>Two large hexadecimal digits a byte; empty for null.</summary>
        public static string ToHexString(byte[]? bytes) => Convert.ToHexString(bytes ?? []);

        public static string ByteArrayToString(byte[] bytes) => Utils.ToHexString(bytes);
        public static byte[] StringToByteArray(string hex) => Convert.FromHexString(hex);

        /// <summary>0 for what is no number.</summary>
        public static float ParseFloat(string? str) => Utils.TryParseFloat(str, out float value) ? value : 0;

        public static bool TryParseInt(string? str, out int value) => int.TryParse(str, out value);

        /// <summary>0 for what is no whole number.</summary>
        public static float ParseInt(string? str) => Utils.TryParseInt(str, out int value) ? value : 0;

        public static string FormatStringThread(string format, params object?[] args) => Utils.FormatString(format, args);

        public static string GetString(params object?[] args) => string.Concat(args);

        /// <summary>Not longer than so many letters, of which the last three are dots when something is cut off.</summary>
        public static string CutString(string str, int maxlength) => str.Length <= maxlength ? str : $"{str[..(maxlength - 3)]}...";

        public static bool isPurchaseNumber(char value) => char.IsAsciiDigit(value) || value == '.';

        /// <summary>Where the currency begins and ends in a price; -1 without one.</summary>
        public static (int First, int Last) GetPurchaseNumberSymbolIndex(string value)
        {
            int[] places = [.. Enumerable.Range(0, value.Length).Where(place => !Utils.isPurchaseNumber(value[place]))];
            return places.Length == 0 ? (-1, -1) : (places[0], places[^1]);
        }

        /// <summary>The currency of a price, and whether it stands before the number.</summary>
        public static (string Symbol, bool IsFirst) getPurchaseNumberSymbol(string value)
        {
            var (first, last) = Utils.GetPurchaseNumberSymbolIndex(value);
            return first < 0 ? ("", false) : (value[first..(last + 1)], first == 0);
        }
    }
}
