/*
 * Runs the requests a player makes between battles against the game's own server and checks the
 * outcome. Do sends a request and waits for its answer, and DoAndCompare then compares game and
 * server, so a long chain of requests can share one player. Other tests cover purchases, store
 * sessions, the change of day, refusals and the choice of server. The check of refusals lists by
 * name the codes without an entry in ETips, so a new code needs either a tip or a place in that
 * list.
 */
using Proto.Equip;
using Brimwold.Server;
using Proto.GiftPack;
using Proto.GrowthFund;
using Proto.HangUp;
using Proto.Mission;
using Proto.Pay;
using Proto.SevenDayTask;
using Proto.Shop;
using Proto.SuperEquip;
using Proto.Talent;

namespace Brimwold.Game.Tests;

/// <summary>What a player does between battles, with the game's own server.</summary>
[Collection("Game")]
public sealed class FeatureTests : NetTest
{
    /// <summary>
    /// An initializer of a derived class runs before the base constructor, so the base finds the
    /// clock already set.
    /// </summary>
    protected override TimeProvider Clock { get; } = HandClock.Monday;

    /// <summary>After each request the next login tells nothing new.</summary>
    [Fact]
    public void Whatever_the_player_does_the_server_knows_it_too()
    {
        // The player gets what the requests below need: diamonds, coins and items to spend, and a
        // payment, a charge day and carnival activity to claim rewards for. The requests run in
        // order on this one player, so a new one has to fit what the earlier ones left.
        Prepare(state =>
        {
            (state.Currency.Diamonds, state.Currency.Coins, state.Level.Level, state.Mission.MissionId) = (100_000, 1_000_000, 20, 3);
            state.Items.AddRange([new() { RowId = 901, ItemId = 3, Count = 1000 }, new() { RowId = 902, ItemId = 6, Count = 5 }, new() { RowId = 903, ItemId = 7, Count = 50 }]);
            state.Mission.ChallengeRecords[1] = 1 << 1;
            (state.Spending.HasPaid, state.Spending.ChargeDays, state.Spending.Ever[5001]) = (true, 1, 1);
            (state.Carnival.Active, state.SystemMask, state.LastRowId) = (50, 1 << 6, 1000);
        });
        DailyStoreDto? offer = null;
        // The daily offers come from the server, so one with a price type other than 0 is picked
        // from its answer. It is kept before done is called, so offer is set when the purchase
        // below uses it.
        DoAndCompare<ShopGetInfoResponse>((done, failed) => ShopDataManager.Instance.RequestShopGetInfo(shop =>
        {
            offer = shop.DailyStores.Values.First(store => store.PriceType != 0);
            done(shop);
        }, failed, ifForce: true));
        DoAndCompare<ShopDailyStoreBuyItemResponse>((done, failed) => NetworkManager.RequestShopDailyStoreBuyItemRequest(false, false, offer!, done, failed));
        // Boxes 0 and 2 are opened for an ad, 0 and 1 for a key and 2 for diamonds.
        foreach (var (box, cost) in new[] { (0, ShopBoxCostType.eAd), (2, ShopBoxCostType.eAd), (0, ShopBoxCostType.eKey), (1, ShopBoxCostType.eKey), (2, ShopBoxCostType.eDiamond) })
            DoAndCompare<ShopOpenBoxResponse>((done, failed) => NetworkManager.RequestShopOpenBox(box, (int)cost, done, failed));
        DoAndCompare<SuperEquipDrawResponse>((done, failed) =>
            NetworkManager.RequestShopSuperEquipDraw(ShopDataManager.Instance.SuperEquipData!.ActivityId, 1, ShopBoxCostType.eDiamond, done, failed));
        DoAndCompare<ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(1, isFree: true, isAd: false, done, failed));
        DoAndCompare<ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(3, isFree: false, isAd: false, done, failed));
        DoAndCompare<ShopBuyLifeValueResponse>((done, failed) => NetworkManager.RequestShopBuyPower(isAds: true, done, failed));
        DoAndCompare<ShopBuyLifeValueResponse>((done, failed) => NetworkManager.RequestShopBuyPower(isAds: false, done, failed));
        DoAndCompare<ShopReceiveFirstPayGiftResponse>(NetworkManager.RequestShopReceiveFirstPayGift);
        DoAndCompare<TalentUpgradeResponse>((done, failed) => TalentRules.RequestTalentUnlock(false, done, failed));
        DoAndCompare<TalentUpgradeResponse>((done, failed) => TalentRules.RequestTalentUnlock(true, done, failed));
        DoAndCompare<HangUpReceiveResponse>(NetworkManager.RequestHangUpReceive);
        DoAndCompare<HangUpQuickResponse>((done, failed) => NetworkManager.RequestHangUpQuickReceive(isAd: false, done, failed));
        DoAndCompare<MissionReceiveBoxResponse>((done, failed) => NetworkManager.RequestMissionReceiveBox(1, done, failed));
        DoAndCompare<MissionChallengeRewardResponse>((done, failed) => NetworkManager.RequestCollectChallengeMissionBox(11, done, failed));
        DoAndCompare<MissionDailyPlayBuyCountResponse>((done, failed) => NetworkManager.MissionDailyPlayBuyCountRequest(1, done, failed));
        DoAndCompare<SevenDayDto>((done, failed) => NetworkManager.RequestGetSevenDayInfo(done, failed));
        DoAndCompare<SevenDayTaskRewardResponse>((done, failed) => NetworkManager.RequestGetSevenDayTaskReward(101, done, failed));
        DoAndCompare<SevenDayTaskActiveRewardResponse>((done, failed) => NetworkManager.RequestGetCarnivalActiveReward(1, 0, done, failed));
        DoAndCompare<GrowthFundReceiveRewardResponse>((done, failed) => NetworkManager.RequestGrowthFundReceiveReward(1, done, failed));
        DoAndCompare<GiftPackAdResponse>((done, failed) => NetworkManager.RequestGiftPackRewardByAd(111, done, failed));
        DoAndCompare<GiftPackChargeDaysRewardResponse>((done, failed) => NetworkManager.RequestGiftPackChargeDaysReward(1, done, failed));
    }

    [Fact]
    public void A_purchase_is_granted_when_it_is_paid()
    {
        LogIn();
        PayPreOrderResponse? order = null;
        NetworkManager.PayPreOrderRequest("com.quarn.vendrix_d1", "", GameUtils.TimeMgr.FakeServeUTC * 1_000_000, answer => order = answer, null);
        StepUntil(() => order != null);
        PBErrorMsg? error = null;
        // Asked before the payment, the server refuses with 206 and nothing is granted.
        NetworkManager.RequestPayAndroidQueryResultRequest(order!.PreOrderId, null, e => error = e);
        StepUntil(() => error != null);
        Assert.Equal((206, 0), (error!.Code, User.Info.Diamond));

        bool? paid = null;
        // Plays the part of the payment service, which reports to the order's address; only then
        // does the same query succeed.
        HttpPost.Instance.Post(order.NotifyUrl, "paid", (answered, _) => paid = answered);
        StepUntil(() => paid != null);
        Assert.True(paid);
        Do<PayAndroidQueryResultResponse>((done, failed) => NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, done, failed));
        Assert.Equal(120, User.Info.Diamond);
        Compare();
    }

    /// <summary>
    /// An empty session, a doubled key, a lone surrogate and a text that is no JSON are refused
    /// with 103.
    /// </summary>
    [Theory]
    [InlineData("""{"sid":"moth"}""", true)]
    [InlineData("""{"sid":""}""", false)]
    [InlineData("""{"sid":"moth","sid":"owl"}""", false)]
    [InlineData("""{"sid":"\ud800"}""", false)]
    [InlineData("moth", false)]
    public void The_players_of_a_store_channel_are_known_by_their_session(string asked, bool known)
    {
        var answers = new List<string>();
        // Asked twice, the same session must give the same account, not a new one.
        for (int i = 0; i < 2; i++) HttpPost.Instance.Post(BuildSettings.GameServerUrl + "/ucLogin", asked, (_, text) => answers.Add(text));
        StepUntil(() => answers.Count == 2);
        Assert.Equal(answers[0], answers[1]);
        Assert.StartsWith(known ? """{"code":0,"accountId":""" : """{"code":103""", answers[0]);
    }

    [Fact]
    public void A_new_day_of_the_server_is_fetched_and_told_once()
    {
        LogIn();
        NetworkManager.Init();
        int days = 0;
        QevGame.Event.AddReceiver(EventType.NewDay, _ => days++);
        Steps(60);
        Assert.Equal(0, days);
        // Server and game move by the same 86,400 seconds, one day, since the new day is fetched
        // from the server.
        Server.Switches.ClockShift = 86_400;
        GameUtils.TimeMgr.SynTimestamp(GameUtils.TimeMgr.FakeServeUTC + 86_400);
        StepUntil(() => days > 0);
        Assert.True(HangUpManager.Instance.ResetTimestamp > GameUtils.TimeMgr.FakeServeUTC);
        // The reset now lies ahead again, so further steps must not tell the day a second time.
        Steps(120);
        Assert.Equal(1, days);
    }

    [Fact]
    public void Whoever_plays_next_finds_no_activity_of_the_last_player()
    {
        Prepare(player => (player.Mission.MissionId, player.Spending.Ever[5001]) = (2, 1));
        (bool, bool?, bool) Tell() =>
            (CarnivalManager.Instance.IsCarnivalOpen(), LevelInvestManager.Instance.IsBought, MonthGiftPackManager.Instance.TryGetPeriodData(GiftPackPeriod.Day, out _));
        Assert.Equal((true, true, true), Tell());
        // IsBought turns to null rather than false: nothing is known, which is not the same as not
        // bought.
        AccountSteps.ForgetPlayer();
        Assert.Equal((false, null, false), Tell());
    }

    /// <summary>
    /// RequestJournal.MostDays and the JournalDays row in the packaged tables are two places for
    /// one number; whoever changes one must change the other.
    /// </summary>
    [Fact]
    public void Answers_are_kept_as_long_as_the_game_may_ask_again() =>
        Assert.Equal(RequestJournal.MostDays, new TableSet(TableSource.Packaged).Get<ConstantCsv>().GetRowByKey("JournalDays")!.TypeInt);

    [Fact]
    public void A_refusal_is_told_once_and_in_words()
    {
        LogIn();
        var tips = new List<object?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => tips.Add(tip.GetObject(0)));
        PBErrorMsg? error = null;
        // This player has too few diamonds, so the server answers 108. The list must then hold
        // exactly one tip, which rules out a second telling.
        NetworkManager.RequestShopOpenBox(0, (int)ShopBoxCostType.eDiamond, null, e => error = e);
        StepUntil(() => error != null);
        Assert.Equal((108, true), (error!.Code, error.IsValid));
        Assert.Equal([ETips.Tips_DiamondNotEnough], tips);
    }

    /// <summary>The others pass by themselves, open a window of their own or are the till's business.</summary>
    [Fact]
    public void Every_refusal_has_words() => Assert.Equal(
        [nameof(Code.Exception), nameof(Code.Maintaining), nameof(Code.StaleNumber), nameof(Code.OldVersion), nameof(Code.Maintenance), nameof(Code.OrderCancelled), nameof(Code.OrderUnpaid)],
        typeof(Code).GetFields().Where(static code => !Enum.IsDefined((ETips)(int)code.GetRawConstantValue()!)).Select(static code => code.Name));

    [Fact]
    public void Only_whole_groups_of_three_are_merged()
    {
        LogIn();
        EquipComposeRequest? sent = null;
        Way = request =>
        {
            // Keeps the first merge request only; anything else becomes null by the cast and
            // leaves sent open for the next.
            sent ??= Frame.Read(request.Content!.ReadAsByteArrayAsync().Result, out _) as EquipComposeRequest;
            // Only the request matters here, so the rows need not exist: it never reaches the
            // server.
            throw new HttpRequestException("lost");
        };
        // Of seven rows the last makes no group and is left out.
        NetworkManager.RequestComposeEquipAll([1, 2, 3, 4, 5, 6, 7], null, null);
        StepUntil(() => sent != null);
        Assert.Equal([[1, 2, 3], [4, 5, 6]], sent!.ComposeData.Select(group => group.RowIds.ToArray()));
    }

    [Fact]
    public void The_game_talks_to_the_server_that_was_chosen()
    {
        Assert.Equal(BuildSettings.GameServerUrl, NetworkGlobalDefine.HTTP_SERVER_URL);
        // The debug address counts only while IsDebug is on and is passed over afterwards, whereas
        // test_url counts even without IsDebug.
        PlayerPrefsManager.Instance.SetDebugNetwork("http://debug");
        Assert.Equal("http://debug", NetworkGlobalDefine.HTTP_SERVER_URL);
        FeatureSwitches.IsDebug = false;
        Assert.Equal(BuildSettings.GameServerUrl, NetworkGlobalDefine.HTTP_SERVER_URL);
        NetworkGlobalDefine.test_url = "http://other";
        Assert.Equal("http://other", NetworkGlobalDefine.HTTP_SERVER_URL);
    }

    [Fact]
    public void A_developer_chooses_the_mail_service_and_who_the_device_is()
    {
        // Read first, since the debug id set below takes its place.
        string own = PlatformHelper.GetUUID();
        PlayerPrefsManager.Instance.SetDebugMailUrl("http://mail");
        PlayerPrefsManager.Instance.SetDebugDeviceId("other");
        Assert.Equal(("http://mail", "other"), (QuarnMailManager.GetMailUrl(), NetworkManager.GetCommonParams().DeviceId));
        FeatureSwitches.IsDebug = false;
        // The mail address falls back by the switch alone, while the device id is cleared by hand.
        PlayerPrefsManager.Instance.ClearDebugDeviceId();
        Assert.Equal((BuildSettings.MailServerUrl, own), (QuarnMailManager.GetMailUrl(), PlatformHelper.GetUUID()));
    }

    static void DoAndCompare<T>(Action<Action<T>, Action<PBErrorMsg>> request)
    {
        Do(request);
        Compare();
    }
}
