/*
 * Passes one password to PassWordHelper as both key and start value, so a caller has a single
 * secret to keep for both directions. Texts travel as Base64 and byte arrays stay raw; the RSA
 * keys are made separately.
 */
using System.Security.Cryptography;

namespace Brimwold;

/// <summary>The AES of <see cref="PassWordHelper"/> with one password for everything.</summary>
public static class NetEncrypt
{
    public static string Encrypt_UTF8(string text, string password) => PassWordHelper.AesStr(text, password, password);

    /// <summary>AES, whatever the name says.</summary>
    public static string DesDecrypt(string text, string password) => PassWordHelper.UnAesStr(text, password, password);

    public static byte[] Encrypt_Bytes(byte[] bytes, string password) => PassWordHelper.AesBytes(bytes, password, password);
    public static byte[] DesDecrypt(byte[] bytes, string password) => PassWordHelper.UnAesStr(bytes, password, password);

    /// <summary>A fresh pair of keys, as XML.</summary>
    public static void RSAGenerateKey(out string privateKey, out string publicKey)
    {
        // With true the XML also holds the private numbers, so privateKey contains the public part
        // too.
        using var rsa = RSA.Create();
        (privateKey, publicKey) = (rsa.ToXmlString(true), rsa.ToXmlString(false));
    }

    public static void EncryptTest()
    {
        // The public key's XML serves here merely as a long password.
        const string text = "test string";
        RSAGenerateKey(out _, out string password);
        GLog.Log("加密前：{0}", text);
        GLog.Log("解密后：{0}", DesDecrypt(Encrypt_UTF8(text, password), password));
    }
}
