/*
 * Plays the store by hand: the game's requests are written down in Asked, and Tell sends back what
 * a store would report. The constructor logs in, puts the store in place and lets the first look
 * at the adverts pass, so each test begins with three requests open and no advert loaded. Show
 * passes callbacks that write into _heard, where the order can be read.
 */
namespace Brimwold.Game.Tests;

/// <summary>Adverts on the channel of a store, which tells what became of them when it likes.</summary>
[Collection("Game")]
public sealed class StoreAdvertTests : NetTest
{
    const AdPlacement Gold = AdPlacement.eDiamondToCoin, Box = AdPlacement.eDiamondBoxSmall, Other = AdPlacement.eDiamondBoxLarge;

    readonly Store _store = new();
    readonly List<string> _heard = [];

    public StoreAdvertTests()
    {
        ModuleManager.Instance.Init(2);
        LogIn();
        PlatformHelper.Platform = _store;
        // The number before the comma is the channel, and this store is 11. Gold and Box share one
        // advert, Other has its own, and the remaining placements have none here.
        foreach (var row in CsvAssistant.GetAdsCfg_CNCsv().GetTable())
            row.adsId = (AdPlacement)row.id switch { Gold or Box => ["10,own", "11,shared"], Other => ["11,large"], _ => ["10,own"] };
        new Node("Receiver").Add<DeviceInteract>();
        Tell("loginSuccess", "{}");
        Logged = [];
        // The first look comes soon, the others once a minute.
        Steps(60);
    }

    [Theory]
    [InlineData("OnAdOpened OnAdRewarded OnAdClose", "open close reward")]
    [InlineData("OnAdOpened OnAdClose OnAdRewarded", "open close reward")]
    [InlineData("OnAdOpened OnAdClose", "open close")]
    [InlineData("OnAdShowFailed", "close")]
    [InlineData("OnAdOpened OnAdShowFailed", "open close")]
    public void The_reward_comes_once_when_it_is_earned_and_the_advert_is_closed(string events, string heard)
    {
        Assert.Equal(["load 2", "load 5", "load 6"], _store.Asked);
        // Asked for but not yet reported as loaded, so it cannot be shown.
        Assert.False(Show(Box));
        Tell("OnAdLoad", "2");
        Tell("OnAdLoad", "5");
        // The second round shows that nothing of the first is left, such as a reward already
        // given.
        for (int round = 0; round < 2; round++)
        {
            _heard.Clear();
            _store.Asked.Clear();
            Assert.True(Show(Box));
            // They were one and the same advert.
            Assert.Equal((AdShowStatus.eAdsNotLoaded, AdShowStatus.eAdsNotLoaded), (Status(Gold), Status(Box)));
            // A failure comes as JSON with the placement inside, the other messages as the bare
            // number.
            foreach (string message in events.Split(' ')) Tell(message, message == "OnAdShowFailed" ? """{"showType": 5, "errorCode": 7}""" : "5");
            Assert.Equal(heard, string.Join(' ', _heard));
            Assert.Equal(["show 5", "load 5"], _store.Asked.Distinct());
            Tell("OnAdLoad", "5");
        }
    }

    [Fact]
    public void A_request_that_the_store_forgets_is_made_again_also_in_a_pause()
    {
        GameModules.SetPause(true);
        // At sixty steps a second the next look is 3600 steps after the first, which fell within
        // the constructor's sixty. After 3060 steps there are still three requests, after 3780
        // there are six.
        Steps(50 * 60);
        Assert.Equal(3, _store.Asked.Count);
        Steps(12 * 60);
        Assert.Equal(6, _store.Asked.Count);
    }

    [Fact]
    public void Where_a_store_has_no_adverts_the_player_is_rewarded_at_once()
    {
        // This placement has only an advert for channel 10, so nothing is shown and both callbacks
        // come within the call.
        Assert.True(Show(AdPlacement.eDayGiftPack));
        Assert.Equal(["close", "reward"], _heard);
    }

    static void Tell(string message, string text) => DeviceInteract.Instance!.Receive(message, text);

    static AdShowStatus Status(AdPlacement placement)
    {
        AdsPlatformHelper.TryGetAdStatus(placement, out var status);
        return status;
    }

    bool Show(AdPlacement placement) =>
        AdsPlatformHelper.TryShow(placement, () => _heard.Add("open"), null, () => _heard.Add("reward"), () => _heard.Add("close"));

    sealed class Store : StandalonePlatform
    {
        public List<string> Asked { get; } = [];

        /// <summary>
        /// Decides which entry of adsId counts for the game.
        /// </summary>
        public override EnumPlatformType GetCurrentPlatform() => EnumPlatformType.CHANNEL_HUAWEI;
        public override void AdsRequestLoad(AdPlacement showType) => Asked.Add($"load {(int)showType}");
        public override void AdsShow(AdPlacement showType) => Asked.Add($"show {(int)showType}");
    }
}
