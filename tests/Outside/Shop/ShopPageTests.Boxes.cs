/*
 * Draws from the equipment boxes of the shop page and compares the price on the button with what
 * was taken and what came out. GiveKeys changes the player's record and logs in again, a press on
 * the shown button starts the draw, and Drawn waits for the reward window and reads the result
 * from its TransferData. Boxes with an end are tested by moving their time stamps in the client's
 * data against the fake server clock. The constructor, the lists of messages and the helpers for
 * sections are shared with the other tests of the page.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

// The boxes of equipment.
public sealed partial class ShopPageTests
{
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
        // Must come before the section is looked at, since the button decides between keys and
        // diamonds by what the player owns.
        GiveKeys(keys);
        var draw = Section<ShopDiamondBoxCtrl>().ShopDiamondBox[place].Draw;
        Assert.Equal(usedKeys > 0 ? draw.KeyBtn : draw.DiamondBtn, draw.Shown);
        // With 2 keys the single large box reads 2/1. The ten draw with 9 keys reads x2680,
        // because keys pay for the whole draw or for nothing; with 12 it reads 12/10.
        Assert.Equal(usedKeys > 0 ? $"{keys}/{usedKeys}" : $"x{diamonds}", (usedKeys > 0 ? draw.KeyConstText : draw.CostText).Text.Value);
        int before = User.Info.Diamond, owned = EquipManager.Instance.Equips.Count;
        draw.Shown.onClick!();
        // While he waits a second tap does nothing.
        draw.Shown.onClick!();
        var drawn = Drawn();
        // Read after both taps: a second draw would have taken the price twice and added more
        // pieces than the window shows.
        Assert.Equal((before - diamonds, owned + drawn.drops.Count), (User.Info.Diamond, EquipManager.Instance.Equips.Count));
        // Places 1 and 2 open the same kind of box; only the number of draws differs.
        Assert.Equal((place == 2 ? 10 : 1, place == 0 ? OpenBoxKind.eSmallBox : OpenBoxKind.eLargeBox), (drawn.drops.Count, drawn.kind));
        // The key text is kept up to date even when diamonds were paid: 12 keys leave 2/10, and 9
        // keys stay 9/10.
        Assert.Equal($"{keys - usedKeys}/{(place == 2 ? 10 : 1)}", draw.KeyConstText.Text.Value);
        Compare();
    }

    [Fact]
    public void The_box_of_the_week_counts_down_to_its_star_and_leaves_with_the_week()
    {
        var box = Section<ShopTimeLimitSEquipUpBoxPanel>();
        int diamonds = User.Info.Diamond, star = Shop.GetSuperEquipSuperCount();
        box.DrawTen.Shown.onClick!();
        // Both calls read the same window, which stays open after the draw.
        Assert.Equal((10, ShopBoxType.eSUpEquipTen), (Drawn().drops.Count, Drawn().again));
        Assert.Equal(diamonds - 2680, User.Info.Diamond);
        // Only a change is asked for, not a direction; the next check ties the text to whatever
        // the new count is.
        Assert.NotEqual(star, Shop.GetSuperEquipSuperCount());
        Assert.Contains($"{Shop.GetSuperEquipSuperCount()}", box.BoxDesc4.Value);
        Compare();
        // The end is put at the present moment of the fake server clock, and the steps after it
        // give the page time to notice.
        Shop.SuperEquipData!.EndTimestamp = (ulong)GameUtils.TimeMgr.FakeServeUTC;
        Steps(90);
        Assert.DoesNotContain("ShopTimeLimitSEquipUpBoxPanel", Sections);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_advert_opens_a_box_and_the_next_one_lets_wait()
    {
        var box = (ShopDiamondBoxSmallCtrl)Section<ShopDiamondBoxCtrl>().ShopDiamondBox[0];
        StepUntil(() => box.AdBtn.Node.Active);
        // While an advert can be had there is a dot and no text about a pause; after the draw it
        // is the other way round.
        Assert.Equal((false, 1), (box.Text_FreeTime.Node.Active, box.RedDotCtrl_Ad.Value));
        int diamonds = User.Info.Diamond;
        box.AdBtn.onClick!();
        var advert = (AdvertView)SdkDialog.Current!;
        StepUntil(() => advert.Done.Active);
        // The game waits for something else just then.
        Shop.RequestShopGetInfo(null, null, ifForce: true);
        // The reload just begun may still be unanswered here, and the reward for the advert has to
        // come all the same.
        advert.Finish.onClick!();
        Assert.Single(Drawn().drops);
        Assert.Equal((false, true, diamonds), (box.AdBtn.Node.Active, box.Text_FreeTime.Node.Active, User.Info.Diamond));
    }

    /// <summary>What he sees of the pause counts: its end brings new adverts.</summary>
    [Fact]
    public void Without_adverts_nobody_is_offered_one()
    {
        var box = (ShopAdvertBoxBase)Section<ShopDiamondBoxCtrl>().ShopDiamondBox[1];
        // Far more views than a day would hold, so the adverts count as used up.
        AdsPlatformHelper.SetAdsShowTimes(AdPlacement.eDiamondBoxLarge, 10_000);
        WaitFor(1000);
        // Used up alone does not make the button gray: with 1000 seconds of pause left the gray is
        // off, and at 0 seconds it is on.
        Assert.False(box.m_adGray.Node.Active);
        WaitFor(0);
        Assert.Equal((true, true), (box.m_adGray.Node.Active, box.AdBtn.Node.Active));

        // Moves the end of the pause instead of letting time pass, then gives the page 90 steps to
        // read it.
        static void WaitFor(int seconds)
        {
            Shop.LargeBoxInfo.TimeStamp = (ulong)(GameUtils.TimeMgr.FakeServeUTC + seconds);
            Steps(90);
        }
    }

    [Fact]
    public void Who_has_drawn_too_often_or_has_too_little_is_told_so()
    {
        var boxes = Section<ShopDiamondBoxCtrl>().ShopDiamondBox;
        // Each value fails by the least amount: no small box left, 9 draws where ten are needed,
        // and 299 diamonds for a box of 300.
        Change(static player => (player.Boxes.SmallLeft, player.Boxes.TenLeft, player.Currency.Diamonds) = (0, 9, 299));
        LogIn();
        // The login brings the new counts a little later. A tap before that would still draw by
        // the old ones.
        StepUntil(static () => Shop.GetBoxRemainTimes(1) == 0);
        boxes[0].Draw.DiamondBtn.onClick!();
        boxes[2].Draw.DiamondBtn.onClick!();
        Assert.Equal(2, _told.Count);
        boxes[1].Draw.DiamondBtn.onClick!();
        // The box costs 300 and he has 299, so the window names 1 as lacking.
        Assert.Equal(1, ((PopMaterialNeededPanelCtrl.MaterialNeededData)Window<UIBase>(WindowID.PopMaterialNeededPanel).TransferData!).lackCount);
        // All three taps were turned down without leaving a request open.
        Assert.False(IsWaiting);
    }

    /// <summary>All that the table knows of a box, the best first.</summary>
    [Theory]
    [InlineData(1, "6 28 66", 54)]
    [InlineData(2, "14 36 50", 66)]
    public void The_odds_of_a_box_name_every_piece(int box, string rates, int pieces)
    {
        QevGame.UI.OpenUI(WindowID.UpBoxRatePanel, new RatePanelArgs(box));
        Steps(10);
        var blocks = Window<UpBoxRatePanelCtrl>(WindowID.UpBoxRatePanel).Qualities.ContentRoot.Children.Where(block => block.Active).Select(block => block.Get<UpBoxLayoutItem>()!).ToList();
        // Keeps only the digits, so the percent sign and any words do not matter. A rate with a
        // fraction would show up wrong here: 6.5 would read as 65.
        Assert.Equal(rates, string.Join(' ', blocks.Select(block => new string([.. block.Text_Rate.Value.Where(char.IsDigit)]))));
        // Only active icons count, as the ones that are switched off show no piece.
        Assert.Equal(pieces, blocks.Sum(block => block.ContentRoot.Children.Count(icon => icon.Active)));
        // The next one begins afresh.
        QevGame.UI.CloseUI(WindowID.UpBoxRatePanel);
        // This call passes a RatePanelKind instead of RatePanelArgs, and the panel then fills a
        // list of lines instead of blocks by quality.
        QevGame.UI.OpenUI(WindowID.UpBoxRatePanel, RatePanelKind.ShopSEquipUpBox);
        Steps(10);
        // Sorted from top to bottom by place, because the order in which the scene finds the lines
        // need not be the order on the screen.
        var lines = Scene.All<UpBoxRatePanelScrollerItemCtrl>().OrderByDescending(line => line.Node.Position.Y).ToList();
        Assert.Equal((false, true, false), (lines[0].rateRoot.Active, lines[1].rateRoot.Active, Scene.All<UpBoxLayoutItem>().Count > 0));
        Assert.Empty(Errors);
    }

    /// <summary>Boxes with better odds, and the boxes outside of China: no player of this edition sees them.</summary>
    [Fact]
    public void Other_editions_have_their_own_boxes()
    {
        // The constructor had switched it on. The page picks the other boxes up by itself within
        // the steps below.
        QevFramework.Main.isCn = false;
        UpBoxManager.Instance.UpBoxDataDic[Const.ActivityID.MonthlyUpBoxID] = new(7, 30, (ulong)GameUtils.TimeMgr.FakeServeUTC + 4000, 0, [3010103]);
        Steps(90);
        // The first two sections are the same in both editions, so they are skipped. The diamond
        // boxes have a name of their own here.
        Assert.Equal(["ShopTimeLimitSEquipUpBoxPanel", "ShopMonthlyEquipUpBoxPanel", "ShopDiamondBoxPanel"], Sections.Skip(2).Take(3));
        var box = Section<ShopEquipMonthlyUpBoxCtrl>();
        Assert.Contains("7", box.RemainCountPurple.Value);
        Assert.Contains("30", box.RemainCountDivine.Value);
        Assert.False(Section<ShopDiamondBoxCtrl>().ShopDiamondBox[0].Text_DailyRemainTimeCount.Node.Active);
        UpBoxManager.Instance.EndTimeRequest(Const.ActivityID.MonthlyUpBoxID);
        Steps(5);
        Assert.DoesNotContain("ShopMonthlyEquipUpBoxPanel", Sections);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_box_of_Christmas_is_advertised_until_it_ends()
    {
        const int Box = Const.ActivityID.ChristmasUpBox_B;
        var sections = new List<string?>();
        QevGame.Event.AddReceiver(EventType.GotoShop, to => sections.Add(to.GetString(0)));
        // 1 December 2026, 16:00 UTC: in China the second has begun.
        UpBoxManager.Instance.UpBoxDataDic[Box] = new(7, 30, 4102444800, 1796140800, [3010103]);
        QevGame.UI.OpenUI(WindowID.ChristmasUpBoxAdsPanel, Box);
        var window = Window<ChristmasUpBoxAdsCtrl>(WindowID.ChristmasUpBoxAdsPanel);
        // The start moves to the next day in UTC+8. The end is midnight UTC, which is eight in the
        // morning there, so its date stays.
        Assert.Equal("12/02/2026-01/01/2100(UTC+8)", window.TimeText.Value);
        window.GotoBtn.onClick!();
        Assert.Equal(["ShopChristmasEquipUpPanel"], sections);
        Assert.Empty(Errors);

        // Without its box it says that all is over, and can still be closed.
        UpBoxManager.Instance.EndTimeRequest(Box);
        QevGame.UI.OpenUI(WindowID.ChristmasUpBoxAdsPanel, Box);
        window = Window<ChristmasUpBoxAdsCtrl>(WindowID.ChristmasUpBoxAdsPanel);
        // The box is gone, so the button gives a message and leaves the window open, as the press
        // on CloseMask needs.
        window.GotoBtn.onClick!();
        Assert.Single(_told);
        window.CloseMask.onClick!();
        Assert.False(QevGame.UI.TryGetUI(WindowID.ChristmasUpBoxAdsPanel, out _));
    }

    /// <summary>What the open box shows.</summary>
    static OpenBoxParam Drawn()
    {
        // The window opens only when the draw was answered, so this also waits for the server.
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.OpenRewardBoxPanel, out _));
        return (OpenBoxParam)Window<UIBase>(WindowID.OpenRewardBoxPanel).TransferData!;
    }

    /// <summary>To both kinds of boxes.</summary>
    void GiveKeys(int count)
    {
        // Changes the server's record, which the client learns only through the login. With a
        // count of 0 the rows are still added.
        Change(player => player.Items.AddRange(new uint[] { 6, 7 }.Select(id => new Proto.Common.ItemDto { RowId = id, ItemId = id, Count = (uint)count })));
        LogIn();
        // The page redraws its buttons on this event; without it they could still show the price
        // from before the keys.
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
        Steps(10);
    }
}
