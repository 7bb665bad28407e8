/*
 * Checks how a typed name is cut to its size limit and how line breaks in Chinese text are moved.
 * Both tests compare the whole resulting string.
 */
namespace Brimwold.Game.Tests;

public sealed class TextTests : WidgetTest
{
    public TextTests()
    {
        DataCenter.Instance.LoadAll();
        Logged = [];
    }

    /// <summary>Room for 24 bytes. Each half of a sign counts three.</summary>
    [Theory]
    [InlineData("Nightingale of the lamps", "Nightingale of the lamps")]
    [InlineData("Nightingale of the lamps!", "Nightingale of the lamps")]
    [InlineData("一二三四五六七八九", "一二三四五六七八")]
    [InlineData("Night lamps, twenty 😀", "Night lamps, twenty ")]
    [InlineData("🌙🌙🌙🌙🌙", "🌙🌙🌙🌙")]
    public void A_name_is_cut_where_the_server_would_break_it(string typed, string kept)
    {
        var name = Assets.Load<Template>("UI/Window/ReviseNameUIPanel")!.Create().GetBelow<QevInput>()!;
        string heard = "";
        name.onChange = text => heard = text;
        // "Night lamps, twenty " takes 20 and the sign after it 2 * 3 = 6; 26 is too much, so both
        // halves go. onChange must hear the cut text, not the typed one.
        name.Value = typed;
        Assert.Equal((kept, kept), (name.Value, heard));
    }

    /// <summary>A | ends a line, and / is where it ends then.</summary>
    [Theory]
    [InlineData("一二三四|，五六", "一二三/四，五六")]
    [InlineData("一二三《|四五六|七", "一二三/《四五六七")]
    [InlineData("一二三《|四五六", "一二三《四五六")]
    [InlineData("一二123|45三|四", "一二/12345三四")]
    [InlineData("12345|67一二|三", "1234567一二三")]
    [InlineData("一《二|！”三", "一/《二！”三")]
    [InlineData("一二三四\n|-五六", "一二三四\n-五六")]
    [InlineData(@"一二三四\n|-五六", @"一二三四\n-五六")]
    [InlineData("", "")]
    public void Lines_of_a_chinese_text_keep_together_what_belongs_together(string set, string better)
    {
        var lines = set.Split('|');
        // The index at which a line starts, counted without the |: "一二三四|，五六" gives 0 and 4. The
        // break then moves to 3, so that the comma does not begin a line.
        int[] starts = [.. lines.Select((_, i) => lines.Take(i).Sum(line => line.Length))];
        Assert.Equal(better.Replace('/', '\n'), TextDisaplayHelper.Rearrange(string.Concat(lines), starts));
    }
}
