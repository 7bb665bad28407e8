namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class GameUtilsTests : GameTest
{
    /// <summary>A text, and the stack that it stands for or the end of the line that tells why it is none.</summary>
    [Theory]
    [InlineData("0,2,100", 2, 100, null)]
    [InlineData("9,2,100", 2, 100, null)]
    [InlineData("", 0, 0, "is null.")]
    [InlineData("2,100", 0, 0, "is error1.")]
    [InlineData("0,2,100,", 0, 0, "is error1.")]
    [InlineData("a,b,c", 0, 0, "is error:type.")]
    [InlineData("0,b,c", 0, 0, "is error:id.")]
    [InlineData("0,2,c", 0, 0, "is error:count.")]
    public void Stacks_are_read_from_texts(string text, int id, int count, string? error)
    {
        var stack = GameUtils.Item.ToDropItemData(text);
        Assert.Equal(error == null, stack != null);
        if (error == null) Assert.Equal((id, count), (stack!.DropId, stack.DropCount));
        else Assert.EndsWith($"GameUtils.ToDropItemData:[{text}] {error}", Assert.Single(Logged, entry => entry.Kind == LogKind.Error).Text);
    }

    [Fact]
    public void Stacks_of_one_item_become_one()
    {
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
        string told = "";
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, e => told = $"{e.eventID}:{e.GetObject(0)}");
        QevGame.Event.AddReceiver(EventType.Tips_ShowNetError, e => told = $"{e.eventID}:{e.GetUShort(0)} {e.GetInt(1)}");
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
