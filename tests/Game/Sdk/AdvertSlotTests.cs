/*
 * Drives the advert slots with ScriptedVideos, a network that loads, fails and ends shows when a
 * test tells it to. Open readies the named slots, Bring and Fail settle a load, and Show asks for
 * an advert whose four callbacks write into _heard. The network's Loads and Shows then tell what
 * was asked of it. Steps of the game, sixty to a second, let the pauses and deadlines of the slots
 * run out. Where a test configures slots, it does so before Open.
 */
namespace Brimwold.Game.Tests;

/// <summary>Adverts from a network that does what a test says.</summary>
[Collection("Game")]
public sealed class AdvertSlotTests : GameTest
{
    readonly ScriptedVideos _network = new();
    readonly List<string> _heard = [];
    readonly List<object?> _tips = [];

    public AdvertSlotTests() => QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => _tips.Add(tip.GetObject(0)));

    /// <summary>
    /// A progressive pause is the minimum plus 1, 2, 4, 8 and so on, held at the maximum. With 5
    /// and 60 that gives 6, 7, 9, 13, 21 and 37, and then 60 in place of 69. The limit counts the
    /// tries after the first load, and -1 stops none of the nine.
    /// </summary>
    [Theory]
    [InlineData(5, 60, true, -1, "6 7 9 13 21 37 60 60 60")]
    [InlineData(30, 120, true, 2, "31 32")]
    [InlineData(4, 60, false, 3, "4 4 4")]
    [InlineData(5, -1, true, 3, "1 1 1")]
    public void A_slot_that_fails_tries_again_ever_more_patiently(int min, int max, bool progressive, int limit, string pauses)
    {
        AdsRequestHelper.UpdateAdsConfig(new() { slots = new() { ["U"] = new() { request_interval_min = min, request_interval_max = max, progressive_interval = progressive, request_limit = limit } } });
        Open("U");
        var tries = new List<int>();
        float last = Time.UnscaledNow;
        for (int second = 0; second < 300; second++)
        {
            int known = _network.Loads.Count;
            _network.Fail("U");
            Steps(60);
            if (_network.Loads.Count == known) continue;
            tries.Add((int)MathF.Round(Time.UnscaledNow - last));
            last = Time.UnscaledNow;
        }
        Assert.Equal(pauses, string.Join(' ', tries));
    }

    [Fact]
    public void Red_dots_hear_of_an_advert_that_comes_after_them()
    {
        bool isThere = AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDayGiftPack);
        QevGame.Event.AddReceiver(EventType.UIMain_UpdateRedNode, _ => isThere = AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDayGiftPack));
        Open("U");
        Assert.False(isThere);
        // Nothing but the event can turn isThere true, since the receiver alone reads it anew.
        _network.Bring("U");
        Assert.True(isThere);
    }

    /// <summary>
    /// A digit after a slot is its rate. Among U3,X,V0,Vx,W1 with V and W loaded only W can be
    /// shown: X is unknown, V has no rate above 0, and U has nothing. In the last row U bears no
    /// rate beside V2 and is left out although it is loaded.
    /// </summary>
    [Theory]
    [InlineData("", "UVW", "U")]
    [InlineData("W,,X,U", "UVW", "W")]
    [InlineData("W,U", "UV", "U")]
    [InlineData("W", "UV", "")]
    [InlineData("U3,X,V0,Vx,W1", "VW", "W")]
    [InlineData("U,V2", "U", "")]
    public void A_place_shows_what_its_slots_have(string config, string loaded, string shown)
    {
        Open("UVW", config);
        // What no place shows is not even fetched.
        foreach (string slot in _network.Loads.Where(slot => loaded.Contains(slot)).ToArray()) _network.Bring(slot);
        Assert.Equal(shown != "", AdsRequestHelper.rewarded_ads_isLoaded(0));
        Assert.Equal(shown != "", Show());
        Assert.Equal(shown, string.Concat(_network.Shows));
    }

    [Fact]
    public void Chance_follows_the_rates()
    {
        Open("UV", "U3,V1");
        for (int i = 0; i < 400; i++)
        {
            foreach (string slot in new[] { "U", "V" })
                if (!_network.IsReady(slot)) _network.Bring(slot);
            Show();
            _network[_network.Shows[^1]].OnSkippedVideo();
            Steps(6);
        }
        // U has three parts of four, so 300 of 400 shows are expected. One standard deviation is
        // about 8.7, so the range leaves some 3.5 of them on either side for luck.
        Assert.InRange(_network.Shows.Count(static slot => slot == "U"), 270, 330);
    }

    /// <summary>How the network ends a show, and what the player's window hears.</summary>
    [Theory]
    [InlineData("OnAdShow OnRewardVerify OnAdClose", "open reward close")]
    [InlineData("OnAdShow OnRewardVerify OnSkippedVideo OnAdClose", "open reward close")]
    [InlineData("OnAdShow OnAdVideoBarClick OnAdClose", "open click close")]
    [InlineData("OnAdShow OnRewardVerifyFail OnAdClose", "open close")]
    [InlineData("OnAdShow OnSkippedVideo", "open close")]
    [InlineData("OnAdShow OnVideoError", "open close")]
    [InlineData("OnViewRenderFail", "open close")]
    [InlineData("OnAdShowFailed", "open close", true)]
    public void Every_end_is_told_and_the_next_advert_comes(string events, string heard, bool toldWhy = false)
    {
        Open("U");
        for (int round = 0; round < 2; round++)
        {
            _heard.Clear();
            _tips.Clear();
            _network.Bring("U");
            Assert.True(Show());
            // One at a time, and the one that runs loses nothing by it.
            Assert.False(AdsPlatformHelper.TryShow(AdPlacement.eRevive, null, null, null, () => _heard.Add("other")));
            _tips.Clear();
            foreach (string name in events.Split(' ')) _network.Tell("U", name);
            Steps(10);
            // Open makes the first load and each ended show one more, so two are known after round
            // 0 and three after round 1.
            Assert.Equal((heard, toldWhy ? 1 : 0, round + 2), (string.Join(' ', _heard), _tips.Count, _network.Loads.Count));
        }
    }

    /// <summary>What the network never answers must not hold up a slot for the rest of the day.</summary>
    [Fact]
    public void A_slot_outlives_a_network_that_falls_silent()
    {
        Open("U");
        Seconds(660);
        Assert.Equal(2, _network.Loads.Count);
        _network.Bring("U");
        // It keeps, as long as the network says so.
        Seconds(700);
        Assert.Equal((2, true), (_network.Loads.Count, Show()));
        // The show above has not ended. The slot still waits after 240 seconds, but has given up
        // by 310 and loads anew.
        Seconds(240);
        Assert.Equal(2, _network.Loads.Count);
        Seconds(70);
        Assert.Equal(3, _network.Loads.Count);
        // Somebody had fallen asleep before his advert.
        _network.Tell("U", "OnRewardVerify");
        _network.Tell("U", "OnAdClose");
        Steps(10);
        // The late reward and close still reach whoever asked for the old show, and a fourth load
        // follows.
        Assert.Equal((4, "open reward close"), (_network.Loads.Count, string.Join(' ', _heard)));
        _network.Bring("U");
        Assert.True(Show());
    }

    [Fact]
    public void A_slot_that_is_worth_it_need_not_wait_before_a_battle()
    {
        AdsRequestHelper.UpdateAdsConfig(new() { slots = new() { ["U"] = new() { is_high = true, request_limit = 0 }, ["V"] = new() { enabled = false } } });
        Open("UV");
        Seconds(2);
        _network.Fail("U");
        _network.Fail("V");
        Seconds(200);
        // Each slot has loaded once, also V, which is not enabled, and the limit of 0 allows U no
        // second try until a battle is entered.
        Assert.Equal(["U", "V"], _network.Loads);
        AdsRequestHelper.enter_battle();
        Seconds(2);
        Assert.Equal(["U", "V", "U"], _network.Loads);
    }

    [Fact]
    public void Buttons_follow_what_the_slots_have()
    {
        Open("U");
        // Also while the game stands still.
        Time.Scale = 0;
        var node = new Node("Button");
        node.Add<Box>();
        var watch = new AdsButtonUtil { AdsButton = node.Add<ButtonCtrl>(), IfIgnoreGray = true };
        // Joined before the node gets the watch, so that the first report is heard.
        watch.OnChange += () => _heard.Add($"{watch.IfAdEnable()}");
        node.Add(watch);
        Seconds(3);
        _network.Bring("U");
        Seconds(3);
        Assert.Equal(["False", "True"], _heard);
    }

    static void Seconds(int count) => Steps(count * 60);

    bool Show() => AdsPlatformHelper.TryShow(AdPlacement.eRevive, () => _heard.Add("open"), () => _heard.Add("click"), () => _heard.Add("reward"), () => _heard.Add("close"));

    void Open(string slots, string placement = "") => _network.Open(slots, placement);
}
