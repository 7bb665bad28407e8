/*
 * Checks windows and cells for equipment, talents and the shop, along with the EquipManager rules
 * they show. Most tests build a component by hand, with Put supplying its parts, then call OnInit,
 * SetData and OnShow themselves, as no real page does it for them. Where a player is needed,
 * Prepare sets up his state, and a LogIn after it brings that state into the managers. Buttons are
 * pressed by calling their onClick directly.
 */
using Brimwold.UI;
using Proto.Common;

namespace Brimwold.Toolkit.Tests;

/// <summary>What other editions show of equipment, talents and the shop.</summary>
[Collection("Game")]
public sealed class EquipmentPageTests : NetTest
{
    /// <summary>
    /// The quality is added to this number to get the id of a piece: quality 9 is 3010409.
    /// </summary>
    const int Gun = 3010400;

    /// <summary>
    /// Quality 9 goes back to 7, and 6 to 4. At 7 or 3 nothing is given, since the piece is already
    /// where its colour begins. Levels are paid back only above the last value: from 60 down to 50
    /// in the first row, nothing at exactly 50 in the second.
    /// </summary>
    [Theory]
    [InlineData(9, 60, 7, 50)]
    [InlineData(9, 50, 7, 0)]
    [InlineData(6, 35, 4, 30)]
    [InlineData(7, 50, 0, 0)]
    [InlineData(3, 5, 0, 0)]
    public void A_piece_goes_back_to_where_its_colour_begins(int quality, int level, int becomes, int paidBackFrom)
    {
        var store = EquipManager.Instance;
        var items = store.GetQualityBreakDownItems(new(new EquipOneInfo { EquipID = Gun + quality, Level = level }));
        List<(int, int)> expected = becomes == 0 ? [] : [(Gun + becomes, 1)];
        if (paidBackFrom > 0)
        {
            // The totals count from the first level, so their difference is the price of just the
            // levels that are lost.
            expected.Add((2, store.GetLevelUpTotalCost(level) - store.GetLevelUpTotalCost(paidBackFrom)));
            expected.Add((31, store.GetLevelUpTotalCostScroll(level) - store.GetLevelUpTotalCostScroll(paidBackFrom)));
        }
        Assert.Equal(expected, items.Select(item => (item.DropId, item.DropCount)));
    }

    [Fact]
    public void A_bar_grows_for_as_long_as_it_should()
    {
        var bar = new Node("bar").Add(new TalentProgressCtrl { ProgressBg = Put<Box>(), ProgressFg = Put<Box>(), BottomFg = new("foot"), ProgressUpCurve = new([new(0, 0), new(1, 1)]) });
        bar.InitProgress(400, -1);
        // A progress of -1 shows as an empty bar without its foot, not as a negative height.
        Assert.Equal((400, 0, false), (bar.ProgressBg.Height, bar.ProgressFg.Height, bar.BottomFg.Active));
        bool done = false;
        bar.PlayProgressUp(.5f, 1, () => done = true);
        Steps(30);
        // Half of 400 is 200, and after half of the second about 100 of that should be reached.
        // The range leaves room for the length of a step.
        Assert.InRange(bar.ProgressFg.Height, 80, 120);
        Assert.False(done);
        Steps(40);
        Assert.Equal((200, true, true), (bar.ProgressFg.Height, bar.BottomFg.Active, done));
    }

    [Fact]
    public void A_bubble_stays_on_the_screen_and_points_at_its_cell()
    {
        GameTemplates.Register();
        var cell = UIResourceCreator.CreateRewardItemBig(new Node("place"))!;
        cell.SetData(new DropItemData(31, 5));
        var bubble = new Node("bubble").Add(new EquipScrollInfoCtrl { Bg = Put<Box>(), ImageArrow = Put<Box>(), TextName = Put<Text>(), TextInfo = Put<Text>() });
        bubble.Bg.Width = 400;
        bubble.Init(cell, new(500, 100));
        // Centred at 500, a bubble 400 wide would end at 700, beyond the screen's edge at 540. It
        // is moved back to 340, while the arrow stays at 500 above its cell.
        Assert.Equal((1080 / 2 - 400 / 2, 500), (bubble.Bg.AnchoredPosition.X, bubble.ImageArrow.AnchoredPosition.X));
        Assert.True(bubble.Bg.Height > 80);
    }

    /// <summary>Whoever opens it keeps his numbers as they are.</summary>
    [Fact]
    public void A_box_tells_its_odds_the_best_first()
    {
        const int box = Const.ActivityID.UpBoxID;
        GameTemplates.Register();
        UpBoxManager.Instance.UpBoxDataDic[box] = new(7, 30, 200, 100, [3010103, 3030103]);
        List<Text> rates = [Put<Text>(), Put<Text>()], words = [Put<Text>(), Put<Text>()];
        var window = new Node("odds").Add(new UpBoxRatePanelNewCtrl
        {
            TitleText = Put<Text>(), UpText = Put<Text>(), UpRate = Put<Text>(), Rates = rates, RateDescs = words,
            Equip_Fir = UIResourceCreator.CreateEquipOne(new Node("first"))!, Equip_Sec = UIResourceCreator.CreateEquipOne(new Node("second"))!,
            CloseMask = Put<ButtonCtrl>(), CloseBtn = Put<ButtonCtrl>(),
        });
        window.OnInit();
        // Shown twice on purpose: if the window turned the stored list of pieces round in place,
        // the second time would put it back, and the pieces below would be in the wrong order.
        for (int i = 0; i < 2; i++) window.SetData(new UpBoxRules(box, 2.5f, [90, 10])).OnShow();
        window.OnLanguageChange();
        // The odds go in as 90 and 10 and are shown with the rarest first.
        Assert.Equal(("2.5%", "10%", "90%"), (window.UpRate.Value, rates[0].Value, rates[1].Value));
        Assert.Equal((3030103, 3010103), (window.Equip_Fir.EquipData!.EquipID, window.Equip_Sec.EquipData!.EquipID));
        Assert.NotEqual(words[0].Value, words[1].Value);
    }

    /// <summary>Pieces with levels give back what those have cost, others turn into a lesser piece.</summary>
    [Theory]
    [InlineData(9, 1, "3010407")]
    [InlineData(7, 1, "")]
    [InlineData(9, 5, "3010409 2 31")]
    public void A_dialog_shows_what_a_piece_becomes(int quality, int level, string expected)
    {
        GameTemplates.Register();
        Prepare(player => player.Equipment.Add(new Proto.Common.EquipmentDto { RowId = 77, EquipId = Gun + (uint)quality, Level = (uint)level }));
        var list = new Node("list");
        var dialog = new Node("dialog").Add(new EquipUIQualityBreakDownCtrl
        {
            ButtonClose = Put<ButtonCtrl>(), ButtonShadow = Put<ButtonCtrl>(), ButtonConfirm = Put<ButtonCtrl>(),
            OneCtrl = UIResourceCreator.CreateEquipOne(new Node("piece"))!, LayoutGroup = list, EquipScroll = UIResourceCreator.CreateRewardItemBig(new Node("pattern"))!,
        });
        dialog.OnInit();
        dialog.SetData(EquipManager.Instance.Equips.Values.Single(piece => piece.RowID == 77)).OnShow();
        Assert.Equal(expected, string.Join(' ', GameTools.GetComponentsInChildrens<RewardItemCtrl>(list).Select(cell => cell.RewardData!.DropId)));
        dialog.ButtonConfirm.onClick!();
        // Confirming sends a request only if there is something to gain, so with an empty list
        // nothing may be waiting for an answer.
        Assert.Equal(expected != "", IsWaiting);
    }

    [Theory]
    [InlineData(Const.ActivityID.UpBoxID, "ShopEquipUpBoxPanel")]
    [InlineData(Const.ActivityID.MonthlyUpBoxID, "ShopMonthlyEquipUpBoxPanel")]
    public void An_advert_leads_to_its_box_as_long_as_that_is_there(int box, string section)
    {
        List<string?> told = [];
        QevGame.Event.AddReceiver(EventType.GotoShop, to => told.Add(to.GetString(0)));
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, _ => told.Add("over"));
        var boxes = UpBoxManager.Instance.UpBoxDataDic;
        var clock = new Node("clock").Add(new TimeCountDownCtrl { TimeText = Put<QevText>() });
        var window = new Node("advert").Add(new UpBoxAdvertiseCtrl { RemainTimeCtrl = clock, GotoBtn = Put<ButtonCtrl>(), CloseMask = Put<ButtonCtrl>() });
        window.OnInit();
        // The first round has a box that ended a second ago, the second one with 1000 seconds
        // left. The same window is used for both, so it has to look the box up anew.
        foreach (int seconds in new[] { -1, 1000 })
        {
            boxes[box] = new(7, 30, (ulong)(GameUtils.TimeMgr.FakeServeUTC + seconds), 0, []);
            window.SetData(box).OnShow();
            // The ended box leaves the dictionary only some steps after the window is shown, and
            // the button has to be pressed after that.
            if (seconds < 0) StepUntil(() => !boxes.ContainsKey(box));
            window.GotoBtn.onClick!();
        }
        Assert.Equal(["over", section], told);
    }

    [Fact]
    public void The_older_shop_keeps_the_room_of_its_sign()
    {
        var offer = new Node("offer").Add<Box>().Node.Add(new ShopOneDiamondBox
        {
            Text_Title = Put<Text>(), ActivityUI = Put<Box>(), newObj = new("new"), ShopItemDiamond0 = Put<Box>(), ShopItemDiamond1 = Put<Box>(),
        });
        offer.ActivityUI.Height = 90;
        offer.ShopItemDiamond1.AnchoredPosition = new(300, 0);
        offer.Init();
        // The sign is hidden, yet its 90 still count: 630 less 90 is the 540 by which the two
        // items below are moved down. Their places from left to right stay as they were.
        Assert.Equal((false, 630f), (offer.ActivityUI.Node.Active, offer.Node.Box!.Height));
        Assert.Equal((new(0, -540), new(300, -540)), (offer.ShopItemDiamond0.AnchoredPosition, offer.ShopItemDiamond1.AnchoredPosition));

        var box = new Node("box").Add(new ShopItemDiamondBoxNormal
        {
            Text_Title = Put<Text>(), Text_BoxContent = Put<Text>(), Text_Content = Put<Text>(), Text_Free = Put<Text>(), Button_Get = Put<ButtonCtrl>(), mRedCtrl = Put<RedNodeCtrl>(),
        });
        box.Init();
        box.OnLanguageChange();
        // Four different values show that each text was filled, and with words of its own.
        Assert.Equal(4, new[] { box.Text_Title, box.Text_BoxContent, box.Text_Content, box.Text_Free }.Select(text => text.Value).Distinct().Count());
    }

    [Fact]
    public void Spare_parts_show_a_piece_to_choose_and_the_hero_a_moment_later()
    {
        GameTemplates.Register();
        Prepare(static state =>
        {
            for (uint i = 0; i < 2; i++) state.Equipment.Add(new EquipmentDto { RowId = 1001 + i, EquipId = Gun + 1 + i, Level = 1 });
            (state.LastRowId, state.Worn[0]) = (2000, 1001);
        });
        LogIn();
        var node = new Node("cell");
        Node Part(string name) => new(name, node);
        var cell = node.Add<EquipWishingOneCtrl>();
        (cell.CombineButton, cell.EquipParent, cell.ChooseSecond, cell.Lock) = (Part("button").Add<ButtonCtrl>(), Part("icon"), Part("chosen"), Part("lock"));
        object? picked = null;
        cell.Init(0, EquipManager.Instance.Equips["1001"], chosen => picked = chosen, null);
        var icon = cell.EquipParent.GetBelow<EquipOneCtrl>()!;
        Assert.True(icon.WearParent.Active && !cell.ChooseSecond.Active && !cell.Lock.Active);
        cell.CombineButton.onClick!();
        Assert.Same(cell, picked);
        // The same cell is filled again, and the icon found earlier must follow, so the mark for a
        // worn piece goes out on it.
        cell.Init(1, EquipManager.Instance.Equips["1002"], null, null);
        Assert.False(icon.WearParent.Active);

        var hero = node.Add<EquipUIHeroCtrl>();
        (hero.Child = Part("hero")).Active = false;
        hero.Show(true);
        // Hiding comes before the delayed showing is due and must cancel it, so that the hero does
        // not turn up after the window has moved on.
        hero.Show(false);
        Steps(90);
        Assert.False(hero.Child.Active);
        hero.Show(true);
        Steps(90);
        Assert.True(hero.Child.Active);
    }

    [Fact]
    public void A_place_is_free_until_something_is_worn_there()
    {
        Prepare(static state =>
        {
            state.Equipment.Add(new EquipmentDto { RowId = 1001, EquipId = Gun + 3, Level = 12 });
            (state.LastRowId, state.Worn[0]) = (2000, 1001);
        });
        LogIn();
        var store = EquipManager.Instance;
        // The place for the first kind is taken by the worn piece, so the answer is false with -1
        // as position. The second kind finds place 1 free.
        Assert.Equal((false, -1), (store.TryGetEmptyWearPos(1, out int position), position));
        Assert.Equal((true, 1), (store.TryGetEmptyWearPos(2, out position), position));
        Assert.Equal((101, 0), (store.GetHeroShowId(), store.GetPartShowId(7)));
        int id = store.Equips["1001"].GetEquipLevelId();
        // The level can be read back from the level id alone, so 12 must survive the way there and
        // back.
        Assert.Equal((3_012_010, 12), (id, EquipItemDataExpand.GetLevelByLevelId(id)));
    }

    static T Put<T>() where T : Component, new()
    {
        var node = new Node(typeof(T).Name);
        var box = node.Add<Box>();
        // A Box is already on the node, so when T is Box that one is returned instead of a second
        // being added. Other components get the Box beside them for their size and position.
        return box as T ?? node.Add<T>();
    }
}
