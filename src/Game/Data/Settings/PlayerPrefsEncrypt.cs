using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Pellack.Framework.Utility.Crypto;

namespace Brimwold;

/// <summary>
/// Preferences that tell nothing to who looks at the stored file: a digest stands for the key, the value is encrypted. All types share
/// one form as text. What is absent, damaged or of another type gives the default.
/// </summary>
public static class PlayerPrefsEncrypt
{
    static readonly byte[] sKEY = Encoding.UTF8.GetBytes(BuildSettings.PrefsKey), sIV = Convert.FromBase64String(BuildSettings.PrefsStart);

    public static int GetInt(string key, int missing = 0) => Get(key, missing);
    public static long GetLong(string key, long missing = 0) => Get(key, missing);
    public static ulong GetULong(string key, ulong missing = 0) => Get(key, missing);
    public static string GetString(string key, string missing = "") => Get(key, missing);

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetULong(string key, ulong value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetString(string key, string value) => Prefs.SetText(GetHash(key), Encrypt(value));

    public static bool HasKey(string key) => Prefs.Has(GetHash(key));
    public static void DeleteKey(string key) => Prefs.Delete(GetHash(key));

    /// <summary>What stands for the key in the preferences.</summary>
    public static string GetHash(string key) => PellackCrypto.MD5Encode(key);

    public static string Encrypt(string value) => Encrypt(value, sKEY, sIV);

    /// <exception cref="FormatException">It is no encrypted text.</exception>
    /// <exception cref="CryptographicException">A part of it is missing.</exception>
    public static string Decrypt(string value) => Decrypt(value, sKEY, sIV);

    internal static string Encrypt(string value, byte[] key, byte[] start)
    {
        using var aes = Create(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(value), start, PaddingMode.Zeros));
    }

    internal static string Decrypt(string value, byte[] key, byte[] start)
    {
        using var aes = Create(key);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(value), start, PaddingMode.Zeros)).TrimEnd('\0');
    }

    internal static T Get<T>(string key, T missing, Func<string, string> decrypt) where T : IParsable<T>
    {
        string hash = GetHash(key);
        if (!Prefs.Has(hash)) return missing;
        try { return T.TryParse(decrypt(Prefs.GetText(hash)), CultureInfo.InvariantCulture, out var value) ? value : missing; }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            GLog.LogError("The stored setting {0} is damaged, its default counts: {1}", key, e.Message);
            return missing;
        }
    }

    static T Get<T>(string key, T missing) where T : IParsable<T> => Get(key, missing, Decrypt);

    static Aes Create(byte[] key)
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }
}
