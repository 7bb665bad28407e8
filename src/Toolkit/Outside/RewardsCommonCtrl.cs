namespace Brimwold;

/// <summary>Lets cells appear one after the other, also while the game is paused.</summary>
public sealed class RewardsCommonCtrl : Component
{
    const float Large = 1.3f, ShrinkTime = .15f;

    /// <summary>In the order in which they appear.</summary>
    public List<Node> Cells = [];

    public Sequence Play()
    {
        var sequence = Sequence.Of(this).Unscaled();
        foreach (var cell in Cells)
        {
            cell.Active = false;
            cell.LocalScale = new(Large);
            sequence.Call(() => cell.Active = true).Append(cell.ScaleTo(1, ShrinkTime));
        }
        return sequence;
    }
}
