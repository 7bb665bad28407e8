namespace Brimwold;

/// <summary>An amount to be spent, with its presents: still to be reached, to be claimed, or claimed.</summary>
public sealed class SpendingTierCtrl : Component
{
    /// <summary>How much is seen of one that is claimed.</summary>
    public float ReceivedAlpha = 1;
    public Node CellCanvas = null!, ReceiveFinishCtrl = null!;
    public Text Value = null!, RestText = null!;
    public List<RewardItemCtrl> RewardItem = [];

    // Nobody pays these presents out yet, so that the second button does nothing.
    public ButtonCtrl JumpBtn = null!, ReceiveRewardBtn = null!;

    /// <param name="onGo">Leads to where it can be spent.</param>
    public void SetData(SpendingTier tier, Action onGo)
    {
        Value.Value = tier.Target;
        RewardCells.Fill(RewardItem, tier.RewardList);
        RestText.Value = tier.Rest;
        ReceiveRewardBtn.Node.Active = tier.IfFinish;
        ReceiveFinishCtrl.Active = tier.IfReceive;
        JumpBtn.Node.Active = !tier.IfFinish && !tier.IfReceive;
        JumpBtn.onClick = onGo;
        CellCanvas.GetOrAdd<Group>().Alpha = tier.IfReceive ? ReceivedAlpha : 1;
    }
}
