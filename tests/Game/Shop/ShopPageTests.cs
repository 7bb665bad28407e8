/*
 * Drives the shop through its own buttons and checks that the money, items and sections afterwards
 * match what the widgets promised. The constructor prepares a player, waits for the shop's data,
 * records tips and opens the main window at the shop. A test then presses a button, steps frames
 * until the answer shows, and compares the player's balance with numbers read from the labels
 * beforehand. Where the server's side is altered with Change, the client learns of it only through
 * a new request or a new login, so one of these has to follow.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The shop with its real templates, tables and server: what it says is what the server does.</summary>
[Collection("Game")]
public sealed class ShopPageTests : TillTest
{
    /// <summary>
    /// Holds the first argument of each Tips_ShowEnum event. Tests compare the whole list, so a tip
    /// too many fails as well as a missing one.
    /// </summary>
    readonly List<object?> _tips = [];
    readonly List<string?> _told = [];

    public ShopPageTests()
    {
        // Set before a window is opened, because the tests expect the section ending in _CN and
        // prices in 元. The flag is static and outlives the test, so Dispose sets it back.
        QevFramework.Main.isCn = true;
        Prepare(player =>
        {
            // 5000 diamonds cover the dearest box below, which takes 2680. The mask has 63 bits
            // set and leaves out the highest one.
            player.Mission = new() { MissionId = 3 };
            (player.Currency.Diamonds, player.Currency.Coins, player.SystemMask) = (5000, 90000, (ulong)long.MaxValue);
            player.NextReset = 0;
        });
        // Both conditions must hold before the page opens: the offers of the day are valid and the
        // three chapter boxes, on whose number a test below counts, have come in.
        StepUntil(static () => Shop.DailyStoreInfo.IfDataValid && Shop.ChapterData.ChapterBoxDataList.Count == 3);
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => _tips.Add(tip.GetObject(0)));
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _told.Add(tip.GetString(0)));
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        GoTo("");
        // Drops what was logged while starting, so that a test looks only at what it causes
        // itself.
        Logged.Clear();
    }

    static ShopDataManager Shop => ShopDataManager.Instance;
    static ScrollRectBase Scroll => Scene.All<MainUIPageShop>().Single().ScrollPanel;
    static T Section<T>() where T : ShopItemCtrl => Scene.All<T>().First();
    /// <summary>
    /// Y grows upwards, so descending order lists the sections from top to bottom as the player
    /// sees them, whatever their order in the tree.
    /// </summary>
    static IEnumerable<string> Sections => Scene.All<ShopItemCtrl>().OrderByDescending(section => section.Node.Position.Y).Select(section => section.Node.Name);
    /// <summary>
    /// Hidden cells are left out. The list is a new one at each call, but its controls are the
    /// living ones, so a test may keep an offer and watch it change.
    /// </summary>
    static List<ShopDailyStoreOneCtrl> Offers => [.. Section<ShopDailyStoreCtrl>().m_itemLayout.Node.Children.Where(cell => cell.Active).Select(cell => cell.Get<ShopDailyStoreOneCtrl>()!)];

    [Fact]
    public void Whoever_is_sent_to_a_section_sees_it()
    {
        Assert.Equal(["ShopChapterBoxPanel", "ShopDailyStorePanel", "ShopTimeLimitSEquipUpBoxPanel", "ShopDiamondBoxPanel_CN", "ShopPurchaseDiamondPanel", "ShopDiamondToCoinPanel"], Sections);
        Assert.Equal(0, Scroll.Place.Y);
        GoTo("ShopDiamondToCoinPanel");
        // The section is the last of the page, so the jump can go no farther than the end of the
        // scroll range.
        Assert.Equal(Scroll.Reach.Y, Scroll.Place.Y, 3f);
        // An unknown name leads back to the top. The scroll stood at the end just before, so 0
        // can't be left over from earlier.
        GoTo("nowhere");
        Assert.Equal(0, Scroll.Place.Y, 3f);
        // Another page is shown first: the jump has to work from there too, not only within the
        // open shop.
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eBattle);
        GoTo("ShopPurchaseDiamondPanel");
        Assert.True(Scroll.Place.Y > 500);
        // Later changes leave the player where he is.
        QevGame.Event.PushEvent(EventType.GotoShop, "ShopDiamondToCoinPanel");
        Steps(60);
        // A place chosen by hand, away from the target of the last jump. If the update repeated
        // that jump, the scroll would leave 300 again.
        Scroll.Place = new(0, 300);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
        Steps(10);
        Assert.Equal(300, Scroll.Place.Y, 1f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_offer_of_the_day_costs_what_it_says_and_is_gone_then()
    {
        // An active PriceRoot marks an offer that costs something; the present of the day has it
        // switched off.
        var offer = Offers.First(cell => cell.PriceRoot.Active && cell.RewardItem.RewardData!.PropType != ItemType.eEquip);
        var item = offer.RewardItem.RewardData!;
        // The first character of the label is cut off before parsing, as "x120" would give 120.
        int price = int.Parse(offer.CostText.Text.Value[1..]);
        // Adds both currencies, so the test need not know in which one the offer is paid. This
        // holds only while the reward itself is neither gold nor diamonds.
        int Money() => User.Info.Gold + User.Info.Diamond;
        int before = Money();
        offer.ChildButton.onClick!();
        var question = Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel);
        Assert.Equal((item.DropId, $"x{price}"), (question.RewardItem.RewardData!.DropId, question.TextBtnOKCost.Text.Value));
        question.Button_OK.onClick!();
        StepUntil(() => offer.FinishRoot.Active);
        Assert.Equal(before - price, Money());
        // Requests still running must end first, so that the second tap meets a shop at rest.
        Settle();
        offer.ChildButton.onClick!();
        // Exactly one tip: the purchase itself gave none, and the tap on the sold offer is
        // answered with words and not with a second question.
        Assert.Equal([ETips.Tips_DailyStoreBought], _tips);
        Compare();
    }

    [Fact]
    public void An_offer_that_changes_while_he_thinks_is_not_bought()
    {
        var offer = Offers.First(cell => cell.PriceRoot.Active && cell.RewardItem.RewardData!.PropType != ItemType.eEquip);
        int gold = User.Info.Gold, diamonds = User.Info.Diamond;
        offer.ChildButton.onClick!();
        // Kept as a number and not as the offer, to tell the old list from the new one after the
        // request.
        uint price = Shop.GetDailyStoreList()[1].Price;
        // Raises each price on the server only. The question already open still stands for the old
        // one.
        Change(player => { foreach (var other in player.Store.Offers) other.Price++; });
        Shop.RequestShopGetInfo(null, null, ifForce: false);
        StepUntil(() => Shop.GetDailyStoreList()[1].Price != price);
        // The answer comes after the new list has arrived, so it agrees to an offer that no longer
        // exists in that form. It must end in a tip, with both currencies untouched.
        Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel).Button_OK.onClick!();
        Settle();
        Assert.Equal([ETips.Tips_IAPProductidError], _tips);
        Assert.Equal((gold, diamonds), (User.Info.Gold, User.Info.Diamond));
    }

    [Fact]
    public void The_first_present_is_free_and_the_next_ones_take_adverts()
    {
        // Single also checks that there is just one offer without a price.
        var gift = Offers.Single(cell => !cell.PriceRoot.Active);
        Assert.Equal((true, false, 1), (gift.FreeRoot.Active, gift.AdsRoot.Active, gift.RedDotCtrl.Value));
        int diamonds = User.Info.Diamond;
        gift.ChildButton.onClick!();
        StepUntil(() => !gift.FreeRoot.Active);
        Assert.Equal((true, false), (gift.AdsRoot.Active, gift.FinishRoot.Active));
        Assert.Equal(diamonds + gift.RewardItem.RewardData!.DropCount, User.Info.Diamond);
        Settle();
        // The next present is paid with an advert, and the tap can show one only when it is
        // loaded.
        StepUntil(static () => AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDailyStore1));
        gift.ChildButton.onClick!();
        var advert = (AdvertView)SdkDialog.Current!;
        // Finish is pressed only once Done shows, so that the advert counts as watched to its end.
        StepUntil(() => advert.Done.Active);
        advert.Finish.onClick!();
        StepUntil(() => gift.Text_AdsTime.Node.Active);
        // Twice the count, once for the free present and once for the advert. The red dot is out
        // because the next one has to be waited for.
        Assert.Equal((diamonds + 2 * gift.RewardItem.RewardData!.DropCount, 0), (User.Info.Diamond, gift.RedDotCtrl.Value));
        gift.ChildButton.onClick!();
        Assert.Single(_told);
        // 99 stands for a number beyond what a day allows. The cell gets 90 steps to notice it and
        // to show itself as finished.
        AdsPlatformHelper.SetAdsShowTimes(AdPlacement.eDailyStore1, 99);
        Steps(90);
        Assert.True(gift.FinishRoot.Active);
    }

    [Fact]
    public void Gold_costs_and_brings_what_the_shop_says()
    {
        var gold = Section<ShopDiamondToCoinCtrl>().CtrlList;
        Assert.True(gold[0].FreeRoot.Active);
        int coins = User.Info.Gold, diamonds = User.Info.Diamond;
        gold[0].ExchangeBtn.onClick!();
        StepUntil(() => !gold[0].FreeRoot.Active);
        // The assignment inside the tuple moves coins on to the new balance, so the wait and the
        // check of the paid exchange below count from there. Diamonds stay the same, since the
        // first exchange is free.
        Assert.Equal((coins += Shown(gold[0]), diamonds), (User.Info.Gold, User.Info.Diamond));
        gold[2].ExchangeBtn.onClick!();
        // Unlike the free exchange, the paid one asks first, and nothing is taken before OK.
        Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel).Button_OK.onClick!();
        StepUntil(() => User.Info.Gold != coins);
        Assert.Equal((coins + Shown(gold[2]), diamonds - int.Parse(gold[2].CostText.Text.Value)), (User.Info.Gold, User.Info.Diamond));
        Compare();

        static int Shown(DiamondToCoinOneCtrl offer) => int.Parse(offer.CountText.Value);
    }

    [Fact]
    public void A_pack_of_diamonds_brings_its_bonus_once()
    {
        var pack = Scene.All<PurchaseDiamondOneCtrl>()[0];
        Assert.True(pack.FirstBG.Active);
        // The expected balance is worked out before paying, from the labels: the pack plus its
        // extra diamonds for the first purchase.
        int diamonds = User.Info.Diamond + int.Parse(pack.CountText.Value) + int.Parse(pack.Text_ExtraDiamondCount.Value);
        Pay(pack.ExchangeBtn);
        // Waits for both, as the balance and the mark of the first purchase need not change in the
        // same frame.
        StepUntil(() => User.Info.Diamond == diamonds && !pack.FirstBG.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_box_of_a_chapter_is_sold_once()
    {
        var boxes = Section<ShopChapterBoxCtrl>();
        // On the first page there is only a way forward; the button back appears when the page has
        // turned, which is what the next wait relies on.
        Assert.Equal((false, true), (boxes.LastBoxBtn.Node.Active, boxes.NextBoxBtn.Node.Active));
        boxes.NextBoxBtn.onClick!();
        StepUntil(() => boxes.LastBoxBtn.Node.Active);
        // Rows count from 0, so this is the second of three boxes. Selling it leaves two.
        var box = boxes.BoxList.RowView(1)!.Get<ShopChapterBoxOneCtrl>()!;
        Assert.Equal(("30元", "150元"), (box.RealCostText.Value, box.OriginCostText.Value));
        Pay(box.PurchaseBtn);
        StepUntil(static () => Shop.ChapterData.ChapterBoxDataList.Count == 2);
        // He stands on the last page now.
        Assert.Equal((true, false), (boxes.LastBoxBtn.Node.Active, boxes.NextBoxBtn.Node.Active));
        Compare();
        // Marks the two boxes that are left as bought on the server. The request after it then
        // brings an empty list.
        Change(static player => { foreach (uint id in new uint[] { 1001, 1003 }) player.Spending.Ever[id] = 1; });
        Shop.RequestShopGetInfo(null, null, ifForce: false);
        StepUntil(static () => Shop.ChapterData.ChapterBoxDataList.Count == 0);
        // The layout gets a few frames to close the gap. With no box left the whole section goes,
        // and the offers of the day move to the top.
        Steps(5);
        Assert.Equal("ShopDailyStorePanel", Sections.First());
    }

    [Fact]
    public void The_small_shop_stops_the_game_and_closes_when_diamonds_were_bought_in_it()
    {
        QevGame.UI.OpenUI(WindowID.ShopPop);
        Steps(5);
        var window = Window<ShopPopUIPanelCtrl>(WindowID.ShopPop);
        Assert.Equal((true, 2), (GameModules.IsPaused, window.ShopRoot.Children.Count(section => section.Active)));
        // The sender decides: gold that was bought leaves the window open and the game paused,
        // while a pack of diamonds from this window closes it.
        QevGame.Event.PushEvent(EventType.PurchaseSuccess, Section<ShopDiamondToCoinCtrl>());
        Assert.True(GameModules.IsPaused);
        // Packs of the main page are in the scene too, so the one whose third ancestor is the root
        // of the small window is picked.
        QevGame.Event.PushEvent(EventType.PurchaseSuccess, Scene.All<PurchaseDiamondOneCtrl>().First(pack => pack.Node.Parent!.Parent!.Parent == window.ShopRoot));
        Assert.Equal((false, false), (GameModules.IsPaused, QevGame.UI.TryGetUI(WindowID.ShopPop, out _)));
    }

    [Fact]
    public void Without_a_network_there_are_no_offers_of_the_day()
    {
        Device.SimulateOffline = true;
        // The page needs some frames to notice that the network has gone, and as many to bring the
        // section back.
        Steps(90);
        Assert.DoesNotContain("ShopDailyStorePanel", Sections);
        Device.SimulateOffline = false;
        Steps(90);
        Assert.Contains("ShopDailyStorePanel", Sections);
    }

    /// <summary>Keys go before diamonds; what was inside is his, and the same can be had again.</summary>
    [Theory]
    [InlineData(0, 0, 80, 0)]
    [InlineData(0, 1, 0, 1)]
    [InlineData(1, 0, 300, 0)]
    [InlineData(1, 2, 0, 1)]
    [InlineData(2, 9, 2680, 0)]
    [InlineData(2, 12, 0, 10)]
    public void A_box_takes_what_its_button_says(int place, int keys, int diamonds, int usedKeys)
    {
        // The keys must be there before the buttons are read, since they decide which one is
        // shown. Nine keys do not open the box for ten: 2680 diamonds are paid and the nine stay.
        // Of twelve, ten are used and the button then reads 2/10.
        GiveKeys(keys);
        var draw = Section<ShopDiamondBoxCtrl>().ShopDiamondBox[place].Draw;
        Assert.Equal(usedKeys > 0 ? draw.KeyBtn : draw.DiamondBtn, draw.Shown);
        Assert.Equal(usedKeys > 0 ? $"{keys}/{usedKeys}" : $"x{diamonds}", (usedKeys > 0 ? draw.KeyConstText : draw.CostText).Text.Value);
        int before = User.Info.Diamond, owned = EquipManager.Instance.Equips.Count;
        draw.Shown.onClick!();
        // While he waits a second tap does nothing.
        draw.Shown.onClick!();
        var drawn = Drawn();
        // Also catches a second tap that counts: the small box would then have taken 160 diamonds
        // instead of 80.
        Assert.Equal((before - diamonds, owned + drawn.drops.Count), (User.Info.Diamond, EquipManager.Instance.Equips.Count));
        Assert.Equal((place == 2 ? 10 : 1, place == 0 ? OpenBoxKind.eSmallBox : OpenBoxKind.eLargeBox), (drawn.drops.Count, drawn.kind));
        // The label is brought up to date even when diamonds were paid and the button with the key
        // is not the one shown.
        Assert.Equal($"{keys - usedKeys}/{(place == 2 ? 10 : 1)}", draw.KeyConstText.Text.Value);
        Compare();
    }

    [Fact]
    public void The_box_of_the_week_counts_down_to_its_star_and_leaves_with_the_week()
    {
        var box = Section<ShopTimeLimitSEquipUpBoxPanel>();
        int diamonds = User.Info.Diamond, star = Shop.GetSuperEquipSuperCount();
        box.DrawTen.Shown.onClick!();
        Assert.Equal((10, ShopBoxType.eSUpEquipTen), (Drawn().drops.Count, Drawn().again));
        Assert.Equal(diamonds - 2680, User.Info.Diamond);
        // Asks only for a change of the counter, not for a certain number; the text of the box
        // must then name the new value.
        Assert.NotEqual(star, Shop.GetSuperEquipSuperCount());
        Assert.Contains($"{Shop.GetSuperEquipSuperCount()}", box.BoxDesc4.Value);
        Compare();
        // Changes the client's own data without a request, so the section has to watch the time by
        // itself to leave.
        Shop.SuperEquipData!.EndTimestamp = (ulong)GameUtils.TimeMgr.FakeServeUTC;
        Steps(90);
        Assert.DoesNotContain("ShopTimeLimitSEquipUpBoxPanel", Sections);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_advert_opens_a_box_and_the_next_one_lets_wait()
    {
        var box = (ShopDiamondBoxSmallCtrl)Section<ShopDiamondBoxCtrl>().ShopDiamondBox[0];
        // The button may come later than the page, so the test waits for it before reading the
        // time and the red dot.
        StepUntil(() => box.AdBtn.Node.Active);
        Assert.Equal((false, 1), (box.Text_FreeTime.Node.Active, box.RedDotCtrl_Ad.Value));
        int diamonds = User.Info.Diamond;
        box.AdBtn.onClick!();
        var advert = (AdvertView)SdkDialog.Current!;
        StepUntil(() => advert.Done.Active);
        advert.Finish.onClick!();
        Assert.Single(Drawn().drops);
        Assert.Equal((false, true, diamonds), (box.AdBtn.Node.Active, box.Text_FreeTime.Node.Active, User.Info.Diamond));
    }

    [Fact]
    public void Who_has_drawn_too_often_or_has_too_little_is_told_so()
    {
        var boxes = Section<ShopDiamondBoxCtrl>().ShopDiamondBox;
        // Each number is one too small for its box: no small draw left, nine where ten are needed,
        // and 299 diamonds for a price of 300. The last gives the lackCount of 1 below.
        Change(static player => (player.Boxes.SmallLeft, player.Boxes.TenLeft, player.Currency.Diamonds) = (0, 9, 299));
        LogIn();
        StepUntil(static () => Shop.GetBoxRemainTimes(1) == 0);
        boxes[0].Draw.DiamondBtn.onClick!();
        boxes[2].Draw.DiamondBtn.onClick!();
        Assert.Equal(2, _told.Count);
        boxes[1].Draw.DiamondBtn.onClick!();
        Assert.Equal(1, ((PopMaterialNeededPanelCtrl.MaterialNeededData)Window<UIBase>(WindowID.PopMaterialNeededPanel).TransferData!).lackCount);
        // The refusals came without a request, so nothing is being waited for.
        Assert.False(IsWaiting);
    }

    /// <summary>What the open box shows.</summary>
    static OpenBoxParam Drawn()
    {
        // The window opens only when the draw has been answered, so every check on money or items
        // after this call sees the new state.
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.OpenRewardBoxPanel, out _));
        return (OpenBoxParam)Window<UIBase>(WindowID.OpenRewardBoxPanel).TransferData!;
    }

    /// <summary>To both kinds of boxes.</summary>
    void GiveKeys(int count)
    {
        // Adds one row each for items 6 and 7, also when the count is 0. Login hands them to the
        // client, and the event after it makes the buttons choose anew between keys and diamonds.
        Change(player => player.Items.AddRange(new uint[] { 6, 7 }.Select(id => new Proto.Common.ItemDto { RowId = id, ItemId = id, Count = (uint)count })));
        LogIn();
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
        Steps(10);
    }

    static void GoTo(string section)
    {
        QevGame.Event.PushEvent(EventType.GotoShop, section);
        // Gives the scroll time to come to rest, so that tests can read its place at once.
        Steps(60);
    }

    /// <summary>All that was asked is answered.</summary>
    static void Settle()
    {
        // The steps come first so that a request just caused can set out. Otherwise IsWaiting
        // could be false before anything was asked.
        Steps(5);
        StepUntil(static () => !IsWaiting);
    }

    public override void Dispose()
    {
        base.Dispose();
        QevFramework.Main.isCn = false;
        GC.SuppressFinalize(this);
    }
}
