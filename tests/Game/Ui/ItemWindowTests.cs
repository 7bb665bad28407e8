/*
 * Tests the bubble and the windows that open on an item: the tip bubble, the window for a missing
 * material, the common question and the equipment details. A test opens one through a cell, a
 * manager or a data object, fetches it by id with Window<T> and reads its public parts. The
 * constructor loads the data tables and the panel table first, since the windows are filled from
 * them. Callbacks and events land in _told, and their order is compared. Clicks reach their
 * handlers some steps later, so Steps must run before _told is read.
 */
namespace Brimwold.Game.Tests;

/// <summary>The windows that tell of items.</summary>
public sealed class ItemWindowTests : WidgetTest
{
    const int Diamonds = 1, Gold = 2, Dreams = 3, Energy = 4, Key = 7, Revolver = 3010108;

    readonly List<string> _told = [];

    public ItemWindowTests()
    {
        DataCenter.Instance.LoadAll();
        Windows.LoadPanelTable();
        Logged = [];
    }

    static UIManager Windows => UIManager.Instance;

    /// <summary>
    /// A closed window throws with its id, so fetching one also proves that it is open. A window of
    /// another class comes back as null despite the T, and fails at its first use.
    /// </summary>
    static T Window<T>(WindowID id) where T : class => Windows.TryGetUI(id, out var window) ? (window as T)! : throw new InvalidOperationException($"{id} is closed");

    [Theory]
    [InlineData(60, 900)]
    [InlineData(540, 900)]
    [InlineData(1020, 900)]
    [InlineData(540, 1840)]
    public void A_bubble_stays_on_the_screen_and_points_at_its_item_until_the_next_touch(float x, float y)
    {
        var cell = Make<RewardItemCtrl>("Reward");
        cell.Node.Position = new(x, y, 0);
        cell.SetData(Key, 1);
        RewardItemCtrl.ShowInfo(cell, default);
        var bubble = Window<TipsBubblePanelCtrl>(WindowID.TipsBubblePanel);
        // Both rectangles are in world units, with Y at the lower edge and Top at the upper one.
        // The body may stand above the item or below it, but must not overlap it in height.
        var (body, item) = (GameUtils.GetWorldRect(bubble.Body), GameUtils.GetWorldRect(cell.Node.Box!));
        Assert.True(body is { X: > 0, Right: < Screen.Width } && body.Top < Screen.Height);
        Assert.True(body.Y > item.Top || body.Top < item.Y);
        // The body has to stay within the screen, yet the arrow follows the item: at x = 60 or
        // 1020 it must still stand there, to one decimal.
        Assert.Equal(x, bubble.ImageArrow.Node.Position.X, 1);
        Assert.Equal("衣柜钥匙", bubble.TextName.Value);

        // An update without a touch must leave the bubble open. The press closes it at the next
        // update, before the pointer is lifted.
        Windows.OnUpdate(0);
        Assert.True(bubble.IsOpen);
        Down(cell.Node);
        Windows.OnUpdate(0);
        Assert.False(bubble.IsOpen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_tap_counts_at_once_on_what_a_new_bubble_leaves_in_sight()
    {
        var (item, other) = (Make<ButtonCtrl>(new Image()), Make<ButtonCtrl>(new Image()));
        other.Node.Position = new(540, 300, 0);
        // The first tap opens the bubble. The second must reach the other button while that bubble
        // is up, and not be used up by closing it.
        item.onClick = () => CommonPropsInfoManager.Instance.ShowTipsBubble(item.Node.Box!, "", "");
        other.onClick = () => _told.Add("heard");
        App.Step();
        Tap(item.Node);
        Steps(5);
        Assert.True(Windows.TryGetUI(WindowID.TipsBubblePanel, out _));
        Tap(other.Node);
        Steps(3);
        Assert.Equal(["heard"], _told);
    }

    [Fact]
    public void What_is_missing_is_the_item_that_comes_first_with_all_ways_to_it()
    {
        Windows.OpenMaterialNeededPop(() => _told.Add("left"), 30, -1, Diamonds, Gold, Energy);
        var window = Window<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel);
        // Gold is neither the first id passed nor the lowest, so the choice follows another order
        // than the arguments. The -1 stands for no item and is passed over.
        Assert.Equal(Gold, window.RewardItem.RewardData!.DropId);
        var ways = window.JumpCellParent.AllBelow<JumpCellCtrl>();
        Assert.Equal(2, ways.Count);

        QevGame.Event.AddReceiver(EventType.UIMain_JumpToIndex, page => _told.Add($"page {page.GetInt(0)} {window.IsOpen}"));
        ways[1].JumpBtn.Click();
        Steps(3);
        // The leaving callback runs first, and the jump event comes once the window is closed: the
        // receiver notes IsOpen at that moment, hence False.
        Assert.Equal(["left", "page 2 False"], _told);
        Assert.Empty(Errors);
    }

    /// <summary>The bottles come from the first challenge of each chapter alone, diamonds from all three.</summary>
    [Theory]
    [InlineData(Dreams, 0b0000, 2)]
    [InlineData(Dreams, 0b0010, 1)]
    [InlineData(Diamonds, 0b0010, 2)]
    [InlineData(Diamonds, 0b1110, 1)]
    public void Challenges_are_a_way_as_long_as_they_have_some_of_it_left(int item, int taken, int ways)
    {
        var progress = GameDataHub.User.Chapter;
        progress.SetCurrentChapterId(progress.MaxChapterLimit + 1);
        // Bits 1 to 3 stand for the three challenges and bit 0 stays clear. 0b0010 takes the
        // first, which ends this way for Dreams but leaves both ways for Diamonds; 0b1110 takes
        // all three, and Diamonds too are down to one way.
        for (int chapter = 1; chapter <= progress.MaxChapterLimit; chapter++) progress.ChallengeRecords[chapter] = progress.ChallengeRewardLogs[chapter] = taken;
        Windows.OpenMaterialNeededPop(null, 30, item);
        Assert.Equal(ways, Window<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel).JumpCellParent.AllBelow<JumpCellCtrl>().Count);
    }

    [Fact]
    public void A_way_that_is_not_open_yet_tells_why_and_leads_nowhere()
    {
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _told.Add(tip.GetString(0)!));
        Windows.OpenMaterialNeededPop(() => _told.Add("left"), 30, Diamonds);
        var window = Window<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel);
        foreach (var way in window.JumpCellParent.AllBelow<JumpCellCtrl>()) way.JumpBtn.Click();
        Steps(3);
        // The list holds just the two lock tips, shop before challenges. "left" is missing from
        // it, since a locked way must not run the leaving callback.
        Assert.Equal(new[] { FunctionId.Page_Shop, FunctionId.Page_Challenge }.Select(SystemUnlockManager.Instance.GetLockTip), _told);
        Assert.True(window.IsOpen);
    }

    [Fact]
    public void Without_an_item_the_window_says_so_in_the_log_and_stays_empty()
    {
        Windows.OpenMaterialNeededPop(null, 30, -1);
        Assert.Single(Errors);
        // Window<T> throws on a closed window, so this also proves that the window opens without
        // an item.
        Assert.Empty(Window<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel).JumpCellParent.AllBelow<JumpCellCtrl>());
    }

    [Fact]
    public void A_question_about_an_item_shows_it_with_its_price_in_place_of_words()
    {
        new PopCommonData { title = "a", content = "b" }.SetReward(new(Key, 2)).SetCost(CurrencyType.Diamond, 180).Show();
        var window = Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel);
        // The reward takes the place of the content text, although content was given, and the cost
        // takes the place of the OK label.
        Assert.True(window.RewardItem.IsOn && window.TextBtnOKCost.IsOn && !window.Text_Content.IsOn && !window.Text_Btn_OK.IsOn);
        Assert.Equal((Key, "x180"), (window.RewardItem.RewardData!.DropId, window.TextBtnOKCost.Text.Value));
    }

    [Theory]
    [InlineData(false, "buy")]
    [InlineData(true, "")]
    public void A_tap_on_equipment_describes_it_and_a_shop_can_offer_it_there_until_it_is_sold(bool soldOut, string told)
    {
        var cell = Make<RewardItemCtrl>("Reward");
        cell.SetData(Revolver, 1);
        RewardItemCtrl.ShowInfo(cell, default);
        var window = Window<ShopEquipDetailCtrl>(WindowID.ShopEquipDetailPanel);
        Assert.Equal(("晚安左轮", "+52", "Lv: 1/55"), (window.TextEquipName.Value, window.Sheet.EquipInfoAttributeOne.TextAttr.Value, window.Sheet.Text_Level.Value));
        // Opened by a tap on a cell, the window has no offer to make, so its buy, sold-out and
        // confirm parts are off.
        Assert.False(window.m_buyNode.Active || window.soldOutNode.Active || window.ConfirmPlacement.Active);
        var skills = window.Sheet.SkillLayout.AllBelow<SkillInfoAttributeOne>();
        Assert.Equal((4, 3), (skills.Count, skills.Count(skill => skill.TextAttr.Value.Contains("<color"))));
        // The variable is read again after the next opening, so OpenUI must bring back this same
        // window object; with a new one the checks below would look at the closed window.
        window.CloseSelf();

        Windows.OpenUI(WindowID.ShopEquipDetailPanel, new ShopEquipDetailData(Revolver)
        {
            Mode = ShopEquipDetailMode.BuyEquip, Price = 5, CurrencyType = CurrencyType.Gold, SoldOut = soldOut, OnBuy = () => _told.Add("buy"),
        });
        // Four skill rows again and not eight: the second opening must not add its rows to those
        // of the first.
        Assert.Equal((!soldOut, soldOut, 4), (window.m_buyNode.Active, window.soldOutNode.Active, window.Sheet.SkillLayout.AllBelow<SkillInfoAttributeOne>().Count));
        window.Button_Buy.Click();
        Steps(3);
        // The click is sent in both cases. A sold-out offer must not pass it on to OnBuy, which
        // leaves _told empty.
        Assert.Equal(told, string.Join(' ', _told));
        Assert.Empty(Errors);
    }
}
