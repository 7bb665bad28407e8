/*
 * Checks the Text component and the lookup in Texts behind it. The constructor gives Texts.Find a
 * small table, and NewText builds a text on a box under a canvas. A value is there as soon as it
 * is read, while the box takes its new size only in App.Step.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TextTests : EngineTest
{
    static readonly Dictionary<string, string> Open = new() { ["CN_s"] = "打开", ["GER"] = "Öffnen", ["EN"] = "Open" };

    /// <summary>
    /// The language is read at each call, not once. Null means that there is no such text; the key
    /// itself is then shown.
    /// </summary>
    public TextTests() => Texts.Find = key => key switch { "Open" => Open[Texts.Language], "Left" => "{0} of {1} left", _ => null };

    static Text NewText()
    {
        var node = new Node("text", new Node("canvas").Add<Box>().Node);
        node.Add<Box>().At(Align.Center);
        return node.Add<Text>();
    }

    [Theory]
    [InlineData("CN_s", "打开")]
    [InlineData("GER", "Öffnen")]
    [InlineData("EN", "Open")]
    public void KeySpeaksTheLanguage(string language, string value)
    {
        var text = NewText();
        text.Key = "Open";
        // Read once before the language changes, so that a value kept from the old language would
        // be noticed.
        _ = text.Value;
        Texts.Language = language;
        Assert.Equal(value, text.Value);
        Assert.Equal(value, text.Node.Copy().Get<Text>()!.Value);
        text.Value = "else";
        Assert.Equal("else", text.Value);
    }

    /// <summary>
    /// The part before the bracket is the key; 3 and 5 fill {0} and {1}.
    /// </summary>
    [Fact]
    public void ArgumentsFollowTheKey() => Assert.Equal("3 of 5 left", Texts.Get("Left(3, 5)"));

    [Fact]
    public void AMissingTextIsToldOnce()
    {
        var text = NewText();
        text.Key = "Nothing";
        Assert.Equal("Nothing", text.Value);
        // Further frames must not repeat the message.
        Steps(3);
        Assert.Equal("No text Nothing in CN_s", Assert.Single(Logged).Text);
    }

    [Fact]
    public void BoxFollowsTheText()
    {
        var text = NewText();
        text.Value = "go";
        App.Step();
        float before = text.Node.Box!.Width;
        text.Value = "go\nfurther";
        Assert.True(text.PreferredWidth > before);
        App.Step();
        Assert.Equal((text.PreferredWidth, text.PreferredHeight), (text.Node.Box.Width, text.Node.Box.Height));
        // Two lines at size 40 are 86 high.
        Assert.Equal(40 * 2.15f, text.PreferredHeight);
    }
}
