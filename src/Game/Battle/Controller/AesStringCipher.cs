using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>Seals a text so that only the game server reads it.</summary>
public static class AesStringCipher
{
    /// <param name="key">16, 24 or 32 bytes.</param>
    /// <returns>Base64; nothing for an empty text.</returns>
    public static string Encrypt(string? text, string key)
    {
        if (string.IsNullOrEmpty(text)) return "";
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }
}
