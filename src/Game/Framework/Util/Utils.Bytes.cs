using System.Text.RegularExpressions;

namespace Qev.Util;

public static partial class Utils
{
    /// <summary>32 hexadecimal and 5 decimal digits.</summary>
    public static string GenerateUUID() => $"{Guid.NewGuid():N}{MathQev.Random(0, 100000):D5}";

    /// <summary>Two large hexadecimal digits a byte; empty for null.</summary>
    public static string ToHexString(byte[]? bytes) => Convert.ToHexString(bytes ?? []);

    public static string ByteArrayToString(byte[] bytes) => ToHexString(bytes);
    public static byte[] StringToByteArray(string hex) => Convert.FromHexString(hex);

    /// <summary>Eight digits a byte, each 0 or 1, the highest bit first.</summary>
    public static string ByteArray2String(byte[] data) => string.Concat(data.Select(b => $"{b:b8}"));

    /// <summary>The bytes of the first such run of digits; what follows it does not count.</summary>
    public static byte[] String2ByteArray(string s) =>
        [.. Regex.Match(s, "([01]{8})+").Value.Chunk(8).Select(bits => Convert.ToByte(new string(bits), 2))];
}
