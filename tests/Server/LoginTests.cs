/*
 * Checks what a player is told at login and how the bit masks of his account are kept. Creating a
 * TestPlayer is enough to open an account, and the device tells accounts apart. Time passes only
 * when a test moves the server's clock.
 */
using Proto.Activity;
using Proto.Common;
using Proto.Equip;
using Proto.User;

namespace Brimwold.Server.Tests;

public class LoginTests
{
    [Fact]
    public void ANewPlayerIsToldWhole()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var login = player.LogIn();
        Assert.Equal((10001UL, false, 1U, 100U, 30U, 1U), (login.UserId, login.IsNewUser, login.LoginDays, login.UserCurrency.Coins, login.UserLifeValue.Value, login.UserMission.MissionId));
        // He wears the gun that he fires from the start.
        Assert.Equal([player.Equipment.Keys.Single(), 0, 0, 0, 0, 0], login.WearEquipRowIds);
        Assert.Single(login.DailyPlays);
        var list = player.Ask<ActivityGetListResponse>(new ActivityGetListRequest());
        Assert.True(list is { HangUpDto: not null, GrowthFundDto: not null, SevenDayDto: not null, SuperEquipDto: [_], DailyGiftPackDto: not null });

        var other = new TestPlayer(server, device: "other");
        Assert.Equal(10002UL, other.LogIn().UserId);
        server.Now = server.Now.AddDays(2);
        // The first change of a day brings what the day changed.
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { new ulong[6] } });
        // Two days have passed, but the count goes from 1 to 2: it counts days with a visit.
        // Logging in twice on the same day does not raise it.
        Assert.Equal((10001UL, 2U), (player.LogIn().UserId, player.LogIn().LoginDays));
    }

    [Fact]
    public void TheFullestBagStillFitsIntoAnAnswer()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state =>
        {
            // The rows run from 1,000,000 to 1,004,999. The last one is worn and is the one looked
            // for below, so an answer cut short would be noticed.
            for (uint i = 0; i < 5000; i++) state.Equipment.Add(new EquipmentDto { RowId = 1_000_000 + i, EquipId = 3010415, Level = 100 });
            state.Worn[0] = 1_004_999;
        });
        Assert.Contains(1_004_999UL, player.Equipment.Keys);
    }

    [Fact]
    public void MasksOnlyGrow()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        player.Refused(Code.Parameters, new UserUpdateSystemMaskRequest { Position = 1, Value = 1 });
        player.Ask<UserUpdateSystemMaskResponse>(new UserUpdateSystemMaskRequest { Position = 63, Value = 1 });
        // Bit 63 from the request before is still there beside bit 2, whose value is 4. Nothing
        // else is set, so the refused position 1 left no trace.
        Assert.Equal(1UL << 63 | 4, player.Ask<UserUpdateSystemMaskResponse>(new UserUpdateSystemMaskRequest { Position = 2, Value = 1 }).SystemMask);
        player.Ask<UserUpdateGuideMaskResponse>(new UserUpdateGuideMaskRequest { GuideMask = ulong.MaxValue << 59 });
        // The first mask had bits 59 to 63, but only 59 and 60 were kept. Sending 3 then adds bits
        // 0 and 1 and takes nothing away.
        Assert.Equal(1UL << 60 | 1UL << 59 | 3, player.Ask<UserUpdateGuideMaskResponse>(new UserUpdateGuideMaskRequest { GuideMask = 3 }).GuideMask);
    }
}
