using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>
/// A text that only the owner of a key can read: a new AES key, encrypted with RSA for him, then the text in counter mode. Both the game and
/// the account service write and read it.
/// </summary>
public static class SealedText
{
    const int KeyLength = 16, Block = 16;

    /// <param name="publicKey">Base64 of the usual form of public keys (SPKI).</param>
    public static byte[] Seal(string text, string publicKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
        var key = RandomNumberGenerator.GetBytes(KeyLength);
        return [.. rsa.Encrypt(key, RSAEncryptionPadding.OaepSHA1), .. Count(key, Encoding.UTF8.GetBytes(text))];
    }

    /// <param name="privateKey">Base64 of an RSA key (PKCS#1).</param>
    /// <exception cref="CryptographicException">The text was sealed for somebody else, or is none.</exception>
    public static string Open(byte[] sealedText, string privateKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportRSAPrivateKey(Convert.FromBase64String(privateKey), out _);
        int head = rsa.KeySize / 8;
        if (sealedText.Length < head) throw new CryptographicException("the text is too short to be sealed");
        return Encoding.UTF8.GetString(Count(rsa.Decrypt(sealedText[..head], RSAEncryptionPadding.OaepSHA1), sealedText[head..]));
    }

    /// <summary>Encrypts and decrypts; the first block has the number 1.</summary>
    static byte[] Count(byte[] key, byte[] body)
    {
        var counter = new byte[Block];
        counter[^1] = 1;
        using var mode = new Aes128CounterMode(counter);
        using var transform = mode.CreateEncryptor(key, null);
        return transform.TransformFinalBlock(body, 0, body.Length);
    }
}
