using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>Seals a text so that only the game server reads it.</summary>
public static class AesStringCipher
{
    public static bool Accepts(string key) => Encoding.UTF8.GetByteCount(key) is 16 or 24 or 32;

    /// <returns>Base64; nothing for an empty text, or with a key that is none: a report must not cost anybody his battle.</returns>
    public static string Encrypt(string? text, string key)
    {
        if (string.IsNullOrEmpty(text) || !Accepts(key)) return "";
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }
}
