namespace Brimwold.Server;

/// <summary>How far the player is with the tasks of the carnival. Many of them look at all his equipment, which is therefore looked up once.</summary>
sealed class TaskProgress(Visit visit)
{
    /// <summary>Counts from the first day of the account: a task of the first carnival.</summary>
    public const int WholeAccount = 1;

    readonly Lazy<(int Quality, uint Level, bool IsWorn)[]> _pieces = new(() =>
        [.. from piece in visit.Player.Equipment select (Equipment.Row(visit, piece).quality, piece.Level, visit.Player.Worn.Contains(piece.RowId))]);

    /// <summary>The tasks about all six pieces have these ids, by which the game knows them, too.</summary>
    public static int Goal(SevenDayTaskRow task) => task.ID is >= 31000 and < 32000 ? Constant.WearPositions : task.Need;

    public ulong Of(SevenDayTaskRow task)
    {
        var player = visit.Player;
        return (TaskType)task.TaskType switch
        {
            TaskType.Chapter => player.Mission.MissionId - 1,
            TaskType.Level => player.Level.Level,
            TaskType.OrdinaryTalents => Talents.Count(player.TalentOrdinary),
            TaskType.AdvancedTalents => Talents.Count(player.TalentAdvanced),
            TaskType.BestQuality => (ulong)_pieces.Value.Select(piece => piece.Quality).DefaultIfEmpty().Max(),
            TaskType.WornOfQuality => (ulong)_pieces.Value.Count(piece => piece.IsWorn && piece.Quality >= task.Need),
            TaskType.BestLevel => _pieces.Value.Select(piece => piece.Level).DefaultIfEmpty().Max(),
            TaskType.WornOfLevel => (ulong)_pieces.Value.Count(piece => piece.IsWorn && piece.Level >= task.Need),
            _ => player.Counters.GetValueOrDefault((uint)task.TaskType)
                - (task.StatisticsType == WholeAccount ? 0 : player.Carnival.CountersAtStart.GetValueOrDefault((uint)task.TaskType)),
        };
    }
}
