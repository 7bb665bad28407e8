/*
 * Runs the whole shop page with real templates, tables and server and checks that prices, presents
 * and boxes do what they show. The constructor prepares a player, waits for the shop's data and
 * opens the page, and each test then presses buttons found through Section, Offers or Scene. A
 * press mostly sends a request, so tests wait with StepUntil or Settle before they compare.
 * Messages to the player are gathered in _tips and _told by event receivers. The last large test
 * is about the scroll place, which must hold while sections go and return.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The shop with its real templates, tables and server: what it says is what the server does.</summary>
[Collection("Game")]
public sealed partial class ShopPageTests : TillTest
{
    /// <summary>
    /// Tips known by an enum value land here and plain texts in _told. Both grow through a test, so
    /// an exact comparison also proves that nothing else was said.
    /// </summary>
    readonly List<object?> _tips = [];
    readonly List<string?> _told = [];

    /// <summary>
    /// The edition is set before the page is built, because it decides which sections appear.
    /// Mission 3 gives the three chapter boxes that the wait below counts.
    /// </summary>
    public ShopPageTests()
    {
        QevFramework.Main.isCn = true;
        Prepare(player =>
        {
            player.Mission = new() { MissionId = 3 };
            (player.Currency.Diamonds, player.Currency.Coins, player.SystemMask) = (5000, 90000, (ulong)long.MaxValue);
            player.NextReset = 0;
        });
        // The offers and chapter boxes come with an answer after the login. Opened earlier, the
        // page would lack their sections.
        StepUntil(static () => Shop.DailyStoreInfo.IfDataValid && Shop.ChapterData.ChapterBoxDataList.Count == 3);
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => _tips.Add(tip.GetObject(0)));
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _told.Add(tip.GetString(0)));
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        GoTo("");
        // Drops what was logged while starting, so a test judges only its own steps.
        Logged = [];
    }

    static ShopDataManager Shop => ShopDataManager.Instance;
    /// <summary>
    /// Throws unless exactly one shop page exists.
    /// </summary>
    static ScrollRectBase Scroll => Scene.All<MainUIPageShop>().Single().ScrollPanel;
    static T Section<T>() where T : ShopItemCtrl => Scene.All<T>().First();
    /// <summary>
    /// From top to bottom as the player reads them, whatever the order in the scene. A higher
    /// section has the greater Y.
    /// </summary>
    static IEnumerable<string> Sections => Scene.All<ShopItemCtrl>().OrderByDescending(section => section.Node.Position.Y).Select(section => section.Node.Name);
    /// <summary>
    /// Cells that are switched off hold no offer and are left out.
    /// </summary>
    static List<ShopDailyStoreOneCtrl> Offers => [.. Section<ShopDailyStoreCtrl>().m_itemLayout.Node.Children.Where(cell => cell.Active).Select(cell => cell.Get<ShopDailyStoreOneCtrl>()!)];

    [Fact]
    public void Whoever_is_sent_to_a_section_sees_it()
    {
        Assert.Equal(["ShopChapterBoxPanel", "ShopDailyStorePanel", "ShopTimeLimitSEquipUpBoxPanel", "ShopDiamondBoxPanel_CN", "ShopPurchaseDiamondPanel", "ShopDiamondToCoinPanel"], Sections);
        Assert.Equal(0, Scroll.Place.Y);
        GoTo("ShopDiamondToCoinPanel");
        // The last section cannot reach the upper edge of the page, so the scrolling stops at its
        // end.
        Assert.Equal(Scroll.Reach.Y, Scroll.Place.Y, 3f);
        // A name that no section bears leads back to the top.
        GoTo("nowhere");
        Assert.Equal(0, Scroll.Place.Y, 3f);
        // Leaves for another page first, so the next jump has to change the page and scroll as
        // well.
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eBattle);
        GoTo("ShopPurchaseDiamondPanel");
        Assert.True(Scroll.Place.Y > 500);
        // Later changes leave the player where he is.
        QevGame.Event.PushEvent(EventType.GotoShop, "ShopDiamondToCoinPanel");
        Steps(60);
        Scroll.Place = new(0, 300);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
        Steps(10);
        // The earlier jump to the coins is finished; were it still remembered, the rebuilt page
        // would scroll down again.
        Assert.Equal(300, Scroll.Place.Y, 1f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_offer_of_the_day_costs_what_it_says_and_is_gone_then()
    {
        var offer = Offers.First(cell => cell.PriceRoot.Active && cell.RewardItem.RewardData!.PropType != ItemType.eEquip);
        var item = offer.RewardItem.RewardData!;
        // Cuts off the leading x, so x40 becomes 40.
        int price = int.Parse(offer.CostText.Text.Value[1..]);
        // The offer may cost gold or diamonds, so the sum covers both. It holds only while the
        // thing bought is neither of them.
        int Money() => User.Info.Gold + User.Info.Diamond;
        int before = Money();
        offer.ChildButton.onClick!();
        // The tap only opens this question; the purchase is sent when it is confirmed.
        var question = Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel);
        Assert.Equal((item.DropId, $"x{price}"), (question.RewardItem.RewardData!.DropId, question.TextBtnOKCost.Text.Value));
        question.Button_OK.onClick!();
        StepUntil(() => offer.FinishRoot.Active);
        Assert.Equal(before - price, Money());
        // A tap while the game still waits does nothing, so the second tap has to come after the
        // answer.
        Settle();
        offer.ChildButton.onClick!();
        Assert.Equal([ETips.Tips_DailyStoreBought], _tips);
        Compare();
    }

    [Fact]
    public void An_offer_that_changes_while_he_thinks_is_not_bought()
    {
        var offer = Offers.First(cell => cell.PriceRoot.Active && cell.RewardItem.RewardData!.PropType != ItemType.eEquip);
        int gold = User.Info.Gold, diamonds = User.Info.Diamond;
        offer.ChildButton.onClick!();
        uint price = Shop.GetDailyStoreList()[1].Price;
        // Every price goes up by one, so the offer in question has changed whichever it is, and
        // watching a single other one is enough.
        Change(player => { foreach (var other in player.Store.Offers) other.Price++; });
        Shop.RequestShopGetInfo(null, null, ifForce: false);
        StepUntil(() => Shop.GetDailyStoreList()[1].Price != price);
        // The question is still open with the old price. Confirming it must end in a tip, with
        // neither currency touched.
        Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel).Button_OK.onClick!();
        Settle();
        Assert.Equal([ETips.Tips_IAPProductidError], _tips);
        Assert.Equal((gold, diamonds), (User.Info.Gold, User.Info.Diamond));
    }

    [Fact]
    public void The_first_present_is_free_and_the_next_ones_take_adverts()
    {
        // Exactly one cell has no price, and that is the present.
        var gift = Offers.Single(cell => !cell.PriceRoot.Active);
        Assert.Equal((true, false, 1), (gift.FreeRoot.Active, gift.AdsRoot.Active, gift.RedDotCtrl.Value));
        int diamonds = User.Info.Diamond;
        gift.ChildButton.onClick!();
        StepUntil(() => !gift.FreeRoot.Active);
        Assert.Equal((true, false), (gift.AdsRoot.Active, gift.FinishRoot.Active));
        Assert.Equal(diamonds + gift.RewardItem.RewardData!.DropCount, User.Info.Diamond);
        Settle();
        // An advert needs time to load, and the tap shows one only if it is ready.
        StepUntil(static () => AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDailyStore1));
        gift.ChildButton.onClick!();
        var advert = (AdvertView)SdkDialog.Current!;
        StepUntil(() => advert.Done.Active);
        advert.Finish.onClick!();
        StepUntil(() => gift.Text_AdsTime.Node.Active);
        // The free one and the one for the advert bring the same amount: a present of 20 would
        // make 40 in all.
        Assert.Equal((diamonds + 2 * gift.RewardItem.RewardData!.DropCount, 0), (User.Info.Diamond, gift.RedDotCtrl.Value));
        // The pause is running, so this tap gives a message and no advert.
        gift.ChildButton.onClick!();
        Assert.Single(_told);
        // Now the views are used up, which ends the offer for the day instead of pausing it.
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
        // The sum is stored in coins as well as compared, because the next wait and the last
        // comparison start from the new amount.
        Assert.Equal((coins += Shown(gold[0]), diamonds), (User.Info.Gold, User.Info.Diamond));
        // This one costs diamonds, so it asks first; the free one did not.
        gold[2].ExchangeBtn.onClick!();
        Window<PopCommonUIPanelCtrl>(WindowID.PopListCommonUIPanel).Button_OK.onClick!();
        // Works only because coins was raised above. With the old amount it would be true at once.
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
        int diamonds = User.Info.Diamond + int.Parse(pack.CountText.Value) + int.Parse(pack.Text_ExtraDiamondCount.Value);
        Pay(pack.ExchangeBtn);
        // Waits for both, as the diamonds and the mark of the first purchase need not change in
        // the same step.
        StepUntil(() => User.Info.Diamond == diamonds && !pack.FirstBG.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_box_of_a_chapter_is_sold_once()
    {
        var boxes = Section<ShopChapterBoxCtrl>();
        Assert.Equal((false, true), (boxes.LastBoxBtn.Node.Active, boxes.NextBoxBtn.Node.Active));
        // The box of the latest chapter comes first: 1003 % 100 is 3, the mission set in the
        // constructor.
        Assert.Equal(3, Shop.ChapterData.ChapterBoxDataList[0].UnlockTableId % 100);
        boxes.NextBoxBtn.onClick!();
        StepUntil(() => boxes.LastBoxBtn.Node.Active);
        var box = boxes.BoxList.RowView(1)!.Get<ShopChapterBoxOneCtrl>()!;
        Assert.Equal(("30元", "120元"), (box.RealCostText.Value, box.OriginCostText.Value));
        // The server could sell it as another product.
        var data = Shop.ChapterData.ChapterBoxDataList[1];
        string product = data.ProductId;
        // The price shown follows the product of the data and not the table's row. The product is
        // put back before paying, or another one would be bought.
        data.ProductId = "com.quarn.vendrix_c12";
        box.SetData(data);
        Assert.Equal("98元", box.RealCostText.Value);
        data.ProductId = product;
        box.SetData(data);
        Pay(box.PurchaseBtn);
        // The middle box is sold, which leaves 1003 and 1001.
        StepUntil(static () => Shop.ChapterData.ChapterBoxDataList.Count == 2);
        // He stands on the last page now.
        Assert.Equal((true, false), (boxes.LastBoxBtn.Node.Active, boxes.NextBoxBtn.Node.Active));
        Compare();
        // Marks the two boxes that are left as bought on the server. With none left the whole
        // section goes, and the offers of the day move up.
        Change(static player => { foreach (uint id in new uint[] { 1001, 1003 }) player.Spending.Ever[id] = 1; });
        Shop.RequestShopGetInfo(null, null, ifForce: false);
        StepUntil(static () => Shop.ChapterData.ChapterBoxDataList.Count == 0);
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
        // Coins bought with diamonds are no reason to close; only a pack of diamonds is.
        QevGame.Event.PushEvent(EventType.PurchaseSuccess, Section<ShopDiamondToCoinCtrl>());
        Assert.True(GameModules.IsPaused);
        // The main page beneath has packs of the same type, so the one whose third parent is this
        // window's root is chosen.
        QevGame.Event.PushEvent(EventType.PurchaseSuccess, Scene.All<PurchaseDiamondOneCtrl>().First(pack => pack.Node.Parent!.Parent!.Parent == window.ShopRoot));
        Assert.Equal((false, false), (GameModules.IsPaused, QevGame.UI.TryGetUI(WindowID.ShopPop, out _)));
    }

    [Fact]
    public void A_new_day_brings_new_offers_to_the_open_shop()
    {
        // Puts the reset far into the past. It is due until the client has fetched a new time,
        // which the wait shows.
        Shop.DailyStoreInfo.SetSystemResetTime(1);
        StepUntil(static () => !Shop.IsDailyStoreResetDue());
        Steps(10);
        Assert.Contains("ShopDailyStorePanel", Sections);
    }

    [Fact]
    public void Without_a_network_there_are_no_offers_of_the_day()
    {
        Device.SimulateOffline = true;
        Steps(90);
        Assert.DoesNotContain("ShopDailyStorePanel", Sections);
        Device.SimulateOffline = false;
        Steps(90);
        Assert.Contains("ShopDailyStorePanel", Sections);
    }

    /// <summary>A tap that was meant for one price would pay another.</summary>
    [Fact]
    public void Offers_that_go_and_come_again_move_nothing_that_he_looks_at()
    {
        const string offers = "ShopDailyStorePanel";
        // This window opens by itself and would lie over the buttons, so no section could be
        // touched.
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.LoginActivityPanel, out _));
        QevGame.UI.CloseUI(WindowID.LoginActivityPanel);
        // Goes on past the end so that the last round stands exactly there: with a reach of 1000
        // the places are 0, 400, 800 and 1000.
        for (float place = 0; place < Scroll.Reach.Y + 400; place += 400)
        {
            Scroll.Place = new(0, Math.Min(place, Scroll.Reach.Y));
            Steps(2);
            var before = Ways();
            // The topmost section still in sight, not counting the offers. A way of -120 with a
            // height of 200 leaves 80 to see; with -250 it is above the page.
            string seen = Sections.First(name => name != offers && before[name] + Scene.All<ShopItemCtrl>().Single(section => section.Node.Name == name).ItemSize.Y > 0);
            // The sections under the offers, which move up when these go.
            string[] below = [.. Sections.SkipWhile(static name => name != offers).Skip(1)];
            Device.SimulateOffline = true;
            StepUntil(static () => !Sections.Contains(offers));
            // What takes their place draws for diamonds without a question.
            Assert.Empty(Reached().Intersect(below));
            // The touch is held back only for a while; after these steps something must be within
            // reach again.
            Steps(60);
            Assert.NotEmpty(Reached());
            // Nothing stands above the first section.
            if (Scroll.Place.Y > 0) Assert.Equal(before[seen], Ways()[seen], 1f);
            Device.SimulateOffline = false;
            StepUntil(static () => Sections.Contains(offers));
            Steps(60);
            // With the offers back, every section has to stand where it stood before, in sight or
            // not.
            foreach (var (section, way) in Ways()) Assert.Equal(before[section], way, 1f);
        }
        Assert.Empty(Errors);

        // With a button that a finger can touch.
        static IEnumerable<string> Reached() => Scene.All<ShopItemCtrl>().Select(static section => section.Node).Where(static section =>
            Scene.All<ButtonCtrl>().Any(button => button.Node.IsWithin(section) && Canvases.Touched(GameUtils.GetWorldRect(button.Node.Box!).Center) == button.Node))
            .Select(static section => section.Name);

        // From the upper edge of the page.
        static Dictionary<string, float> Ways() =>
            Scene.All<ShopItemCtrl>().ToDictionary(static section => section.Node.Name, static section => -section.Node.Box!.AnchoredPosition.Y - Scroll.Place.Y);
    }

    /// <summary>
    /// The scrolling takes several steps, so the place may be read only after them.
    /// </summary>
    static void GoTo(string section)
    {
        QevGame.Event.PushEvent(EventType.GotoShop, section);
        Steps(60);
    }

    /// <summary>All that was asked is answered.</summary>
    static void Settle()
    {
        // A request just made may not count as waiting yet. Without these steps the wait could end
        // before it began.
        Steps(5);
        StepUntil(static () => !IsWaiting);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The edition is shared by all tests of the process, so it has to be put back for those
        // that follow.
        QevFramework.Main.isCn = false;
        GC.SuppressFinalize(this);
    }
}
