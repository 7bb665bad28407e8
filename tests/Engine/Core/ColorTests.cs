/*
 * Checks reading colours from hex or names, where failure leaves white, and packing them.
 */
namespace Brimwold.Engine.Tests;

public sealed class ColorTests
{
    [Theory]
    [InlineData("#FF8000", "#FF8000FF"), InlineData("#ff800040", "#FF800040"), InlineData("Red", "#FF0000FF"), InlineData("grey", "#808080FF")]
    [InlineData("#FF80", null), InlineData("#GG8000", null), InlineData("#-F8000", null), InlineData("", null), InlineData("reddish", null)]
    public void ReadsItsOwnText(string text, string? expected)
    {
        Assert.Equal(expected != null, Color.TryParse(text, out var color));
        Assert.Equal(expected ?? "#FFFFFFFF", color.ToString());
    }

    /// <summary>
    /// Red 1 × .5 gives 0x80 in the lowest byte, green .5 × .5 gives 0x40, and alpha .5 gives 0x80
    /// in the highest.
    /// </summary>
    [Fact]
    public void PacksPremultiplied() => Assert.Equal(0x80004080u, new Color(1, .5f, 0, 1).Pack(.5f));
}
