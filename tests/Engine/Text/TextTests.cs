namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TextTests : EngineTest
{
    readonly MemoryFiles _files = new()
    {
        ["text/shop.csv"] = "\uFEFF\"id\",\"key\",\"CN_s\",\"EN\",\"note\"\n\"1\",\"Open\",\"打开\",\"Open\",\"says \"\"go\"\", or\nso\"\n\"2\",\"Left\",\"还剩{0}次\",\"{0} of {1} left\",\"\"\n",
        ["text/broken.csv"] = "id,key,CN_s,EN\n3,Broken,\"一,One\n",
        ["text/languages/GER.csv"] = "id,text\n1,Öffnen\n",
    };

    public TextTests()
    {
        App.Start(new AppOptions { Content = _files });
        Texts.Find = new TextTable(_files).Find;
    }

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
        _ = text.Value;
        Texts.Language = language;
        Assert.Equal(value, text.Value);
        Assert.Equal(value, text.Node.Copy().Get<Text>()!.Value);
        text.Value = "else";
        Assert.Equal("else", text.Value);
    }

    [Fact]
    public void ArgumentsFollowTheKeyAndMissingTextsComeFromEnglish()
    {
        Texts.Language = "GER";
        Assert.Equal("3 of 5 left", Texts.Get("Left(3, 5)"));
    }

    [Fact]
    public void BrokenTableAndMissingTextAreToldOnce()
    {
        var text = NewText();
        text.Key = "Nothing";
        Assert.Equal("Nothing", text.Value);
        Steps(3);
        Assert.Equal(["text/broken.csv:2: a quotation mark is left open", "No text Nothing in CN_s"], Logged.Select(e => e.Text));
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
        Assert.Equal(40 * 2.15f, text.PreferredHeight);
    }
}
