namespace Brimwold;

/// <summary>A reward of a challenge, ticked off once it was won.</summary>
public sealed class ChallengeInfoItemCtrl : Component
{
    public Node m_rewardedNode = null!;
    public RewardItemCtrl m_reward = null!;

    public void SetData(bool isRewarded, DropItemData data)
    {
        m_rewardedNode.Active = isRewarded;
        m_reward.SetData(data);
        m_reward.OnClickAction = RewardItemCtrl.ShowInfo;
    }
}
