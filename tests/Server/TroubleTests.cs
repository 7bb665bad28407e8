/*
 * Drives the server through lost messages, restarts, a full disk, clocks that are wrong and
 * damaged requests, and checks that the player's state comes out right. Each test makes a
 * TestServer and a TestPlayer, sets the trouble through Switches, the clock or a changed state,
 * and then reads codes and records. The closing LogIn is often a check in itself, because the
 * player compares the server's records with its own.
 */
using Proto.Activity;
using Proto.Common;
using Proto.Mission;
using Proto.Shop;
using Proto.User;

namespace Brimwold.Server.Tests;

public sealed class TroubleTests : IDisposable
{
    /// <summary>
    /// A server that is given a folder leaves it in place when disposed, so the test class deletes
    /// it. The server is disposed at the end of the test method, before this Dispose runs.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("server").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>The network loses requests and answers, the server refuses for a while, and the process ends at any time.</summary>
    [Fact]
    public void EveryBattleCountsOnce()
    {
        using var server = new TestServer(_folder);
        var player = new TestPlayer(server);
        // The fixed seed gives the same run of troubles each time, so a failure can be repeated.
        var random = new Random(5);
        const uint battles = 200, gold = 10;
        for (int i = 0; i < battles; i++)
        {
            var report = new MissionCompleteRequest { MissionCompleteDto = new() { BattleType = 1, ChapterId = 1, Rewards = { new RewardDto { ConfigId = ItemId.Gold, Count = gold } } } };
            // Made once per battle and outside the retry loop: all tries of one battle share it,
            // while the next battle gets another.
            string guid = Guid.NewGuid().ToString("N");
            for (bool done = false; !done;)
            {
                // Of the eight values only 0 to 3 bring trouble, so about half of the tries go
                // through undisturbed.
                int trouble = random.Next(8);
                if (trouble == 0) server.Switches.LoseNext();
                if (trouble == 1) server.Switches.RefuseNext(random.GetItems([Code.StaleNumber, Code.Token, Code.Maintenance, Code.Maintaining], 1)[0]);
                if (trouble == 2) server.Restart();
                if (trouble == 3) server.Switches.NotifyNext(Code.Maintenance);
                // Even a served report is sent again one time in four, as if its answer had been
                // lost. A lost message throws, leaves done false and leads to another try.
                try { done = player.Send(report, guid) is MissionCompleteResponse { Code: 0 } && random.Next(4) > 0; }
                catch (HttpRequestException) { }
            }
        }
        // 200 battles of 10 gold on top of the first 100 make 2100. A repeat that counted twice
        // would give more, a lost battle less.
        Assert.Equal(100 + battles * gold, player.LogIn().UserCurrency.Coins);
    }

    [Fact]
    public void AFullDiskRefusesNothingForGood()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var report = new MissionCompleteRequest { MissionCompleteDto = new() { BattleType = 1, ChapterId = 1, IsWin = true } };
        server.Switches.DiskFull = true;
        // The same guid is refused five times and served once the disk has room, so a refusal must
        // not be kept as the answer to that guid.
        for (int i = 0; i < 5; i++) Assert.Equal(Code.Disk, player.Send(report, "guid").Code);
        server.Switches.DiskFull = false;
        player.Ask<MissionCompleteResponse>(report, "guid");
        Assert.Equal(2U, player.LogIn().UserMission.MissionId);
        // The game would send it anew when this answer is forgotten.
        server.Switches.DiskFull = true;
        Assert.Equal(Code.Exception, player.Send(report, "guid").Code);
    }

    /// <summary>Somebody has played with the computer's clock a year ahead.</summary>
    [Fact]
    public void WhatAClockThatRanAheadBeganBeginsNow()
    {
        using var server = new TestServer();
        var now = server.Now;
        server.Now = now.AddYears(1);
        var player = new TestPlayer(server);
        player.Ask<UserUpdateSystemMaskResponse>(new UserUpdateSystemMaskRequest { Position = 6, Value = 1 });
        player.Ask<ActivityGetListResponse>(new ActivityGetListRequest());
        player.Ask<ShopOpenBoxResponse>(new ShopOpenBoxRequest { Type = 0 });
        server.Now = now;
        // The activity was begun a year ahead, yet it is on its first day after the clock went
        // back.
        Assert.Equal(1U, player.Ask<ActivityGetListResponse>(new ActivityGetListRequest()).SevenDayDto.Days);
        Assert.InRange((long)player.Ask<ShopGetInfoResponse>(new ShopGetInfoRequest()).LargeBoxAdTime, now.ToUnixTimeSeconds(), now.AddDays(7).ToUnixTimeSeconds());
    }

    /// <summary>The battery of the computer's clock is empty, and somebody plays before it is set right.</summary>
    [Fact]
    public void WhatHasBegunGoesOnAfterAClockFromBeforeTheGame()
    {
        using var server = new TestServer();
        var now = server.Now;
        var player = new TestPlayer(server);
        player.Ask<UserUpdateSystemMaskResponse>(new UserUpdateSystemMaskRequest { Position = 6, Value = 1 });
        uint Day() => player.Ask<ActivityGetListResponse>(new ActivityGetListRequest()).SevenDayDto.Days;
        // The query is lazy: the clock is moved and the day asked only while Assert.Equal walks
        // through it, one time after the other.
        var days = new[] { now, now.AddYears(-10), now.AddDays(1) }.Select(time =>
        {
            server.Now = time;
            return Day();
        });
        // Ten years early counts as day 0, and the day after the beginning as day 2, so the early
        // visit did not start the count anew.
        Assert.Equal([1U, 0U, 2U], days);
        // His letters run from then on.
        Assert.Equal((ulong)now.ToUnixTimeSeconds(), player.LogIn().RegisterTimestamp);
    }

    [Fact]
    public void DamagedRequestsChangeNothing()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Currency.Diamonds = 100_000);
        var random = new Random(1);
        byte[][] frames = [.. new IRequest[] { new UserGetInfoRequest(), new ShopBuyCoinsRequest { Type = 3 }, new MissionStartRequest { BattleType = 1 } }.Select(Frame.Write)];
        for (int i = 0; i < 3000; i++)
        {
            // The copy matters because NextBytes writes in place, and frames[0] is needed intact
            // after the loop.
            byte[] frame = [.. frames[i % frames.Length]];
            // Even rounds append 1 to 19 zero bytes, odd ones fill the whole frame with noise of
            // the same length.
            if (i % 2 == 0) frame = [.. frame, .. new byte[random.Next(1, 20)]];
            else random.NextBytes(frame);
            Assert.NotEqual(0, player.Post(frame, i % 5 == 0 ? "guid" : null).Code);
        }
        Assert.Equal(Code.Parameters, player.Post(Frame.Write(new UserLoginResponse())).Code);
        Assert.Equal(Code.Parameters, player.Post([]).Code);
        Assert.Equal(Code.Cheat, player.Post(frames[0], check: new string('A', 64)).Code);
        Assert.Equal(Code.OldVersion, player.Post(frames[0], version: "6").Code);
        // Post applies nothing to the player's records, so this login would fail if a damaged
        // request had changed the compared ones.
        player.LogIn();
    }

    [Fact]
    public void NoSecretIsLogged()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        string token = player.LogIn().AccessToken;
        server.Change(state => state.Life = null);
        for (int i = 0; i < 3; i++) Assert.Equal(i < 2 ? Code.Exception : Code.NoRow, player.Send(new MissionCompleteRequest(), "same").Code);
        // Without this the next check would also pass on an empty log and prove nothing.
        Assert.NotEmpty(server.Lines);
        Assert.DoesNotContain(server.Lines, line => line.Contains(token));
    }
}
