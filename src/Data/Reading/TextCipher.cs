using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>How the game hides its tables and files from a casual look: AES with a key that is the same in every copy.</summary>
public static class TextCipher
{
    const int KeyLength = 16;

    /// <summary>As Base64; the same text always gives the same result.</summary>
    public static string Encrypt(string text) =>
        Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text), BuildSettings.EncryptKey, BuildSettings.EncryptKey));

    /// <summary>Empty when the text is damaged.</summary>
    public static string Decrypt(string text)
    {
        try { return Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text), BuildSettings.EncryptKey, BuildSettings.EncryptKey)); }
        catch (Exception e) when (e is FormatException or CryptographicException) { return ""; }
    }

    public static byte[] Encrypt(byte[] bytes, string key, string start)
    {
        using var aes = Create(key);
        return aes.EncryptCbc(bytes, ToBytes(start));
    }

    /// <exception cref="CryptographicException">The bytes were not written with this key.</exception>
    public static byte[] Decrypt(byte[] bytes, string key, string start)
    {
        using var aes = Create(key);
        return aes.DecryptCbc(bytes, ToBytes(start));
    }

    /// <summary>The key that a password stands for.</summary>
    /// <exception cref="CryptographicException">The password is shorter than 10 letters.</exception>
    public static byte[] ToBytes(string password)
    {
        var text = Convert.ToBase64String(Encoding.UTF8.GetBytes(password));
        return text.Length >= KeyLength ? Encoding.UTF8.GetBytes(text[..KeyLength].ToUpperInvariant()) : throw new CryptographicException("The password is too short.");
    }

    static Aes Create(string key)
    {
        var aes = Aes.Create();
        aes.Key = ToBytes(key);
        return aes;
    }
}
