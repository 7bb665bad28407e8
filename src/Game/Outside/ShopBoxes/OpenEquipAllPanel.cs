namespace Brimwold;

/// <summary>Shows all that was drawn: one cell pops up after the other, and then the best of them gleam.</summary>
public sealed class OpenEquipAllPanel : Component
{
    const float NextCell = .08f, LastRest = .3f;
    const int GleamingQuality = (int)EquipQualityType.ePurple;

    /// <summary>Is copied for each piece. What is named Gleam in it is for the best.</summary>
    public RewardItemCtrl RewardOne = null!;
    public Node RewardRoot = null!;

    public void ShowEquipAll(List<DropItemData> items, Action onFinish)
    {
        StopRoutines();
        StartRoutine(PlayAddReward(items, onFinish));
    }

    IEnumerator<Wait> PlayAddReward(List<DropItemData> items, Action onFinish)
    {
        yield return Wait.For(StartRoutine(RewardCells.Show(RewardOne, RewardRoot, items, NextCell)));
        foreach (var cell in RewardRoot.AllBelow<RewardItemCtrl>())
            if (EquipItemDataUtils.GetQuality(cell.RewardData!.DropId) >= GleamingQuality) GameTools.SetActiveSafe(cell.Node.FindBelow("Gleam"), true);
        yield return Wait.RealSeconds(LastRest);
        onFinish();
    }
}
