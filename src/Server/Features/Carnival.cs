/*
 * Runs a recurring event in which finished tasks give points and points open boxes. Tell is the
 * only place that begins one: the first when the function is open, a later one once CarnivalEvery
 * days have passed since the last start. Begin remembers the player's counters, and Count, called
 * whenever a visit closes, writes the progress that the claims are checked against. Tasks count
 * for CarnivalDays, and rewards can be claimed for CarnivalClaimDays more; outside that time Tell
 * gives an empty answer.
 */
using Proto.SevenDayTask;

namespace Brimwold.Server;

/// <summary>Seven days of tasks every few weeks; points of the tasks open boxes.</summary>
static class Carnival
{
    /// <summary>
    /// Both a key of the function table and a bit of SystemMask, where 1 &lt;&lt; 6 is 64.
    /// </summary>
    const int Function = 6;

    public static SevenDayTaskGetInfoResponse GetInfo(Visit visit, SevenDayTaskGetInfoRequest request) => new() { SevenDayDto = Tell(visit) };

    public static SevenDayTaskRewardResponse TakeReward(Visit visit, SevenDayTaskRewardRequest request)
    {
        var carnival = visit.Player.Carnival;
        var task = visit.Table<SevenDayTaskCsv>().Find(request.TaskId, Code.TaskUnknown);
        // A beginner's task cannot be claimed in a later carnival, nor a later one's task in the
        // first.
        Refusal.Unless(Rows(visit).Contains(task), Code.TaskUnknown);
        Refusal.Unless(!carnival.Received.Contains(request.TaskId), Code.TaskTaken);
        Refusal.Unless(IsOn(visit) && CanTake(visit, task), Code.NotFinished);
        // Taken before the claim, so that the answer holds the claimed task as well as those that
        // the reward moves on.
        var before = Tasks(visit);
        carnival.Received.Add(request.TaskId);
        carnival.Active += (uint)task.Active;
        Purse.Grant(visit, task.Reward);
        return new() { Active = carnival.Active, UpdateTaskDto = { ChangedSince(visit, before) } };
    }

    public static SevenDayTaskActiveRewardResponse OpenBox(Visit visit, SevenDayTaskActiveRewardRequest request)
    {
        var carnival = visit.Player.Carnival;
        var box = visit.Table<SevenDayActiveRewardCsv>().Find(request.ConfigId);
        Refusal.Unless((carnival.ActiveLog & Bit(box)) == 0, Code.Taken);
        Refusal.Unless(IsOn(visit) && CanOpen(visit, box), Code.NotFinished);
        var before = Tasks(visit);
        carnival.ActiveLog |= Bit(box);
        Purse.Grant(visit, Chosen(visit, box.Reward, request.SelectIdx));
        return new() { ActiveLog = carnival.ActiveLog, UpdateTaskDto = { ChangedSince(visit, before) } };
    }

    public static SevenDayDto Tell(Visit visit)
    {
        // Begin has to come first: IsOn is false until Start is set.
        if (IsDue(visit)) Begin(visit);
        if (!IsOn(visit)) return new();
        var carnival = visit.Player.Carnival;
        return new()
        {
            Days = Day(visit),
            TaskEndTimestamp = TaskEnd(visit),
            EndTimestamp = End(visit),
            Active = carnival.Active,
            ActiveLog = carnival.ActiveLog,
            Tasks = { Tasks(visit) },
        };
    }

    /// <summary>Whether something can be claimed now.</summary>
    public static bool HasGift(Visit visit) => IsOn(visit)
        && (Rows(visit).Exists(task => CanTake(visit, task) && !visit.Player.Carnival.Received.Contains((uint)task.ID))
            || visit.Table<SevenDayActiveRewardCsv>().GetTable().Exists(box => CanOpen(visit, box) && (visit.Player.Carnival.ActiveLog & Bit(box)) == 0));

    /// <summary>Brings the progress of all tasks up to date. What is finished stays so, whatever the player takes off later.</summary>
    public static void Count(Visit visit)
    {
        if (!IsOn(visit) || visit.Now >= TaskEnd(visit)) return;
        // Unfinished progress may fall again: 4 of 5 becomes 2 when the count does. A count of 8
        // is stored as 5, and from then on the task is skipped.
        var (progress, now) = (visit.Player.Carnival.Progress, new TaskProgress(visit));
        foreach (var task in Rows(visit))
            if (!IsFinished(visit, task)) progress[(uint)task.ID] = (uint)Math.Min(now.Of(task), (ulong)TaskProgress.Goal(task));
    }

    /// <summary>A gift to choose from stands first.</summary>
    static IEnumerable<int[]> Chosen(Visit visit, List<int[]> reward, uint choice)
    {
        // When the first id has a row in the gift table, the chosen entry takes its place and the
        // rest stays; otherwise the choice is ignored.
        if (visit.Table<SelectGiftCsv>().GetRowByKey(reward[0][0]) is not { } gift) return reward;
        Refusal.Unless(choice < gift.reward.Count, Code.Parameters);
        return reward.Skip(1).Prepend(gift.reward[(int)choice]);
    }

    static void Begin(Visit visit)
    {
        var counters = visit.Player.Counters;
        uint number = Number(visit) + 1;
        // From the second carnival on, a new record drops the points, claims and opened boxes of
        // the last one.
        if (number > 1) visit.Player.Carnival = new();
        var carnival = visit.Player.Carnival;
        (carnival.Start, carnival.Number) = (visit.Now, number);
        // With 12 login days so far 11 is stored, so the difference is already 1. A missing
        // counter is taken as 1 and gives 0 instead of wrapping.
        carnival.CountersAtStart.Add(counters);
        // Today counts.
        carnival.CountersAtStart[(uint)TaskType.LoginDays] = counters.GetValueOrDefault((uint)TaskType.LoginDays, 1UL) - 1;
        Count(visit);
    }

    /// <summary>The first begins when the game shows it.</summary>
    static bool IsDue(Visit visit) => visit.Player.Carnival.Start is not 0 and var last
        ? visit.Now >= visit.World.Calendar.StartOfDay(last, visit.Constant("CarnivalEvery").TypeInt)
        : IsOpen(visit);

    /// <summary>The game asks right behind the victory that opens it.</summary>
    static bool IsOpen(Visit visit) =>
        (visit.Player.SystemMask & 1UL << Function) != 0 || visit.Table<FunctionCfgCsv>().GetRowByKey(Function) is { } rule && visit.Player.Mission.MissionId > rule.unlock_lv;

    /// <summary>0 when there was none yet.</summary>
    static uint Number(Visit visit) => visit.Player.Carnival is { Start: not 0 } carnival ? Math.Max(carnival.Number, 1) : 0;

    /// <summary>The tasks of this one: for a beginner the first time, then for whoever he is by now.</summary>
    static List<SevenDayTaskRow> Rows(Visit visit)
    {
        bool isFirst = Number(visit) <= 1;
        // The second comparison turns the first around: tasks over the whole account when isFirst
        // is true, all others when it is false.
        return visit.Table<SevenDayTaskCsv>().GetTable().FindAll(task => task.StatisticsType == TaskProgress.WholeAccount == isFirst);
    }

    /// <summary>
    /// A clock set back to before Start counts as off too, so Day is not asked about a time before
    /// the beginning.
    /// </summary>
    static bool IsOn(Visit visit) => visit.Player.Carnival.Start != 0 && visit.Now >= visit.Player.Carnival.Start && visit.Now < End(visit);
    /// <summary>
    /// A task finished early waits for its day.
    /// </summary>
    static bool CanTake(Visit visit, SevenDayTaskRow task) => IsFinished(visit, task) && task.Day <= Day(visit);
    /// <summary>
    /// Points are compared and not spent, so one total can open several boxes.
    /// </summary>
    static bool CanOpen(Visit visit, SevenDayActiveRewardRow box) => visit.Player.Carnival.Active >= box.NeedActive;
    static bool IsFinished(Visit visit, SevenDayTaskRow task) => visit.Player.Carnival.Progress.GetValueOrDefault((uint)task.ID) >= TaskProgress.Goal(task);
    /// <summary>
    /// Ids must stay below 64, because the shift takes them modulo 64: 64 would share the bit of 0.
    /// </summary>
    static ulong Bit(SevenDayActiveRewardRow box) => 1UL << box.ID;

    static uint Day(Visit visit) => (uint)visit.World.Calendar.DaysBetween(visit.Player.Carnival.Start, visit.Now) + 1;
    /// <summary>
    /// After a start on the 1st with 7 carnival days, tasks stop counting when the 8th begins; with
    /// 2 claim days all is over when the 10th begins.
    /// </summary>
    static ulong TaskEnd(Visit visit) => visit.World.Calendar.StartOfDay(visit.Player.Carnival.Start, visit.Constant("CarnivalDays").TypeInt);
    static ulong End(Visit visit) => visit.World.Calendar.StartOfDay(visit.Player.Carnival.Start, visit.Constant("CarnivalDays").TypeInt + visit.Constant("CarnivalClaimDays").TypeInt);

    static List<SevenDayTaskDto> Tasks(Visit visit) => [.. Rows(visit).OrderBy(task => task.Day).Select(task => new SevenDayTaskDto
    {
        Id = (uint)task.ID,
        Process = visit.Player.Carnival.Progress.GetValueOrDefault((uint)task.ID),
        IsFinish = IsFinished(visit, task),
        IsReceive = visit.Player.Carnival.Received.Contains((uint)task.ID),
    })];

    static IEnumerable<SevenDayTaskDto> ChangedSince(Visit visit, List<SevenDayTaskDto> before)
    {
        // Progress is brought up to date first. Except then compares the messages by value, so
        // only tasks with a changed field remain.
        Count(visit);
        return Tasks(visit).Except(before);
    }
}
