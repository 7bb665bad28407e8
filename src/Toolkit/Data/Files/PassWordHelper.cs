/*
 * Turns texts and bytes into digests, keyed digests and ciphertext, and back where that is
 * possible. Digests share HashAlgorithmBase, while each cipher has a pair of methods that must be
 * given the same key, start value and form of text. The ciphers differ in how they fail: 128-bit
 * AES and RSA throw, 256-bit AES gives null, and DES and TripleDES return a fixed message in place
 * of the result.
 */
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>Digests of texts and ciphers over them, as files and services ask for them. Some are weak: they protect no secret.</summary>
[SuppressMessage("Security", "CA5350", Justification = "Files and services ask for them")]
[SuppressMessage("Security", "CA5351", Justification = "Files and services ask for them")]
public static class PassWordHelper
{
    // Large hexadecimal digits; null for an empty text.
    public static string? Md532(string? source) => HashAlgorithmBase(MD5.HashData, source, Encoding.UTF8);
    /// <summary>
    /// With "a" and "s" it digests "a『s』"; the brackets are part of the input, so changing them
    /// changes every salted digest. If either text is empty the source goes on alone, and an empty
    /// source still gives null.
    /// </summary>
    public static string? Md532Salt(string? source, string? salt) => Md532(string.IsNullOrEmpty(source) || string.IsNullOrEmpty(salt) ? source : $"{source}『{salt}』");
    public static string? Sha1(string? source) => HashAlgorithmBase(SHA1.HashData, source, Encoding.UTF8);
    public static string? Sha256(string? source) => HashAlgorithmBase(SHA256.HashData, source, Encoding.UTF8);
    public static string? Sha512(string? source) => HashAlgorithmBase(SHA512.HashData, source, Encoding.UTF8);
    public static string? HmacMd5(string? source, string keyVal) => Hmac(HMACMD5.HashData, source, keyVal);
    public static string? HmacSha1(string? source, string keyVal) => Hmac(HMACSHA1.HashData, source, keyVal);
    public static string? HmacSha256(string? source, string keyVal) => Hmac(HMACSHA256.HashData, source, keyVal);
    public static string? HmacSha384(string? source, string keyVal) => Hmac(HMACSHA384.HashData, source, keyVal);
    public static string? HmacSha512(string? source, string keyVal) => Hmac(HMACSHA512.HashData, source, keyVal);

    /// <summary>
    /// Two digits stand for each byte, so the 16 bytes of MD5 become 32 digits. The test for an
    /// empty text comes before the algorithm runs.
    /// </summary>
    public static string? HashAlgorithmBase(Func<byte[], byte[]> algorithm, string? source, Encoding encoding) =>
        string.IsNullOrEmpty(source) ? null : Convert.ToHexString(algorithm(encoding.GetBytes(source)));

    // AES with 128 bits. A text becomes Base64; what fails throws.
    public static string AesStr(string source, string keyVal, string ivVal) => Convert.ToBase64String(AesBytes(Encoding.UTF8.GetBytes(source), keyVal, ivVal));
    /// <summary>
    /// Undoes AesStr in reverse order: Base64 first, then the cipher, then UTF-8.
    /// </summary>
    public static string UnAesStr(string source, string keyVal, string ivVal) => Encoding.UTF8.GetString(UnAesStr(Convert.FromBase64String(source), keyVal, ivVal));
    public static byte[] AesBytes(byte[] byteArray, string keyVal, string ivVal) => TextCipher.Encrypt(byteArray, keyVal, ivVal);
    public static byte[] UnAesStr(byte[] byteArray, string keyVal, string ivVal) => TextCipher.Decrypt(byteArray, keyVal, ivVal);

    // AES with 256 bits; null when it fails.
    public static byte[]? AesByte(byte[] data, string keyVal, string ivVal) => Aes256(keyVal, aes => aes.EncryptCbc(data, Pad(ivVal, 16)));
    /// <summary>
    /// Key and start value must be padded just as in AesByte, or the data does not come back.
    /// </summary>
    public static byte[]? UnAesByte(byte[] data, string keyVal, string ivVal) => Aes256(keyVal, aes => aes.DecryptCbc(data, Pad(ivVal, 16)));

    /// <summary>Pairs of digits with hyphens between them. Key and start need 8 letters.</summary>
    public static string Des(string source, string keyVal, string ivVal) =>
        Try("转换出错！", () => BitConverter.ToString(CreateDes(keyVal).EncryptCbc(Encoding.UTF8.GetBytes(source), Encoding.ASCII.GetBytes(ivVal[..8]))));

    /// <summary>
    /// The hyphens that Des puts between the pairs are removed before the digits are read. Cutting
    /// the start value happens inside Try, so one shorter than 8 letters also ends in the message.
    /// </summary>
    public static string UnDes(string source, string keyVal, string ivVal) =>
        Try("解密出错！", () => Encoding.UTF8.GetString(CreateDes(keyVal).DecryptCbc(Str2Bytes(source.Replace("-", "")), Encoding.ASCII.GetBytes(ivVal[..8]))));

    /// <summary>
    /// ECB takes no start value, hence the key alone. The digits have no hyphens here.
    /// </summary>
    public static string Des3(string source, string keyVal) =>
        Try("TripleDES加密出现错误", () => Convert.ToHexString(CreateDes3(keyVal).EncryptEcb(Encoding.UTF8.GetBytes(source), PaddingMode.PKCS7)));

    public static string UnDes3(string source, string keyVal) =>
        Try("TripleDES解密出现错误", () => Encoding.UTF8.GetString(CreateDes3(keyVal).DecryptEcb(Str2Bytes(source), PaddingMode.PKCS7)));

    /// <param name="publicKey">As XML, see <see cref="NetEncrypt.RSAGenerateKey"/>.</param>
    public static string Rsa(string source, string publicKey) =>
        Convert.ToBase64String(CreateRsa(publicKey).Encrypt(Encoding.UTF8.GetBytes(source), RSAEncryptionPadding.OaepSHA1));

    /// <summary>
    /// Needs the XML with the private part, and the same padding as Rsa.
    /// </summary>
    public static string UnRsa(string source, string privateKey) =>
        Encoding.UTF8.GetString(CreateRsa(privateKey).Decrypt(Convert.FromBase64String(source), RSAEncryptionPadding.OaepSHA1));

    /// <summary>
    /// The format is applied to each byte alone: "{0:x2}" turns 10 and 255 into "0aff".
    /// </summary>
    public static string Bytes2Str(byte[] bytes, string format) => string.Concat(bytes.Select(b => string.Format(format, b)));

    /// <summary>Two hexadecimal digits a byte; blanks do not count.</summary>
    public static byte[] Str2Bytes(string source) => Convert.FromHexString(source.Replace(" ", ""));

    public static string Base64(string source) => Convert.ToBase64String(Encoding.UTF8.GetBytes(source));
    public static string UnBase64(string source) => Encoding.UTF8.GetString(Convert.FromBase64String(source));

    /// <summary>The key of the 128-bit cipher that a password stands for.</summary>
    public static byte[] FormatByte(string strVal) => TextCipher.ToBytes(strVal);

    /// <summary>
    /// Binds the key so that the two-argument algorithm fits HashAlgorithmBase, which then supplies
    /// the digits and the null for an empty source.
    /// </summary>
    static string? Hmac(Func<byte[], byte[], byte[]> algorithm, string? source, string keyVal) =>
        HashAlgorithmBase(bytes => algorithm(Encoding.UTF8.GetBytes(keyVal), bytes), source, Encoding.UTF8);

    /// <summary>
    /// Setting the key and running the cipher both happen inside Try, so a failure in either gives
    /// null.
    /// </summary>
    static byte[]? Aes256(string keyVal, Func<Aes, byte[]> use) => Try(null, () =>
    {
        using var aes = Aes.Create();
        aes.Key = Pad(keyVal, 32);
        return use(aes);
    });

    /// <summary>
    /// Fills up with blanks, then cuts by bytes: "abc" for 16 becomes 3 letters and 13 blanks. The
    /// result has exactly the asked length, since a letter never takes less than one byte; what
    /// lies beyond is ignored.
    /// </summary>
    static byte[] Pad(string text, int length) => Encoding.UTF8.GetBytes(text.PadRight(length))[..length];

    /// <summary>
    /// Throws for a key under 8 letters or one that DES refuses as weak, so call it inside Try.
    /// </summary>
    static DES CreateDes(string keyVal)
    {
        var des = DES.Create();
        des.Key = Encoding.ASCII.GetBytes(keyVal[..8]);
        return des;
    }

    /// <summary>With two keys: the first one serves again as the third.</summary>
    static TripleDES CreateDes3(string keyVal)
    {
        // Sixteen bytes become 24: bytes 0 to 7 stand again at 16 to 23.
        var key = TextCipher.ToBytes(keyVal);
        var des = TripleDES.Create();
        des.Key = [.. key, .. key[..8]];
        return des;
    }

    static RSA CreateRsa(string key)
    {
        var rsa = RSA.Create();
        rsa.FromXmlString(key);
        return rsa;
    }

    /// <summary>
    /// Catches every exception without logging it. Only work done inside make is covered, so
    /// arguments that may throw belong in there.
    /// </summary>
    static T Try<T>(T failure, Func<T> make)
    {
        try { return make(); }
        catch (Exception) { return failure; }
    }
}
