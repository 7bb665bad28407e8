using System.Buffers.Binary;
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
        var body = Encoding.UTF8.GetBytes(text);
        Count(key, body);
        return [.. rsa.Encrypt(key, RSAEncryptionPadding.OaepSHA1), .. body];
    }

    /// <param name="privateKey">Base64 of an RSA key (PKCS#1).</param>
    /// <exception cref="CryptographicException">The text was sealed for somebody else, or is none.</exception>
    public static string Open(byte[] sealedText, string privateKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportRSAPrivateKey(Convert.FromBase64String(privateKey), out _);
        int head = rsa.KeySize / 8;
        if (sealedText.Length < head) throw new CryptographicException("the text is too short to be sealed");
        var body = sealedText[head..];
        Count(rsa.Decrypt(sealedText[..head], RSAEncryptionPadding.OaepSHA1), body);
        return Encoding.UTF8.GetString(body);
    }

    /// <summary>Encrypts and decrypts: each block meets its encrypted number. The first one is 1.</summary>
    static void Count(byte[] key, byte[] body)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        Span<byte> number = stackalloc byte[Block], mask = stackalloc byte[Block];
        number.Clear();
        for (int start = 0; start < body.Length; start += Block)
        {
            BinaryPrimitives.WriteInt32BigEndian(number[^sizeof(int)..], start / Block + 1);
            aes.EncryptEcb(number, mask, PaddingMode.None);
            for (int i = start; i < Math.Min(start + Block, body.Length); i++) body[i] ^= mask[i - start];
        }
    }
}
