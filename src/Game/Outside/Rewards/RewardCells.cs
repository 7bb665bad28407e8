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
        // All of them now, so that none has to make room for the next.
        foreach (var cell in rewards.Select(reward => AddHidden(pattern, parent, reward)).ToArray())
        {
            cell.Get<Group>()!.Alpha = 1;
            cell.PlayScaleAnim();
            QevGame.Sound?.PlayUI(Const.Sound.UICommon_RewardShow, 1);
            yield return Wait.RealSeconds(pause);
        }
    }

    static RewardItemCtrl AddHidden(RewardItemCtrl pattern, Node parent, DropItemData reward)
    {
        var node = pattern.Node.Copy(parent);
        node.GetOrAdd<Group>().Alpha = 0;
        node.Active = true;
        var cell = node.Get<RewardItemCtrl>()!;
        cell.SetData(reward);
        return cell;
    }
}
