/*
 * Pins down the text, number, time, byte and JSON helpers by example, with odd and broken input
 * among them. Failures come back as an empty text, an empty array, null or the input itself, not
 * as exceptions. The time test puts a fixed clock into Time.Clock, so its expected values do not
 * hang on the day it runs.
 */
using Proto.Common;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UtilsTests : GameTest
{
    /// <summary>
    /// Digits are cut, not rounded: 10,199 is 10.1K. One decimal is told below a thousand units,
    /// and a larger unit begins only at ten of it, so 1,234,567 is still 1234K.
    /// </summary>
    [Theory]
    [InlineData(-50_000, "-50000")]
    [InlineData(9_999, "9999")]
    [InlineData(10_199, "10.1K")]
    [InlineData(999_999, "999.9K")]
    [InlineData(1_234_567, "1234K")]
    [InlineData(10_000_000, "10M")]
    [InlineData(123_456_789, "123.4M")]
    [InlineData(9_999_999_999, "9999M")]
    [InlineData(123_456_789_012, "123.4B")]
    public void Large_numbers_are_short_and_cut_down(long number, string text) => Assert.Equal(text, Utils.FormatNumber(number));

    /// <summary>
    /// $4.99 doubled is 9.98 and becomes $9.99, while $9 times 1.5 is 13.5 and becomes $14. A comma
    /// before three digits groups them, before two it is the decimal sign; 12.345,67 with both
    /// signs gives an empty result.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 2, "$9.99")]
    [InlineData("$0.99", 5, "$4.99")]
    [InlineData("$10", 1.5, "$15")]
    [InlineData("$9", 1.5, "$14")]
    [InlineData("$5.00", 2, "$10.00")]
    [InlineData("9,99 €", 2, "19,99 €")]
    [InlineData("5.00 zł", 2, "10.00 zł")]
    [InlineData("R$ 5,00", 2, "R$ 10,00")]
    [InlineData("R$ 4,99", 2, "R$ 9,97")]
    [InlineData("₩1,200", 1.5, "₩1,800")]
    [InlineData("12.345,67 €", 2, "")]
    [InlineData("6", 2, "12")]
    [InlineData("free", 2, "")]
    [InlineData("", 2, "")]
    public void Prices_keep_their_manner(string price, float times, string result) => Assert.Equal(result, Utils.GetMutiPrice(price, times));

    [Fact]
    public void Times_are_told_and_read()
    {
        Assert.Equal("100:00", Utils.GetSecond2String(6000));
        var moment = new DateTime(2024, 3, 5, 7, 8, 9);
        long seconds = Utils.DateTimeToUnixTimestamp(moment, milliseconds: false);
        Assert.Equal(moment, Utils.TimeStamp2DateTime(seconds));

        // At 9.6 seconds GetLocalTime already tells the tenth.
        Time.Clock = new Clock(new(2024, 3, 5, 7, 8, 9, 600, TimeSpan.Zero));
        Assert.Equal(seconds + 1, Utils.GetLocalTime());
        Assert.Equal("2024-03-05T07:07:09.600Z", TimerHelper.GetBeforeUTC2String(60));
        TimerHelper.CorrectSysTime("2024-03-05 08:08:09.600");
        Assert.Equal((TimeSpan.FromHours(1), 7), (TimerHelper.correctSpan, TimerHelper.GetNowTime().Hour));
    }

    [Fact]
    public void Bytes_survive_as_texts()
    {
        Assert.Equal("0000010111111111", Utils.ByteArray2String([5, 255]));
        // Reading starts at the first digit and ends with its run; the 011 left over makes no
        // byte.
        Assert.Equal([5, 255], Utils.String2ByteArray("x0000010111111111011 11111111"));
        Assert.Empty(Utils.String2ByteArray("0000010"));
    }

    [Fact]
    public void A_text_that_cannot_be_filled_stays_as_it_is()
    {
        Assert.Equal("{0", Utils.FormatString("{0", 1));
        Assert.StartsWith("Utils.FormatString error : System.FormatException", Assert.Single(Logged).Text);
        Assert.Equal("{0}", Utils.FormatString("{0}", args: null!));
    }

    [Fact]
    public void Json_is_read_leniently()
    {
        // Names match in either case, "30" is read as a number and the unknown "else" is passed
        // over.
        var data = Utils.DeserializeObject<CommonData>("""{"Reward":[{"configId":2,"Count":"30"}],"CostItems":{"4":5},"updateTransId":{"IsChange":true,"transId":7},"else":1}""")!;
        Assert.Equal((2u, 30u), (data.Reward.Single().ConfigId, (uint)data.Reward[0].Count));
        Assert.Equal((5u, 7ul), (data.CostItems[4], data.UpdateTransId.TransId));
        Assert.Null(Utils.DeserializeObject<CommonData>("{"));
        Assert.Null(Utils.DeserializeObject<CommonData>("[]"));
        Assert.Empty(Logged);
    }

    sealed class Clock(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }
}
