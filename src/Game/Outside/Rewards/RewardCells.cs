using System.Numerics;

namespace Brimwold;

/// <summary>Fills a part of a window with cells for rewards. Those of the last time go.</summary>
static class RewardCells
{
    /// <summary>All at once. A tap on one tells what it is.</summary>
    /// <param name="pattern">Stays hidden.</param>
    public static IReadOnlyList<RewardItemCtrl> Fill(RewardItemCtrl pattern, Node parent, IEnumerable<DropItemData> rewards)
    {
        Clear(pattern.Node, parent);
        return [.. rewards.Select(reward =>
        {
            var cell = Add(pattern, parent, reward);
            cell.OnClickAction = RewardItemCtrl.ShowInfo;
            return cell;
        })];
    }

    /// <summary>Into cells that stand there already; those that are left over are hidden. A tap on one tells what it is.</summary>
    public static void Fill(IReadOnlyList<RewardItemCtrl> cells, IReadOnlyList<DropItemData> rewards)
    {
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Active = i < rewards.Count;
            if (i >= rewards.Count) continue;
            cells[i].SetData(rewards[i]);
            cells[i].OnClickAction = RewardItemCtrl.ShowInfo;
        }
    }

    /// <summary>One after the other, also while the game is paused: a routine for the window.</summary>
    /// <param name="pattern">Stays hidden.</param>
    /// <param name="pause">Seconds behind each cell.</param>
    /// <param name="source">They jump out of it.</param>
    public static IEnumerator<Wait> Show(RewardItemCtrl pattern, Node parent, IEnumerable<DropItemData> rewards, float pause, Vector3? source = null)
    {
        Clear(pattern.Node, parent);
        // All of them now, so that none has to make room for the next.
        var cells = rewards.Select(reward => AddHidden(pattern, parent, reward)).ToArray();
        if (source != null) parent.Box!.RebuildNow();
        foreach (var cell in cells)
        {
            cell.Get<Group>()!.Alpha = 1;
            cell.PlayScaleAnim();
            if (source is { } place) cell.JumpFrom(place);
            QevGame.Sound?.PlayUI(Const.Sound.UICommon_RewardShow, 1);
            yield return Wait.RealSeconds(pause);
        }
    }

    /// <summary>Leaves nothing but the pattern, which it hides.</summary>
    public static void Clear(Node pattern, Node parent)
    {
        pattern.Active = false;
        foreach (var old in parent.Children.ToArray())
            if (old != pattern) GameTools.DestroyGameObject(old);
    }

    static RewardItemCtrl AddHidden(RewardItemCtrl pattern, Node parent, DropItemData reward)
    {
        var cell = Add(pattern, parent, reward);
        cell.Node.GetOrAdd<Group>().Alpha = 0;
        return cell;
    }

    static RewardItemCtrl Add(RewardItemCtrl pattern, Node parent, DropItemData reward)
    {
        var node = pattern.Node.Copy(parent);
        node.Active = true;
        var cell = node.Get<RewardItemCtrl>()!;
        cell.SetData(reward);
        return cell;
    }
}
