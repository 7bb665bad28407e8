namespace Brimwold;

/// <summary>Shows all that was drawn: one cell pops up after the other.</summary>
public sealed class OpenEquipAllPanel : Component
{
    const float NextCell = .08f, LastRest = .3f;

    /// <summary>Is copied for each piece.</summary>
    public RewardItemCtrl RewardOne = null!;
    public Node RewardRoot = null!;

    readonly List<RewardItemCtrl> cellList = [];

    public void ShowEquipAll(List<DropItemData> items, Action onFinish)
    {
        StopRoutines();
        foreach (var cell in cellList) cell.Node.DestroyNow();
        cellList.Clear();
        StartRoutine(PlayAddReward(items, onFinish));
    }

    IEnumerator<Wait> PlayAddReward(List<DropItemData> items, Action onFinish)
    {
        RewardOne.Node.Active = false;
        foreach (var item in items)
        {
            var cell = RewardOne.Node.Copy(RewardRoot).Get<RewardItemCtrl>()!;
            cell.Node.Active = true;
            cell.SetData(item);
            cell.PlayScaleAnim();
            cellList.Add(cell);
            yield return Wait.Seconds(NextCell);
        }
        yield return Wait.Seconds(LastRest);
        onFinish();
    }
}
