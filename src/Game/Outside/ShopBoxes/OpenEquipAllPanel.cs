namespace Brimwold;

/// <summary>Shows all that was drawn: one cell pops up after the other.</summary>
public sealed class OpenEquipAllPanel : Component
{
    const float NextCell = .08f, LastRest = .3f;
    const int ShiningQuality = 4;

    /// <summary>Is copied for each piece.</summary>
    public RewardItemCtrl RewardOne = null!;
    public Node RewardRoot = null!;

    readonly List<RewardItemCtrl> cellList = [];

    public void ShowEquipAll(List<DropItemData> items, Action onFinish)
    {
        StopRoutines();
        foreach (var cell in cellList) cell.Node.DestroyNow();
        cellList.Clear();
        // All of them now, so that none has to make room for the next.
        foreach (var item in items) cellList.Add(AddCell(item));
        StartRoutine(PlayAddReward(onFinish));
    }

    IEnumerator<Wait> PlayAddReward(Action onFinish)
    {
        foreach (var cell in cellList)
        {
            cell.Get<Group>()!.Alpha = 1;
            cell.PlayScaleAnim();
            // The best shine.
            GameTools.SetActiveSafe(cell.Node.FindBelow("Gleam"), EquipItemDataUtils.GetQuality(cell.RewardData!.DropId) >= ShiningQuality);
            yield return Wait.Seconds(NextCell);
        }
        yield return Wait.Seconds(LastRest);
        onFinish();
    }

    RewardItemCtrl AddCell(DropItemData item)
    {
        var node = RewardOne.Node.Copy(RewardRoot);
        node.Add(new Group { Alpha = 0 });
        node.Active = true;
        var cell = node.Get<RewardItemCtrl>()!;
        cell.SetData(item);
        return cell;
    }
}
