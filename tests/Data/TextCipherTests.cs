/*
 * Pins the exact bytes the cipher gives for one text, so a change that still round-trips but
 * alters the stored format fails.
 */
namespace Brimwold.Data.Tests;

public sealed class TextCipherTests
{
    /// <summary>Packed tables and saved records of other machines must open here.</summary>
    [Fact]
    public void TheFormatStaysAsItIs()
    {
        var hidden = TextCipher.Encrypt("夜班 1,2|3"u8.ToArray(), "lantern lane", "night shift");
        Assert.Equal("E7OljM5KQKHpplBmiEEsQQ==", Convert.ToBase64String(hidden));
        Assert.Equal("夜班 1,2|3"u8.ToArray(), TextCipher.Decrypt(hidden, "lantern lane", "night shift"));
    }

    /// <summary>
    /// Not base64, three bytes, then sixteen: each gives an empty string, not an exception.
    /// </summary>
    [Theory]
    [InlineData("no base64!")]
    [InlineData("AAAA")]
    [InlineData("AAAAAAAAAAAAAAAAAAAAAA==")]
    public void DamagedTextIsEmpty(string text) => Assert.Equal("", TextCipher.Decrypt(text));
}
