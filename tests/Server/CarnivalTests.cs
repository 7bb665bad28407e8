/*
 * Tests the carnival, a round of tasks that opens by the day, pays points for finished tasks and
 * boxes for points. A test opens it by winning three chapters or by setting bit 6 of SystemMask,
 * then moves the server's clock and asks for the state again. Ask returns that state, in which an
 * EndTimestamp of 0 means that no carnival is running, and Take collects the reward of one task.
 */
using Proto.Common;
using Proto.Equip;
using Proto.Mission;
using Proto.SevenDayTask;
using Proto.User;

namespace Brimwold.Server.Tests;

public class CarnivalTests
{
    const uint FirstDay = 101, PassChapters = 102, SecondDay = 201, AllSixGreen = 31003;

    [Fact]
    public void TasksOpenByTheDayAndPayOnce()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        Assert.Equal(0UL, Ask(player).EndTimestamp);
        // Before these three wins there is no carnival, and after them it is at day 1.
        for (uint chapter = 1; chapter <= 3; chapter++) player.Ask<MissionCompleteResponse>(new MissionCompleteRequest { MissionCompleteDto = new() { BattleType = 1, ChapterId = chapter, IsWin = true } });
        var carnival = Ask(player);
        Assert.Equal((1U, 35), (carnival.Days, carnival.Tasks.Count));
        Assert.Equal([FirstDay, PassChapters], carnival.Tasks.Where(task => task.IsFinish).Select(task => task.Id));

        Assert.Equal(10U, Take(player, FirstDay).Active);
        player.Refused(Code.TaskTaken, new SevenDayTaskRewardRequest { TaskId = FirstDay });
        // On the first day a task of the second counts as not finished, while an id that does not
        // exist is unknown.
        player.Refused(Code.NotFinished, new SevenDayTaskRewardRequest { TaskId = SecondDay });
        player.Refused(Code.TaskUnknown, new SevenDayTaskRewardRequest { TaskId = 5 });
        // With both finished tasks taken, the red point goes out.
        Assert.False(Take(player, PassChapters).CommonData.SevenDayTaskRedPoint);

        server.Now = server.Now.AddDays(1);
        // The first change of a day tells what the day changed.
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { new ulong[6] } });
        player.LogIn();
        Take(player, SecondDay);
        server.Now = server.Now.AddDays(6);
        // On day 8 the carnival can still be seen, though its tasks open over seven days.
        Assert.Equal(8U, Ask(player).Days);
        server.Now = server.Now.AddDays(2);
        player.Refused(Code.NotFinished, new SevenDayTaskRewardRequest { TaskId = 202 });
    }

    [Fact]
    public void WhatIsFinishedStaysFinished()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state =>
        {
            state.SystemMask = 1 << 6;
            // One piece for each of the six parts: the ids run from 3010402 to 3060402 in steps of
            // 10,000.
            for (uint part = 1; part <= 6; part++) state.Equipment.Add(new EquipmentDto { RowId = 900 + part, EquipId = 3000402 + part * 10_000, Level = 1 });
        });
        SevenDayTaskDto Task() => Ask(player).Tasks.Single(task => task.Id == AllSixGreen);
        // Owning the pieces is not enough; the task counts those he wears.
        Assert.Equal((0U, false), (Task().Process, Task().IsFinish));
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { 901, 902, 903, 904, 905, 0 } });
        Assert.Equal((5U, false), (Task().Process, Task().IsFinish));
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { 901, 902, 903, 904, 905, 906 } });
        // Takes off the six pieces before the task is looked at again, so its progress must have
        // been kept when he put them on.
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { new ulong[6] } });
        Assert.Equal((6U, true), (Task().Process, Task().IsFinish));
    }

    [Fact]
    public void PointsOpenBoxesAndTheLastOffersAChoice()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => (state.SystemMask, state.Carnival.Active) = (1 << 6, 310));
        Ask(player);
        // A choice that does not exist is refused and does not use up the box, which opens with
        // the next request.
        player.Refused(Code.Parameters, new SevenDayTaskActiveRewardRequest { ConfigId = 8, SelectIdx = 4 });
        // The log has one bit for each box taken, at the place of its ConfigId: box 8 gives 1 << 8
        // = 256.
        Assert.Equal(1UL << 8, player.Ask<SevenDayTaskActiveRewardResponse>(new SevenDayTaskActiveRewardRequest { ConfigId = 8, SelectIdx = 1 }).ActiveLog);
        Assert.Equal(3010503U, Assert.Single(player.Rewards).ConfigId);
        player.Refused(Code.Taken, new SevenDayTaskActiveRewardRequest { ConfigId = 8 });
    }

    [Fact]
    public void TheNextOneComesAfterFourWeeksWithTasksOfItsOwn()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => (state.SystemMask, state.Carnival.Active) = (1 << 6, 310));
        // Leaves a taken task, points and a taken box behind, so that the next carnival has
        // something to clear.
        Take(player, Ask(player).Tasks[0].Id);
        player.Ask<SevenDayTaskActiveRewardResponse>(new SevenDayTaskActiveRewardRequest { ConfigId = 1 });
        server.Now = server.Now.AddDays(27);
        Assert.Equal(0UL, Ask(player).EndTimestamp);
        for (int more = 0; more < 2; more++)
        {
            // 27 days after the start nothing is running. One day more makes 28 and opens the next
            // one, and another 28 days the one after it.
            server.Now = server.Now.AddDays(more == 0 ? 1 : 28);
            player.Ask<UserLoginResponse>(new UserLoginRequest { ChannelId = 10 });
            var next = Ask(player);
            Assert.Equal((1U, 0U, 0UL, 35), (next.Days, next.Active, next.ActiveLog, next.Tasks.Count));
            // What he has done since the last one does not count.
            Assert.Equal([1101U], next.Tasks.Where(task => task.IsFinish).Select(task => task.Id));
            // The tasks of the later rounds have ids 1000 higher, so those of the first are no
            // longer known.
            player.Refused(Code.TaskUnknown, new SevenDayTaskRewardRequest { TaskId = FirstDay });
        }
    }

    static SevenDayDto Ask(TestPlayer player) => player.Ask<SevenDayTaskGetInfoResponse>(new SevenDayTaskGetInfoRequest()).SevenDayDto;
    static SevenDayTaskRewardResponse Take(TestPlayer player, uint task) => player.Ask<SevenDayTaskRewardResponse>(new SevenDayTaskRewardRequest { TaskId = task });
}
