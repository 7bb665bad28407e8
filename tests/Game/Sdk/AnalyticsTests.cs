/*
 * Checks the events that the game writes about itself, as lines of JSON, and those that it tells
 * another service. The tests call the tracking methods of SdkAnalytics and MMPManager directly,
 * and Read stops the game, takes in the lines and opens it again. Milestones are lines of their
 * own, told apart by their name field. The last test listens on the way to the event server
 * instead and reads no file.
 */
using System.Text.Json.Nodes;
using Proto.Common;
using Quarn.CNUser;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AnalyticsTests : NetTest
{
    readonly SdkAnalytics _hub;

    public AnalyticsTests()
    {
        QevGame.Sdk.Init();
        _hub = QevGame.Sdk.Analytics!;
    }

    [Fact]
    public void EachEventIsKeptOnceAndNamesNobody()
    {
        _hub.Track_First_Open();
        _hub.Track_First_Open();
        LogIn();
        _hub.Track_AppStart(false);
        _hub.SetGetRequestId(10405);
        _hub.Track_Get(new()
        {
            Reward = { new RewardDto { ConfigId = 2, Count = 10 }, new RewardDto { ConfigId = 2, Count = 20 }, new RewardDto { ConfigId = 999999, Count = 1 } },
            UpdateUserLevel = new() { IsChange = true, UserLevel = new() { Level = 7 }, LevelUpReward = { new RewardDto { ConfigId = 1, Count = 5 } } },
        });
        // It brings equipment and nothing else, and no second get may come of it: the list below
        // has just one.
        _hub.Track_Get(new() { Equipment = { new EquipmentDto { EquipId = 1 } } });
        _hub.Track_Revive("SHOW", "");
        string token = UserAccoutManager.Instance.CurrentAccount!.AccessToken;
        string[] secrets = [token, SdkRelay.Instance.Oaid, Device.Id, SdkRelay.Instance.PlatformBridge.GetDeviceId()];

        var events = Read();
        Assert.Equal(["app_start", "first_open", "get", "levelup", "revive"], events.Select(Name).Where(name => name is not ("user_set" or "milestone")).Order());
        var got = events.Single(line => Name(line) == "get");
        // The coins came as 10 and then 20, and coin_num is 20, the later amount and not the sum.
        // The id 999999 leaves no item_num, and the 5 of the level reward go to levelup, while
        // diamond_num stays 0 here.
        Assert.Equal((20, 0, "關卡結算", User.Account.UserId), ((int)got["coin_num"]!, (int)got["diamond_num"]!, (string?)got["source"], (ulong)got["account"]!));
        Assert.False(got.ContainsKey("item_num"));
        Assert.Equal((7, 5), ((int)events.Single(line => Name(line) == "levelup")["level"]!, (int)events.Single(line => Name(line) == "levelup")["diamond_num"]!));
        foreach (string secret in secrets)
        {
            Assert.DoesNotContain(events, line => line.ToJsonString().Contains(secret, StringComparison.Ordinal));
            Assert.DoesNotContain(Logged, line => line.Text.Contains(secret, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void MilestonesCountWhatWasReached()
    {
        LogIn();
        MMPManager.checkFirstActive();
        _hub.SetAdsShowType(AdPlacement.ePowerBuy);
        for (int i = 0; i < 10; i++) _hub.Track_Ad(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Success, "");
        _hub.Track_Ad(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Fail, "");
        Buy(6, SdkAnalytics.Const_Fail);
        Buy(6, SdkAnalytics.Const_Success);
        Buy(36, SdkAnalytics.Const_Success);
        Win(2, tries: 0);
        Win(2, tries: -1);
        Win(12, tries: 3);
        var counts = Read().Where(line => Name(line) == "milestone").CountBy(line => (string)line["name"]!).ToDictionary();
        // Ten rewards that succeeded make rv_5 come twice, at the fifth and the tenth, and rv_10
        // once. The one that failed adds to none of them.
        Assert.Equal((10, 2, 1, 10), (counts["rv"], counts["rv_5"], counts["rv_10"], counts["powerbuy-rv"]));
        Assert.Equal((1, 1, 2, 2), (counts["first_iap"], counts["iaptimes_2"], counts["af_purchase"], counts["iap_24h"]));
        Assert.Equal((1, false), (counts["chapter_2"], counts.ContainsKey("chapter_12")));
    }

    [Fact]
    public void WhatTheMakersHaveNotHeardIsToldLater()
    {
        var told = new List<string>();
        bool isGone = true;
        Way = request =>
        {
            if (request.RequestUri!.Host != new Uri(BuildSettings.EventServerUrl).Host) return null;
            // Both events fail at first and have to be kept. Once the service is back they arrive
            // in the order in which they were tracked, and the saved list becomes empty.
            if (isGone) throw new HttpRequestException("the service is gone");
            told.Add((string)JsonNode.Parse(request.Content!.ReadAsStringAsync().Result)!["event"]!);
            return null;
        };
        MMPManager.track_cn_register_finish();
        MMPManager.checkFirstActive();
        QevGame.Event.Update();
        Steps(60);
        isGone = false;
        App.Step(60);
        StepUntil(() => told.Count == 2);
        Assert.Equal(["register_finish", "first_open"], told);
        StepUntil(() => Prefs.GetText("savedChannelEvents") == "[]");
    }

    void Buy(int total, string result)
    {
        _hub.Track_Iap(SdkAnalytics.Const_Click, "", "");
        // The total is all that the player has paid so far, 6 and then 36, and it is set before
        // the finish is tracked.
        if (result == SdkAnalytics.Const_Success) User.SetTotalRechargeAmount(total);
        _hub.Track_Iap(SdkAnalytics.Const_IAP_FINISH_SERVER, result, "");
    }

    void Win(int chapter, int tries)
    {
        _hub.OnGameStart();
        _hub.SetInGameSource(GameMode.MainMission);
        _hub.SetId(chapter);
        _hub.SetGameEndType(EGameEndType.Finish);
        _hub.SetFirstClearTimes(tries);
        _hub.Track_Game_End();
    }

    static string Name(JsonObject line) => (string)line["event"]!;

    List<JsonObject> Read()
    {
        ulong id = User.Account.UserId;
        App.Stop();
        var lines = File.ReadAllLines(Directory.GetFiles(Path.Combine(Folder, "events")).Single()).Select(line => JsonNode.Parse(line)!.AsObject()).ToList();
        Open();
        // The id is taken before the game stops and put back after Open, because it is compared
        // with the lines after Read.
        User.Account.UserId = id;
        return lines;
    }
}
