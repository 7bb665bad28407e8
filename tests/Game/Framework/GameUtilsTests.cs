/*
 * Checks three helpers of GameUtils: merging rewards, telling server errors, and opening a web
 * page. Receivers on the game's events note what the player would be told, so they must be added
 * before the helper is called.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class GameUtilsTests : GameTest
{
    [Fact]
    public void Stacks_of_one_item_become_one()
    {
        // Item 2 comes three times, 10 + 20 + 1 = 31, and keeps the place of its first entry.
        List<DropItemData> rewards = [new(2, 10), new(1, 5), new(2, 20), new(2, 1)];
        Assert.Equal([(2, 31), (1, 5)], GameUtils.Item.Merge(rewards).Select(item => (item.DropId, item.DropCount)));
    }

    [Theory]
    [InlineData(3001, "100005:Tips_NetError")]
    [InlineData(-14, "100005:Tips_RequestTooOften")]
    [InlineData(9999, "100007:7 9999")]
    [InlineData(Const.ErrorCode.ServerMaintain, "")]
    [InlineData(Const.ErrorCode.TransferCodeUsed, "")]
    public void Errors_of_the_server_are_told_in_words_or_by_their_number(int code, string expected)
    {
        // Stays empty when neither event is sent, which is what the last two codes expect.
        string told = "";
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, e => told = $"{e.eventID}:{e.GetObject(0)}");
        QevGame.Event.AddReceiver(EventType.Tips_ShowNetError, e => told = $"{e.eventID}:{e.GetInt(0)} {e.GetInt(1)}");
        GameUtils.NetError.HandleError(7, code, null);
        Assert.Equal(expected, told);
    }

    [Fact]
    public void Without_a_connection_no_page_opens()
    {
        Device.SimulateOffline = true;
        bool? finished = null;
        object? tip = null;
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, e => tip = e.GetObject(0));
        GameUtils.UI.OpenFeedBackWebView("https://example.org", done => finished = done);
        Assert.Equal((false, ETips.Tips_NetError), (finished, tip));
    }
}
