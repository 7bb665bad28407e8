/*
 * Tests the sealing of texts with a key pair, and the AES counter mode with known input and
 * output. Both work on bytes in memory and share no state.
 */
using System.Security.Cryptography;

namespace Brimwold.Data.Tests;

public class SealedTextTests
{
    /// <summary>
    /// The texts have 0, 17 and 9 bytes in UTF-8: nothing, one more than a block of 16, and three
    /// characters of three bytes each.
    /// </summary>
    [Theory]
    [InlineData(""), InlineData("seventeen letters"), InlineData("晚安！")]
    public void OnlyTheOwnerOfTheKeyReadsIt(string text)
    {
        byte[] first = SealedText.Seal(text, BuildSettings.AccountRequestPublicKey), second = SealedText.Seal(text, BuildSettings.AccountRequestPublicKey);
        // Sealing adds 64 bytes and no padding, so 17 bytes become 81.
        Assert.Equal(64 + System.Text.Encoding.UTF8.GetByteCount(text), first.Length);
        // Sealing the same text twice must give different bytes.
        Assert.NotEqual(first, second);
        Assert.Equal(text, SealedText.Open(first, BuildSettings.AccountRequestPrivateKey));
        Assert.ThrowsAny<CryptographicException>(() => SealedText.Open(first, BuildSettings.AccountAnswerPrivateKey));
        // With 63 bytes not even the fixed part is complete, whatever the text.
        Assert.ThrowsAny<CryptographicException>(() => SealedText.Open(first[..63], BuildSettings.AccountRequestPrivateKey));
    }

    /// <summary>The example of the standard for this mode, fed in pieces.</summary>
    [Fact]
    public void TheStreamIsThatOfTheStandard()
    {
        byte[] counter = Convert.FromHexString("F0F1F2F3F4F5F6F7F8F9FAFBFCFDFEFF"), text = Convert.FromHexString("6BC1BEE22E409F96E93D7E117393172AAE2D8A571E03AC9C9EB76FAC45AF8E51");
        using var mode = new Aes128CounterMode(counter);
        using var transform = mode.CreateEncryptor(Convert.FromHexString("2B7E151628AED2A6ABF7158809CF4F3C"), null);
        // The pieces of 3, 17 and 12 bytes end inside blocks, so the transform must keep its place
        // in the key stream from call to call, even though each call is a final one.
        byte[] all = [.. transform.TransformFinalBlock(text, 0, 3), .. transform.TransformFinalBlock(text, 3, 17), .. transform.TransformFinalBlock(text, 20, 12)];
        Assert.Equal("874D6191B620E3261BEF6864990DB6CE9806F66B7970FDFF8617187BB9FFFDFF", Convert.ToHexString(all));
        // The caller's array is itself counted up, once for each of the two blocks: the end FEFF
        // becomes FF01, with a carry.
        Assert.Equal("F0F1F2F3F4F5F6F7F8F9FAFBFCFDFF01", Convert.ToHexString(counter));
        Assert.Equal("Counter size must be same as block size (actual: 3, expected: 16) (Parameter 'counter')", Assert.Throws<ArgumentException>(() => new Aes128CounterMode(new byte[3])).Message);
    }
}
