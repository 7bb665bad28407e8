/*
 * Tests battles from their start to the report of their end, and the rewards that follow. Each
 * test starts its own server with a new player, sends requests through Ask, or through Refused
 * with the code it expects, and then looks at the player's state. End wraps a report into its
 * request. The server believes a report only within limits: it cuts goods, and a win counts only
 * for a chapter the player has reached.
 */
using System.Security.Cryptography;
using System.Text;
using Proto.Common;
using Proto.Mission;

namespace Brimwold.Server.Tests;

public class BattleTests
{
    const uint Main = 1, Challenge = 2, Daily = 3, Pattern = 31, Bat = 3010201;

    [Fact]
    public void AWonMissionOpensTheNext()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        player.Ask<MissionStartResponse>(new MissionStartRequest { BattleType = Main });
        // A start without a report costs nothing after a new login: life shows 30, and the next
        // start brings it to 25, so one start costs 5.
        Assert.Equal(30U, player.LogIn().UserLifeValue.Value);
        player.Ask<MissionStartResponse>(new MissionStartRequest { BattleType = Main });
        Assert.Equal(25U, player.Life.Value);

        End(player, new() { BattleType = Main, ChapterId = 1, WaveId = 10005, SurvivalSeconds = 130, Rewards = { Goods(ItemId.Gold, 200) } });
        // Half of what the mission teaches, 120, for a defeat.
        Assert.Equal((100U + 200, 60U, 10005U, 130U), (player.Currency.Coins, player.Level.Exp, player.Mission.WaveId, player.Mission.SurvivalSeconds));
        player.Ask<MissionReceiveBoxResponse>(new MissionReceiveBoxRequest { ConfigId = 1 });
        player.Refused(Code.Taken, new MissionReceiveBoxRequest { ConfigId = 1 });
        player.Refused(Code.Parameters, new MissionReceiveBoxRequest { ConfigId = 3 });
        // Box 2 waits for the win below, whereas box 3 is refused as a wrong parameter.
        player.Refused(Code.NotFinished, new MissionReceiveBoxRequest { ConfigId = 2 });

        End(player, new() { BattleType = Main, ChapterId = 1, IsWin = true, WaveId = 10014, SurvivalSeconds = 360 });
        // The win moves him on to mission 2 and sets the wave and seconds of the lost try back to
        // 0.
        Assert.Equal((2U, 0U, 0U, 2U), (player.Mission.MissionId, player.Mission.WaveId, player.Mission.SurvivalSeconds, player.Level.Level));
        // Winning chapter 1 once more must not move him on again.
        End(player, new() { BattleType = Main, ChapterId = 1, IsWin = true });
        Assert.Equal(2U, player.Mission.MissionId);
        player.Ask<MissionReceiveBoxResponse>(new MissionReceiveBoxRequest { ConfigId = 2 });
        player.LogIn();
    }

    /// <summary>What a report claims, and what the player gets of it.</summary>
    public static TheoryData<MissionCompleteDto, uint, uint, int> Reports => new()
    {
        { new() { BattleType = Main, ChapterId = 1, Rewards = { Goods(ItemId.Gold, 7600), Goods(Pattern, 14), Goods(Bat, 9) } }, 7500, 12, 6 },
        { new() { BattleType = Main, ChapterId = 1, Extar = $$"""{"items":[[2,300],[{{Pattern}},2],[{{Bat}},1]],"coinCnt":300}""" }, 300, 2, 1 },
        { new() { BattleType = Main, ChapterId = 1, Extar = """{"items":[[2,-5],[2],null,[1,99]]}""", Rewards = { Goods(ItemId.Diamonds, 99), Goods(uint.MaxValue, 1) } }, 0, 0, 0 },
        { new() { BattleType = Main, ChapterId = 1, Extar = "[[" }, 0, 0, 0 },
        { new() { BattleType = Main, ChapterId = 7, IsWin = true }, 0, 0, 0 },
        { new() { BattleType = Daily, Rewards = { Goods(ItemId.Gold, int.MaxValue), Goods(Bat, int.MaxValue) } }, 40_000, 0, 6 },
        { new() { BattleType = 9, ChapterId = uint.MaxValue, WaveId = uint.MaxValue, BreakList = { 1, 2 } }, 0, 0, 0 },
    };

    /// <summary>
    /// Goods above a limit are cut to it: 7600 gold become 7500, 14 patterns 12 and 9 bats 6. Extar
    /// lists goods as pairs of id and count, and its coinCnt of 300 is not added to the 300 in the
    /// list. Negative counts, broken entries, unreadable text and diamonds bring nothing, yet the
    /// report is still accepted.
    /// </summary>
    [Theory, MemberData(nameof(Reports))]
    public void WhatCannotBeTrueIsCut(MissionCompleteDto report, uint gold, uint patterns, int equipment)
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        // A new player may own equipment already, so only the difference counts as reward.
        int owned = player.Equipment.Count;
        End(player, report);
        Assert.Equal((100 + gold, 0U, patterns, equipment), (player.Currency.Coins, player.Currency.Diamonds, player.Count(Pattern), player.Equipment.Count - owned));
        // Holds for the claimed win of chapter 7 too: he is at mission 1, so it does not move him.
        Assert.Equal((1U, 0), (player.Mission.MissionId, player.Mission.BreakList.Count));
        player.LogIn();
    }

    /// <summary>The seal is opened, but decides nothing.</summary>
    [Theory, InlineData("{}", false), InlineData("{", true), InlineData(null, true)]
    public void ABrokenSealIsNoted(string? text, bool noted)
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(BuildSettings.ReportKey);
        // "{}" is a good seal, and "{" one that opens but holds no complete JSON. For null the
        // data is "nonsense", which is valid Base64 but yields only 6 bytes, less than one AES
        // block of 16.
        string data = text == null ? "nonsense" : Convert.ToBase64String(aes.EncryptEcb(Encoding.ASCII.GetBytes(text), PaddingMode.PKCS7));
        End(player, new() { BattleType = Main, ChapterId = 1, IsWin = true, Data = data });
        // The win counts in each case; a bad seal only leaves a line in the log.
        Assert.Equal((2U, noted), (player.Mission.MissionId, server.Lines.Exists(line => line.Contains("seal"))));
    }

    [Fact]
    public void TalentDropsUseUpTheDaysAllowance()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        // The pieces that may drop are read from the player's own state, because the report must
        // name one of them to use it up.
        uint piece = player.Mission.DropEquipIds[0];
        End(player, new() { BattleType = Main, ChapterId = 1, Extar = $$"""{"items":[[2,600],[{{Pattern}},3],[{{piece}},1]],"coinCnt":600,"meatCnt":8}""" });
        // The counters hold what is left: 8 meat leave 42, 3 patterns leave 7 and 600 coins leave
        // 0.
        Assert.Equal((0U, 42U, 7U, 1), (player.Mission.CoinDropCnt, player.Mission.MeatDropCnt, player.Mission.ScrollDropCnt, player.Mission.DropEquipIds.Count));
    }

    [Fact]
    public void ChallengesPayOnce()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        const uint id = 11;
        player.Refused(Code.NotFinished, new MissionChallengeRewardRequest { ChallengeId = id });
        End(player, new() { BattleType = Challenge, ChapterId = id, IsWin = true });
        player.Ask<MissionChallengeRewardResponse>(new MissionChallengeRewardRequest { ChallengeId = id });
        Assert.NotEmpty(player.Rewards);
        player.Refused(Code.Taken, new MissionChallengeRewardRequest { ChallengeId = id });
    }

    [Fact]
    public void DailyBattlesAreCountedAndTheirGoldComesTwiceForAnAdvert()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Currency.Diamonds = 100);
        var start = new MissionStartRequest { BattleType = Daily };
        player.Ask<MissionStartResponse>(start);
        // ChallengeCnt is what is left today. Two starts use it up and cost 5 life each, 30 - 10 =
        // 20.
        Assert.Equal(0U, player.Ask<MissionStartResponse>(start).DailyPlayDto.ChallengeCnt);
        Assert.Equal(20U, player.Life.Value);
        player.Refused(Code.NoneLeft, start);
        var bought = player.Ask<MissionDailyPlayBuyCountResponse>(new MissionDailyPlayBuyCountRequest { DailyConfigId = 1 }).DailyPlayDto;
        // One more try costs 50 of the 100 diamonds and can be played at once.
        Assert.Equal((1U, 1U, 50U), (bought.BuyCnt, bought.ChallengeCnt, player.Currency.Diamonds));

        // Before a daily battle has ended there is no gold to double, and the answer is the same
        // as after it was doubled.
        player.Refused(Code.Taken, new MissionDailyPlayAdCoinsRequest());
        End(player, new() { BattleType = Daily, Rewards = { Goods(ItemId.Gold, 900) } });
        player.Ask<MissionDailyPlayAdCoinsResponse>(new MissionDailyPlayAdCoinsRequest());
        // The battle brings 900 and the advert the same again, on top of the first 100.
        Assert.Equal(100U + 1800, player.Currency.Coins);
        player.Refused(Code.Taken, new MissionDailyPlayAdCoinsRequest());
        player.LogIn();
    }

    /// <summary>Diamonds for one revive after the other.</summary>
    [Theory, InlineData(Main, 80, 80), InlineData(Challenge, 50, 100, 150)]
    public void RevivesGrowDearer(uint type, params int[] prices)
    {
        using var server = new TestServer();
        // He gets exactly the sum of the prices, 160 or 300, so the revive after the last one must
        // fail for want of diamonds.
        var player = new TestPlayer(server, state => state.Currency.Diamonds = (uint)prices.Sum());
        player.Ask<MissionStartResponse>(new MissionStartRequest { BattleType = type });
        foreach (int price in prices)
        {
            uint before = player.Currency.Diamonds;
            player.Ask<MissionRebornResponse>(new MissionRebornRequest { BattleType = type });
            Assert.Equal(price, (int)(before - player.Currency.Diamonds));
        }
        player.Refused(Code.Diamonds, new MissionRebornRequest { BattleType = type });
        // Paying with a coin fails because he has none, but an advert still revives him without
        // diamonds.
        player.Refused(Code.Items, new MissionRebornRequest { BattleType = type, IsUseCoin = true });
        player.Ask<MissionRebornResponse>(new MissionRebornRequest { BattleType = type, IsAd = true });
    }

    static void End(TestPlayer player, MissionCompleteDto report) => player.Ask<MissionCompleteResponse>(new MissionCompleteRequest { MissionCompleteDto = report });
    static RewardDto Goods(uint id, uint count) => new() { ConfigId = id, Count = count };
}
