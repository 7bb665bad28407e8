/*
 * Plays the daily gift packs and the present for the first purchase through the window's own
 * buttons. The constructor brings up templates, modules and the PurchaseManager and logs in,
 * OpenWindow waits until the packs have arrived, and Card finds the one to press. Answers come in
 * later steps, so a test waits with StepUntil for the state it expects before it presses on. Packs
 * and Present are shared instances, so what they hold outlives a single call. One theory needs no
 * answer and hands its packs straight to UpdateServerData.
 */
using Proto.Common;
using Proto.GiftPack;
using Proto.Shop;

namespace Brimwold.Game.Tests;

/// <summary>The gift packs in their window, the present for the first purchase, and the server that gives both.</summary>
[Collection("Game")]
public sealed class GiftPackTests : NetTest
{
    const int Day = 86_400;

    static MonthGiftPackManager Packs => MonthGiftPackManager.Instance;
    static FirstPayRewardManager Present => FirstPayRewardManager.Instance;

    /// <summary>
    /// The order counts: templates and modules have to be ready before the login, whose answer is
    /// worked off only while StepUntil runs. Prepare then sets every bit of the mask.
    /// </summary>
    public GiftPackTests()
    {
        GameTemplates.Register();
        ModuleManager.Instance.Init(2);
        AdsRequestHelper.Init();
        new Node("Store").Add<PurchaseManager>();
        bool done = false;
        new ProcessLogin().Start(_ => done = true, login => Assert.Fail(login?.errorMsg));
        StepUntil(() => done);
        Prepare(player => player.SystemMask = ulong.MaxValue);
    }

    /// <summary>The free one stands first.</summary>
    static MonthGiftPackItemCtrl Card(int index) =>
        QevGame.UI.TryGetUI(WindowID.MonthGiftPackagePanel, out var window)
            ? ((MonthGiftPackagePanelCtrl)window).giftCtrlList[0].Node.AllBelow<MonthGiftPackItemCtrl>().ElementAt(index)
            : throw new InvalidOperationException("it is closed");

    /// <summary>
    /// The window is there before its packs are. m_netNode stays active until the answer has come,
    /// so a card looked for earlier could be missing.
    /// </summary>
    static void OpenWindow()
    {
        QevGame.UI.OpenUI(WindowID.MonthGiftPackagePanel);
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.MonthGiftPackagePanel, out var window) && !((MonthGiftPackagePanelCtrl)window).m_netNode.Active);
        Steps(2);
    }

    [Fact]
    public void Each_pack_is_there_once_a_day_and_the_first_that_is_paid_brings_a_present()
    {
        OpenWindow();
        StepUntil(() => Packs.IsMainRedDot());
        Card(0).Button_Pack.onClick!();
        StepUntil(() => SdkDialog.Current is AdvertView { Done.Active: true });
        ((AdvertView)SdkDialog.Current!).Finish.onClick!();
        StepUntil(() => Card(0).TickObj.Active);
        // The paid packs are still unsold here, yet the dot is out: it speaks for the free pack
        // alone.
        Assert.False(Packs.HasPeriodRedDot(GiftPackPeriod.Day));

        Assert.False(Present.CanReceiveFirstPayReward());
        Card(1).Button_Pack.onClick!();
        StepUntil(() => SdkDialog.Current is PayDialog);
        ((PayDialog)SdkDialog.Current!).Pay.onClick!();
        StepUntil(() => Card(1).TickObj.Active);
        Assert.True(Present.CanReceiveFirstPayReward());
        bool received = false;
        Present.RequestShopReceiveFirstPayGift(() => received = true);
        StepUntil(() => received);
        Assert.False(Present.CanReceiveFirstPayReward());
        Compare();
        // The forced reload asks the server again, so the present is seen to be taken there too
        // and not only in local state.
        Do<ShopGetInfoResponse>((done, failed) => ShopDataManager.Instance.RequestShopGetInfo(done, failed, ifForce: true));
        Assert.False(Present.CanReceiveFirstPayReward());

        // One day is 86,400 seconds. The server's clock jumps, then the client is told that the
        // time is over and fetches the packs again without making the player wait.
        Server.Switches.ClockShift = Day;
        Packs.EndTimeRequest();
        Assert.False(IsWaiting);
        StepUntil(() => Packs.IsMainRedDot());
        Assert.False(Card(1).TickObj.Active);
    }

    [Fact]
    public void A_page_without_packs_leads_to_the_shop()
    {
        // Stays null unless the event arrives, so the comparison below also fails when the button
        // only closes the window.
        string? section = null;
        QevGame.Event.AddReceiver(EventType.GotoShop, to => section = to.GetString(0));
        QevGame.UI.OpenUI(WindowID.MonthGiftPackagePanel);
        QevGame.UI.TryGetUI(WindowID.MonthGiftPackagePanel, out var open);
        var window = (MonthGiftPackagePanelCtrl)open!;
        window.WeekBtn.onClick!();
        window.giftCtrlList[(int)GiftPackPeriod.Week].ShopBtn.onClick!();
        Assert.Equal(("ShopChapterBoxPanel", false), (section, QevGame.UI.TryGetUI(WindowID.MonthGiftPackagePanel, out _)));
    }

    [Fact]
    public void Without_an_answer_the_player_can_try_again()
    {
        // Only PUT requests fail. A null answer lets the request go its usual way, which is why
        // the second try succeeds once Way returns null for all.
        Way = request => request.Method == HttpMethod.Put ? throw new HttpRequestException("the game server is gone") : null;
        QevGame.UI.OpenUI(WindowID.MonthGiftPackagePanel);
        QevGame.UI.TryGetUI(WindowID.MonthGiftPackagePanel, out var open);
        var window = (MonthGiftPackagePanelCtrl)open!;
        StepUntil(() => window.m_netRetry.Active);
        Way = _ => null;
        window.m_netRetryBtn.onClick!();
        StepUntil(() => !window.m_netNode.Active);
        Steps(2);
        // That the cover is gone would not prove that packs came; the first card with its advert
        // does.
        Assert.True(Card(0).AdNode.Active);
    }

    [Theory]
    [InlineData("", "a", "", true)]
    [InlineData("a", "", "", true)]
    [InlineData("a", "a", "", false)]
    [InlineData("", "", "111", false)]
    [InlineData("", "a", "112", true)]
    public void The_first_free_pack_lights_the_dot(string first, string second, string bought, bool lit)
    {
        // Buying 111 puts the dot out although 112 is not bought, while buying 112 leaves it lit.
        // The third entry is there to be dropped, so two packs remain of three.
        var dto = new DailyGiftPackDto { Config = { new GiftPackConfigDto { ShopId = 111, IapId = first }, new GiftPackConfigDto { ShopId = 112, IapId = second }, new GiftPackConfigDto { ShopId = 5 } } };
        if (bought != "") dto.BuyShopIds.Add(uint.Parse(bought));
        Packs.UpdateServerData(dto);
        Assert.True(Packs.TryGetPeriodData(GiftPackPeriod.Day, out var packs));
        // One that the shop does not know is left out.
        Assert.Equal((2, lit), (packs.packs.Count, Packs.HasPeriodRedDot(GiftPackPeriod.Day)));
        // Null empties the period, so the dot goes out in the rows that had lit it as well.
        Packs.UpdateServerData(null);
        Assert.False(Packs.HasPeriodRedDot(GiftPackPeriod.Day));
    }
}
