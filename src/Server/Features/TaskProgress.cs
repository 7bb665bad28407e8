namespace Brimwold.Server;

/// <summary>How far the player is with a task of the carnival.</summary>
static class TaskProgress
{
    const int WholeAccount = 1;

    public static ulong Of(Visit visit, SevenDayTaskRow task)
    {
        var player = visit.Player;
        var worn = player.Equipment.Where(piece => player.Worn.Contains(piece.RowId));
        return (TaskType)task.TaskType switch
        {
            TaskType.Chapter => player.Mission.MissionId - 1,
            TaskType.Level => player.Level.Level,
            TaskType.OrdinaryTalents => Talents.Count(player.TalentOrdinary),
            TaskType.AdvancedTalents => Talents.Count(player.TalentAdvanced),
            TaskType.BestQuality => (ulong)player.Equipment.Select(piece => Equipment.Row(visit, piece).quality).DefaultIfEmpty().Max(),
            TaskType.WornOfQuality => (ulong)worn.Count(piece => Equipment.Row(visit, piece).quality >= task.Need),
            TaskType.BestLevel => player.Equipment.Select(piece => piece.Level).DefaultIfEmpty().Max(),
            TaskType.WornOfLevel => (ulong)worn.Count(piece => piece.Level >= task.Need),
            _ => player.Counters.GetValueOrDefault((uint)task.TaskType)
                - (task.StatisticsType == WholeAccount ? 0 : player.Carnival.CountersAtStart.GetValueOrDefault((uint)task.TaskType)),
        };
    }

    /// <summary>The tasks about all six pieces have these ids, by which the game knows them, too.</summary>
    public static int Goal(SevenDayTaskRow task) => task.ID is >= 31000 and < 32000 ? Rules.WearPositions : task.Need;
}
