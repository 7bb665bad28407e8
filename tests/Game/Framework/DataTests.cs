/*
 * Checks how DataConvert treats JSON it cannot read and what it writes, and how PellackCrypto
 * joins salts to a text.
 */
using Quarn.Tool;
using Pellack.Framework.Utility.Crypto;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DataTests : GameTest
{
    [Fact]
    public void Json_that_fails_is_told_and_gives_nothing()
    {
        Assert.Null(DataConvert.FromJson<Mail>(""));
        // Empty text gives null in silence, while text that fails to parse is logged too.
        Assert.Empty(Logged);
        Assert.Null(DataConvert.FromJson<Mail>("no"));
        Assert.Equal("[QuarnLog][DataConvert]: BaseData+FromJson:Json = no ", Logged[0].Text);

        var mail = new Mail { Title = "", Text = "你好" };
        // The null Sender is left out, but an empty Title and a zero Count stay.
        Assert.Equal("""{"Count":0,"Title":"","Text":"你好"}""", DataConvert.ToJson(mail));
    }

    /// <summary>
    /// The salts go before and after the text, so this is the well-known MD5 digest of "abc".
    /// </summary>
    [Fact]
    public void Digests_take_their_salt() => Assert.Equal("900150983cd24fb0d6963f7d28e17f72", PellackCrypto.MD5Encode("b", true, "a", "c"));

    sealed class Mail
    {
        public string? Title, Text;
        public string? Sender { get; set; }
        public int Count { get; set; }
    }
}
