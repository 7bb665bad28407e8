/*
 * Asks many small helpers one question each and compares the answers. Those that need no
 * preparation are rows of the Answers table, run by Small_questions; the rest have tests of their
 * own because they look at the log, at nodes over a frame, or at several texts. The rows matter
 * most at their edges: a missing value, a full day, a number out of range.
 */
using System.Text.Json.Nodes;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class SmallQuestionTests : GameTest
{
    /// <summary>What is asked, and the answer.</summary>
    public static TheoryData<string, object?, object?> Answers => new()
    {
        { "no time", UIAssistant.GetAbbrTime(0), "0s" },
        { "full hours", UIAssistant.GetAbbrTime(3600), "1h" },
        { "all units, without the day", UIAssistant.GetAbbrTime(90061), "1h1m1s" },
        { "a whole day", UIAssistant.GetAbbrTime(86400), "0s" },
        { "a bit that is set", GameTools.IsHave(5, 2), true },
        { "a bit that is not", GameTools.IsHave(5, 1), false },
        { "the first bit again", GameTools.IsHave(1, 64), true },
        { "no whole number", GameTools.ParseToInt("1.5", 7), 7 },
        { "a number with an exponent", GameTools.ParseToFloat(" 1e3", 7), 1000f },
        { "a value of an object", GameAssistant.GetValueFloat(new JsonObject { ["a"] = "1.5" }, "a", 7), 1.5f },
        { "a value that it has not", GameAssistant.GetValueInt(new JsonObject(), "a", 7), 7 },
        { "a colour on the way", GameAssistant.GetLerpColor(Color.White, Color.Black, 1, 4), new Color(.75f, .75f, .75f) },
        { "a colour without a time", GameAssistant.GetLerpColor(Color.White, Color.Black, float.NaN, 4), Color.Black },
        { "hours", Utils.GetSecond3String(3725), "01:02:05" },
        { "more than a day", Utils.GetSecond3String(360_000), "100:00:00" },
        { "hours with gaps", TimerHelper.FormatTime(90_000), "25 : 00 : 00" },
        { "nearly two days", Utils.GetPassDay(0, 47 * 3600), 1 },
        { "nearly two days back", Utils.GetPassDay(47 * 3600, 0), 1 },
        { "the first day", Utils.NormalizeTimpstamp0(0), "1970-01-01" },
        { "a moment on the clock of another", Utils.UnixTimestampToDateTime(DateTime.UtcNow, 60), DateTime.UnixEpoch.AddMinutes(1) },
        { "bytes", Utils.ToHexString([1, 171]), "01AB" },
        { "no bytes", Utils.ToHexString(null), "" },
        { "a bit of a long mask", Utils.GetBigIntegerBoolByPos(5, 2), true },
        { "a long text", Utils.CutString("abcdefghij", 5), "ab..." },
        { "a text that fits", Utils.CutString("abcdefghij", 10), "abcdefghij" },
        { "a number that looks like others", Utils.GetFormatNumberKey(10_199), 10_100L },
        { "a large one", Utils.GetFormatNumberKey(123_456_789_012), 123_400_000_000 },
    };

    /// <summary>
    /// The answers are worked out while the table is built, and the test only compares them. Some
    /// need a second look: bit 64 is bit 0 because a shift count wraps round, 1 of 4 steps from
    /// white to black is .75, 47 hours hold one full day, and 10,199 is cut to 10.1 thousand just
    /// as 123,456,789,012 is cut to 123.4 thousand million.
    /// </summary>
    [Theory]
    [MemberData(nameof(Answers))]
    public void Small_questions(string name, object? answer, object? expected)
    {
        // The name only tells the rows apart in the results.
        Assert.NotEmpty(name);
        Assert.Equal(expected, answer);
    }

    [Fact]
    public void Numbers_that_cannot_be_read_are_left_out_and_told()
    {
        Assert.Equal([1, 3], GameTools.GetListInt("1|x|3", '|'));
        Assert.EndsWith("GameTools.GetListInt[1|x|3] try parse int error", Assert.Single(Logged).Text);
        Assert.Equal([1, 3], GameUtils.Common.GetListByString("1,x,3"));
        // The entry of the first helper is still in the log, so this looks at the last one.
        Assert.EndsWith("one is error:[x] value = [1,x,3].", Logged[^1].Text);
    }

    [Fact]
    public void A_node_loses_its_children_at_once_and_they_end_with_the_frame()
    {
        var parent = new Node("parent");
        Node[] children = [new("a", parent), new("b", parent), new("c", parent)];
        // The children leave the parent and go inactive at once, but they count as destroyed only
        // after the frame, so code that still holds one can meet it in between.
        GameTools.DestroyChildren(parent);
        Assert.Equal(0, parent.ChildCount);
        Assert.All(children, child => Assert.Equal((false, false), (child.IsDestroyed, child.ActiveInTree)));
        App.Step();
        Assert.All(children, child => Assert.True(child.IsDestroyed));
    }

    /// <summary>
    /// The month is taken first where that is possible: 3/4/2020 is 4 March, while 31/12/2023 can
    /// only begin with the day. The year 1445 is read in the Islamic calendar, with م for the
    /// afternoon, and 2567 in the Buddhist one, 543 years ahead. What cannot be read gives the
    /// earliest DateTime.
    /// </summary>
    [Theory]
    [InlineData("2023-01-02|03.04.05", "2023-01-02 03:04:05")]
    [InlineData("31.12.2023 23:59:59", "2023-12-31 23:59:59")]
    [InlineData("31/12/2023 11:59:59 PM", "2023-12-31 23:59:59")]
    [InlineData("3/4/2020 1:02:03 PM", "2020-03-04 13:02:03")]
    [InlineData("no time", "0001-01-01 00:00:00")]
    [InlineData("29/08/1445 01:02:03 م", "2024-03-10 13:02:03")]
    [InlineData("29/2/2567 10:00:00", "2024-02-29 10:00:00")]
    [InlineData("", "0001-01-01 00:00:00")]
    public void Times_of_other_countries_are_read(string text, string time) =>
        Assert.Equal(time, TimerHelper.ParseToDateTime(text).ToString("yyyy-MM-dd HH:mm:ss"));

    /// <summary>
    /// The limits lie evenly on both sides of the middle. 400 is within them and stays, and y is
    /// not touched in any row.
    /// </summary>
    [Theory]
    [InlineData(500, 480), InlineData(-500, -480), InlineData(400, 400)]
    public void Boxes_stay_on_the_screen(float x, float valid) =>
        Assert.Equal(new(valid, 7), Utils.GetValidPositionWithInScreen(new(x, 7), new(100, 50), 10));
}
