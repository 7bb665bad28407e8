/*
 * Tests the window that opens a box: the chest plays, the pieces come up one at a time and then
 * together, and the same box is offered again for keys or diamonds. Open hands the pieces to the
 * window directly, without paying; a purchase happens when a test taps an offer button, and its
 * answer arrives some steps later. Shown names the visible parts and is the state that the tests
 * compare. Tap takes steps of its own, on top of the waits of Opening and Surprise.
 */
using Proto.Common;
using Proto.Pay;

namespace Brimwold.Game.Tests;

/// <summary>Boxes of the shop, opened in the real window and paid at the game's own server.</summary>
[Collection("Game")]
public sealed class OpenRewardBoxTests : NetTest
{
    const int Common = 3010301, Epic = 3010304;

    /// <summary>The time in which the chest opens, and in which hasty taps do not count.</summary>
    const int Opening = 70, Surprise = 40;

    readonly List<int> _events = [];

    public OpenRewardBoxTests()
    {
        GameTemplates.Register();
        // The tests tell by these whether the window closed or bought: the first event comes when
        // it closes, the second after a purchase.
        foreach (int id in new[] { EventType.UIMain_UpdateShowSystemUnlock, EventType.UIShop_UpdateDiamondBoxAll }) QevGame.Event.AddReceiver(id, _ => _events.Add(id));
    }

    /// <summary>
    /// Looked up afresh at each use, so it turns null as soon as the window closes.
    /// </summary>
    static OpenRewardBoxPanel? Window => QevGame.UI.TryGetUI(WindowID.OpenRewardBoxPanel, out var window) ? (OpenRewardBoxPanel)window : null;

    /// <summary>
    /// The names come in this fixed order, whatever order the parts appear in. The offer buttons
    /// stand last, and the test of the offers relies on that when it reads the last word.
    /// </summary>
    static string Shown => string.Join(' ', new (string, Node)[]
    {
        ("chest", Window!.m_boxAnimation.Node), ("one", Window.OpenEquipOneCtrl.PanelRoot), ("all", Window.OpenEquipAllCtrl.Node), ("skip", Window.SkipBtn.Node),
        ("continue", Window.ContinueBtn.Node), ("again", Window.buttonAgain.Node), ("small", Window.buttonKeySmall.Node), ("big", Window.buttonKeyBig.Node),
    }.Where(part => part.Item2.ActiveInTree).Select(part => part.Item1));

    [Fact]
    public void A_single_piece_is_shown_and_closed()
    {
        Open(ShopBoxType.eSmallBox, Epic);
        Assert.Equal("chest", Shown);
        Steps(Opening);
        Assert.Equal("chest one continue", Shown);
        Assert.True(Window!.OpenEquipOneCtrl.SuperRewardEffect!.Active);
        Tap(Window.ContinueBtn);
        // The first tap fell into the surprise right after the opening and must not close the
        // window.
        Assert.NotNull(Window);
        Steps(Surprise);
        Tap(Window!.ContinueBtn);
        Assert.Null(Window);
        Assert.Equal([EventType.UIMain_UpdateShowSystemUnlock], _events);
    }

    [Fact]
    public void Several_come_one_by_one_and_then_together()
    {
        Open(ShopBoxType.eLargeBox, Common, Epic, Common);
        Steps(Opening + Surprise);
        Assert.Equal("chest one skip continue", Shown);
        Tap(Window!.ContinueBtn);
        Assert.Equal("chest skip continue", Shown);
        // Who cannot wait is served faster.
        Steps(30);
        Tap(Window.ContinueBtn);
        Steps(25);
        // The hurrying tap must not pass over the second piece, which is the Epic one.
        Assert.Equal(Epic, Window.OpenEquipOneCtrl.RewardItem.RewardData!.DropId);
        Steps(Surprise);
        Tap(Window.ContinueBtn);
        Steps(Opening + Surprise);
        Tap(Window.ContinueBtn);
        // The tap after the third piece leads to the view of all pieces, whose continue button
        // comes up later.
        Assert.Equal("all", Shown);
        Steps(Opening);
        Assert.Equal("all continue", Shown);
        Assert.Equal([Common, Epic, Common], Window.OpenEquipAllCtrl.RewardRoot.AllBelow<RewardItemCtrl>().Select(cell => cell.RewardData!.DropId));
        Tap(Window.ContinueBtn);
        Assert.Null(Window);
    }

    [Fact]
    public void The_rest_can_be_skipped_also_while_the_chest_opens()
    {
        Open(ShopBoxType.eLargeBox, Common, Epic, Common);
        Steps(Opening + Surprise);
        Tap(Window!.ContinueBtn);
        Steps(30);
        Tap(Window.SkipBtn);
        Assert.Equal("all", Shown);
        // Long enough for the interrupted chest to have run out: it must not bring its single
        // piece back over the view of all.
        Steps(2 * Opening);
        Assert.Equal("all continue", Shown);
    }

    /// <summary>Keys go before diamonds, and nothing is offered that the player cannot pay.</summary>
    [Theory]
    [InlineData(ShopBoxType.eSmallBox, 1, 0, 1, 0, "small 1/1")]
    [InlineData(ShopBoxType.eSmallBox, 1, 80, 0, 9, "again x80")]
    [InlineData(ShopBoxType.eSmallBox, 1, 79, 0, 9, "")]
    [InlineData(ShopBoxType.eLargeBox, 1, 0, 0, 9, "big 9/1")]
    [InlineData(ShopBoxType.eLargeBox, 3, 300, 0, 0, "again x300")]
    [InlineData(ShopBoxType.eTenBox, 10, 2680, 0, 9, "again x2680")]
    [InlineData(ShopBoxType.eTenBox, 10, 2679, 0, 9, "")]
    [InlineData(ShopBoxType.eTenBox, 10, 0, 0, 10, "big 10/10")]
    [InlineData(ShopBoxType.eSUpEquip, 1, 300, 5, 0, "again x300")]
    [InlineData(ShopBoxType.eSUpEquipTen, 10, 0, 0, 12, "big 12/10")]
    public void The_same_box_is_offered_again(ShopBoxType box, int pieces, int diamonds, int smallKeys, int largeKeys, string offer)
    {
        // Keys count for their own boxes: 9 large ones do not help a small box, nor 5 small ones
        // an eSUpEquip. They do not lower the price in diamonds either: with 9 large keys ten
        // boxes still cost the full 2680, and 2679 gets no offer.
        User.SetDiamond(diamonds);
        User.Info.SetItem6Count(smallKeys);
        User.Info.SetItem7Count(largeKeys);
        Open(box, [.. Enumerable.Repeat(Common, pieces)]);
        Steps(Opening);
        // Several pieces would need a tap apiece; the skip leads straight to the view of all,
        // where the offer is then read.
        if (pieces > 1) Tap(Window!.SkipBtn);
        Steps(2 * Opening);
        var price = new[] { Window!.TextPrice, Window.TextKeySmallCount, Window.TextKeyBigCount }.FirstOrDefault(text => text.Node.ActiveInTree);
        // A key text reads owned/needed, such as 12/10, and a diamond text is an x and the price.
        // Without an offer the last word names some other part, which gives the empty string.
        Assert.Equal(offer, Shown.Split(' ')[^1] is "again" or "small" or "big" ? $"{Shown.Split(' ')[^1]} {price!.Text.Value}" : "");

        // The next box begins with nothing but its chest: drawer, wardrobe or the king's trunk.
        Window.CloseSelf();
        Steps(Opening);
        Open(box, Common);
        Assert.Equal("chest", Shown);
        Assert.Equal(box switch { ShopBoxType.eSmallBox => "Lan", ShopBoxType.eLargeBox or ShopBoxType.eTenBox => "Zi", _ => "Hong" }, Window.m_boxAnimation.Skin);
    }

    [Fact]
    public void One_tap_buys_another_box_in_the_same_window()
    {
        LogIn();
        BuyDiamonds();
        // The remaining times are read below, so the shop's data on the box must have arrived.
        StepUntil(() => ShopDataManager.Instance.GetBoxMaxTimes(1) > 0);
        int diamonds = User.Info.Diamond;
        uint left = ShopDataManager.Instance.GetBoxRemainTimes(1);
        Open(ShopBoxType.eSmallBox, Epic);
        Steps(Opening + Surprise);
        var window = Window!;
        Assert.Equal("chest one continue again", Shown);
        Tap(window.buttonAgain);
        StepUntil(() => _events.Count > 0);
        // The same window object is back at its chest, so the purchase must not close it and open
        // another.
        Assert.Equal(("chest", window), (Shown, Window));
        Assert.Equal((diamonds - 80, left - 1), (User.Info.Diamond, ShopDataManager.Instance.GetBoxRemainTimes(1)));
        Steps(Opening);
        Assert.Equal("chest one continue again", Shown);
        // The closing event is missing because the window stayed open throughout.
        Assert.Equal([EventType.UIShop_UpdateDiamondBoxAll], _events);
        Compare();
    }

    [Fact]
    public void Whoever_taps_on_where_the_button_comes_goes_on()
    {
        User.SetDiamond(2680);
        Open(ShopBoxType.eTenBox, [.. Enumerable.Repeat(Common, 10)]);
        var button = Window!.buttonAgain;
        for (int i = 1; i <= 10; i++)
        {
            Steps(Opening + Surprise);
            // The taps go to the place of buttonAgain, which stays hidden until the tenth piece.
            // There it has just come up and the 2680 diamonds would pay for it, yet the tap must
            // still count as going on.
            Assert.Equal(i < 10 ? "chest one skip continue" : "chest one skip continue again", Shown);
            Tap(button);
        }
        // He sees all of it before he closes it.
        for (int i = 0; i < 3; i++)
        {
            // Two taps leave the view of all open, and the third closes it.
            Assert.StartsWith("all", Shown);
            Steps(Surprise);
            Tap(button);
        }
        Assert.Null(Window);
    }

    /// <summary>With a mouse that lies where he opened the box, and now where he would pay for the next one.</summary>
    [Theory]
    [InlineData(ShopBoxType.eSmallBox, 1)]
    [InlineData(ShopBoxType.eTenBox, 10)]
    public void Whoever_goes_on_calmly_without_moving_pays_nothing(ShopBoxType box, int pieces)
    {
        User.SetDiamond(2680);
        Open(box, [.. Enumerable.Repeat(Common, pieces)]);
        Tap(Window!.buttonAgain);
        // The tap above falls into the opening. After it a single piece needs one tap to close;
        // ten need one apiece and one for the view of all, 11 together. The long wait before a tap
        // rules out haste as the reason why nothing is bought.
        for (int taps = pieces == 1 ? 1 : pieces + 1; taps > 0; taps--)
        {
            Steps(3 * Opening);
            Tap(Window!.buttonAgain);
        }
        Assert.Null(Window);
    }

    /// <summary>He knows the button, and need not wait for it.</summary>
    [Fact]
    public void Whoever_opens_one_after_the_other_stops_when_his_keys_run_out()
    {
        // Two small keys, and diamonds for exactly one more box at 80. The diamonds must be left
        // at the end: with the keys gone, the taps close the window instead of buying.
        Prepare(static player =>
        {
            player.Currency.Diamonds = 80;
            player.Items.Add(new ItemDto { RowId = 1001, ItemId = 6, Count = 2 });
        });
        Open(ShopBoxType.eSmallBox, Epic);
        var button = Window!.buttonKeySmall;
        Steps(Opening + Surprise);
        Tap(button);
        StepUntil(() => _events.Count == 1);
        Steps(Opening);
        // Two taps a round, one right after the opening and one after the surprise, may spend just
        // one key between them.
        Tap(button);
        Steps(Surprise);
        Tap(button);
        StepUntil(() => _events.Count == 2);
        Steps(Opening);
        Tap(button);
        Steps(Surprise);
        Tap(button);
        Assert.Null(Window);
        Assert.Equal((0, 80), (User.Info.Item6Count, User.Info.Diamond));
        Compare();
    }

    static void BuyDiamonds()
    {
        // The three requests depend on each other: the payment goes to the address given in the
        // order, and the query needs the order's id. StepUntil lets an answer arrive before the
        // next request uses it.
        PayPreOrderResponse? order = null;
        NetworkManager.PayPreOrderRequest("com.quarn.vendrix_d3", "", 1, answer => order = answer, null);
        StepUntil(() => order != null);
        bool paid = false;
        HttpPost.Instance.Post(order!.NotifyUrl, "paid", (answered, _) => paid = answered);
        StepUntil(() => paid);
        Do<PayAndroidQueryResultResponse>((done, failed) => NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, done, failed));
    }

    static void Open(ShopBoxType box, params int[] pieces)
    {
        // Types other than eSmallBox open as the large kind, so the exact type goes along as the
        // last argument.
        QevGame.UI.OpenUI(WindowID.OpenRewardBoxPanel, new OpenBoxParam(
            box == ShopBoxType.eSmallBox ? OpenBoxKind.eSmallBox : OpenBoxKind.eLargeBox, [.. pieces.Select(id => new DropItemData(id, 1))], box));
        App.Step();
    }

    static void Tap(ButtonCtrl button)
    {
        // Presses the middle of the button's box even if the button is hidden, so whatever lies
        // there gets the tap. The wait at the end covers the click delay, and callers can check
        // the result at once.
        var place = button.Node.ToWorld(new(button.Node.Box!.Area.Center, 0));
        Input.PointerDown(1, new(place.X, place.Y));
        App.Step();
        Input.PointerUp(1, new(place.X, place.Y));
        Steps(ButtonCtrl.ClickDelay + 2);
    }
}
