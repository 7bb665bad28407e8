namespace Brimwold;

/// <summary>Lets the cells of a reward appear one after the other, also while the game is paused.</summary>
static class RewardCells
{
    /// <summary>A routine for the window. The cells of the last time are gone with its first step.</summary>
    /// <param name="pattern">Stays hidden.</param>
    /// <param name="pause">Seconds behind each cell.</param>
    public static IEnumerator<Wait> Show(RewardItemCtrl pattern, Node parent, IEnumerable<DropItemData> rewards, float pause)
    {
        pattern.Node.Active = false;
        foreach (var old in parent.Children.ToArray())
            if (old != pattern.Node) GameTools.DestroyGameObject(old);
        foreach (var reward in rewards)
        {
            var cell = pattern.Node.Copy(parent).Get<RewardItemCtrl>()!;
            cell.SetData(reward);
            cell.Node.Active = true;
            cell.PlayScaleAnim();
            QevGame.Sound?.PlayUI(Const.Sound.UICommon_RewardShow, 1);
            yield return Wait.RealSeconds(pause);
        }
    }
}
