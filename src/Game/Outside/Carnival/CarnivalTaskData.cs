using Proto.SevenDayTask;

namespace Brimwold;

/// <summary>A task of the carnival: what the table says of it, and how far the player is.</summary>
public sealed class CarnivalTaskData
{
    // The tasks with these ids count the pieces that the hero wears.
    const int FirstOfWorn = 31000, LastOfWorn = 31999;

    public CarnivalTaskData(SevenDayTaskRow row, SevenDayTaskDto dto)
    {
        (Id, Day, TaskType, Active, Describe, Need) = (row.ID, row.Day, (CarnivalTaskType)row.TaskType, row.Active, row.Describe, row.Need);
        IsBoolProgress = row.ProgressType == 0;
        ProgressMax = IsBoolProgress ? 1 : Id is >= FirstOfWorn and <= LastOfWorn ? (uint)EquipManager.WearPosParts.Count : (uint)Need;
        Rewards = GameUtils.Item.ToDropItemDataList(row.Reward);
        UpdateFromDto(dto);
    }

    public int Id { get; }
    public int Day { get; }
    public CarnivalTaskType TaskType { get; }

    /// <summary>Points that it gives.</summary>
    public int Active { get; }

    /// <summary>The text that tells what to do, with <see cref="Need"/> in it.</summary>
    public int Describe { get; }
    public int Need { get; }

    /// <summary>It is finished or not, and nothing between.</summary>
    public bool IsBoolProgress { get; }

    /// <summary>There is a page where the player comes nearer to it. Nights only have to pass.</summary>
    public bool HasPlace => !IsBoolProgress && TaskType != CarnivalTaskType.eLoginDay;
    public uint Progress { get; private set; }
    public uint ProgressMax { get; }
    public bool IsFinish { get; private set; }
    public bool IsReceive { get; set; }
    public IReadOnlyList<DropItemData> Rewards { get; }

    public bool IsClaimable => IsFinish && !IsReceive;
    public bool IsUnlocked() => CarnivalManager.Instance.CurrentDay >= Day;

    public void UpdateFromDto(SevenDayTaskDto dto)
    {
        (IsFinish, IsReceive) = (dto.IsFinish, dto.IsReceive);
        Progress = IsBoolProgress ? IsFinish ? 1u : 0 : dto.Process;
    }
}
