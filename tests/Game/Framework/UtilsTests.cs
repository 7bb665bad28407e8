using System.Numerics;
using Proto.Common;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UtilsTests : GameTest
{
    [Theory]
    [InlineData(-50_000, "-50000", -50_000)]
    [InlineData(9_999, "9999", 9_999)]
    [InlineData(10_199, "10.1K", 10_100)]
    [InlineData(999_999, "999.9K", 999_900)]
    [InlineData(1_234_567, "1234K", 1_234_500)]
    [InlineData(10_000_000, "10M", 10_000_000)]
    [InlineData(123_456_789, "123.4M", 123_400_000)]
    [InlineData(9_999_999_999, "9999M", 9_999_900_000)]
    [InlineData(123_456_789_012, "123.4B", 123_400_000_000)]
    public void Large_numbers_are_short_and_cut_down(long number, string text, long key) =>
        Assert.Equal((text, key), (Utils.FormatNumber(number), Utils.GetFormatNumberKey(number)));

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
        Assert.Equal(("01:02:05", "100:00:00", "100:00"), (Utils.GetSecond3String(3725), Utils.GetSecond3String(360_000), Utils.GetSecond2String(6000)));
        Assert.Equal((1, 1), (Utils.GetPassDay(0, 47 * 3600), Utils.GetPassDay(47 * 3600, 0)));
        Assert.Equal("1970-01-01", Utils.NormalizeTimpstamp0(0));
        var moment = new DateTime(2024, 3, 5, 7, 8, 9);
        long seconds = Utils.DateTimeToUnixTimestamp(moment, milliseconds: false);
        Assert.Equal(moment, Utils.TimeStamp2DateTime(seconds));
        Assert.Equal((moment, DateTimeKind.Utc), (Utils.UnixTimestampToDateTime(DateTime.UtcNow, seconds), Utils.UnixTimestampToDateTime(DateTime.UtcNow, seconds).Kind));
        Assert.Equal(("00 : 00 : 59", "25 : 00 : 00"), (TimerHelper.FormatTime(59), TimerHelper.FormatTime(90_000)));

        Time.Clock = new Clock(new(2024, 3, 5, 7, 8, 9, 600, TimeSpan.Zero));
        Assert.Equal((seconds + 1, seconds), (Utils.GetLocalTime(), TimerHelper.Get1970ToNowSeconds()));
        Assert.Equal("2024-03-05T07:07:09.600Z", TimerHelper.GetBeforeUTC2String(60));
        TimerHelper.CorrectSysTime("2024-03-05 08:08:09.600");
        Assert.Equal((TimeSpan.FromHours(1), 7), (TimerHelper.correctSpan, TimerHelper.GetNowTime().Hour));
    }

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

    [Fact]
    public void Bytes_survive_as_texts()
    {
        Assert.Equal("0000010111111111", Utils.ByteArray2String([5, 255]));
        Assert.Equal([5, 255], Utils.String2ByteArray("x0000010111111111011 11111111"));
        Assert.Empty(Utils.String2ByteArray("0000010"));
        Assert.Equal(("01AB", ""), (Utils.ToHexString([1, 171]), Utils.ToHexString(null)));
        Assert.Matches("^[0-9a-f]{32}[0-9]{5}$", Utils.GenerateUUID());
        Assert.Equal("TFT", string.Concat(((int[])[0, 1, 2]).Select(i => Utils.GetBigIntegerBoolByPos(5, i) ? 'T' : 'F')));
    }

    [Fact]
    public void A_text_that_cannot_be_filled_stays_as_it_is()
    {
        Assert.Equal("{0", Utils.FormatString("{0", 1));
        Assert.StartsWith("Utils.FormatString error : System.FormatException", Assert.Single(Logged).Text);
        Assert.Equal("{0}", Utils.FormatString("{0}", args: null!));
        Assert.Equal(("ab...", "abcdefghij"), (Utils.CutString("abcdefghij", 5), Utils.CutString("abcdefghij", 10)));
    }

    [Theory]
    [InlineData(500, 480), InlineData(-500, -480), InlineData(400, 400)]
    public void Boxes_stay_on_the_screen(float x, float valid) =>
        Assert.Equal(new(valid, 7), Utils.GetValidPositionWithInScreen(new(x, 7), new(100, 50), 10));

    [Fact]
    public void Json_is_read_leniently()
    {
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
