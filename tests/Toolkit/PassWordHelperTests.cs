/*
 * Compares the hashes and ciphers of PassWordHelper with known results, and checks that what was
 * encrypted can be read again. Known calls the helpers while the table is built, and the theory
 * only compares the texts, so an exception in a helper would break the table and not a single
 * case. RSA has its own test, since its keys are made anew at each run.
 */
using System.Security.Cryptography;
using System.Text;
using static Brimwold.PassWordHelper;

namespace Brimwold.Toolkit.Tests;

public sealed class PassWordHelperTests
{
    const string Text = "灯 lantern", Key = "a key of more than ten letters";

    /// <summary>
    /// The first character takes three bytes in UTF-8, which makes 11 in all. The block ciphers
    /// fill this up to 16 bytes, or 32 hex digits.
    /// </summary>
    static readonly byte[] Bytes = Encoding.UTF8.GetBytes(Text);

    /// <summary>The ciphers were worked out with OpenSSL.</summary>
    public static TheoryData<string, string?, string?> Known => new()
    {
        { "Md532", Md532("abc"), "900150983CD24FB0D6963F7D28E17F72" },
        { "Md532 of nothing", Md532(""), null },
        { "Md532Salt", Md532Salt("a", ""), Md532("a") },
        { "Md532Salt with salt", Md532Salt("a", "b"), Md532("a『b』") },
        { "Md532Salt of nothing", Md532Salt("", "b"), null },
        { "Sha1", Sha1("abc"), "A9993E364706816ABA3E25717850C26C9CD0D89D" },
        { "Sha256 of nothing", Sha256(null), null },
        { "HmacMd5", HmacMd5("what do ya want for nothing?", "Jefe"), "750C783E6AB0B503EAA86E310A5DB738" },
        { "HmacSha256", HmacSha256("what do ya want for nothing?", "Jefe"), "5BDCC146BF60754E6A042426089575C75A003F089D2739839DEC58B964EC3843" },
        { "AesStr", AesStr(Text, Key, Key), "GWOqTI2GV/R3uVrF7+1fCA==" },
        { "UnAesStr", UnAesStr("GWOqTI2GV/R3uVrF7+1fCA==", Key, Key), Text },
        { "AesByte", Bytes2Str(AesByte(Bytes, Key, "start")!, "{0:X2}"), "974F6B9104FE62B6F27ACD1BFA16B0AD" },
        { "UnAesByte", Bytes2Str(UnAesByte(AesByte(Bytes, Key, "start")!, Key, "start")!, "{0:X2}"), Bytes2Str(Bytes, "{0:X2}") },
        { "Des", Des(Text, "12345678 and more", "abcdefgh"), "CA-74-1B-6C-E8-E0-3A-E3-C7-3B-88-03-BB-17-87-95" },
        { "UnDes", UnDes(Des(Text, "12345678", "abcdefgh"), "12345678", "abcdefgh"), Text },
        { "Des with a short key", Des("a", "short", "12345678"), "转换出错！" },
        { "UnDes of no digits", UnDes("no digits", "12345678", "12345678"), "解密出错！" },
        { "Des3", Des3(Text, Key), "5FE4F11F0207A7CD3FD45D3EDF2A648A" },
        { "UnDes3", UnDes3("5FE4 F11F 0207 A7CD 3FD4 5D3E DF2A 648A", Key), Text },
        { "UnDes3 of no digits", UnDes3("no digits", Key), "TripleDES解密出现错误" },
        { "Bytes2Str", Bytes2Str([10, 255], "{0:X2}"), "0AFF" },
        { "Str2Bytes", Bytes2Str(Str2Bytes("0A FF"), "{0:X2}"), "0AFF" },
    };

    /// <summary>
    /// The table also fixes the edge cases: a hash of nothing is null, an empty salt gives the
    /// plain hash, and DES and triple DES answer a bad key or text with a message instead of an
    /// exception. The text shown on failure names the helper and what it gave.
    /// </summary>
    [Theory, MemberData(nameof(Known))]
    public void Gives_what_others_expect(string what, string? actual, string? expected) => Assert.True(expected == actual, $"{what} gives {actual}");

    [Fact]
    public void Only_the_private_key_opens_what_the_public_one_closed()
    {
        NetEncrypt.RSAGenerateKey(out string privateKey, out string publicKey);
        Assert.Equal(Text, UnRsa(Rsa(Text, publicKey), privateKey));
        // The public key lacks the part needed to decrypt. Unlike the DES helpers, UnRsa lets the
        // exception through.
        Assert.ThrowsAny<CryptographicException>(() => UnRsa(Rsa(Text, publicKey), publicKey));
    }
}
