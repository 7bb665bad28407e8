/*
 * Shows one reward with its day count, tick and box animation, and claims it on a tap. SetData
 * must run first: until then a tap can only open the item's info.
 */
namespace Brimwold;

/// <summary>A reward for so many days with a purchase.</summary>
public sealed class DayChargeRewardItemOneCtrl : Component
{
    public Node tick = null!;
    public Animator m_boxAnimator = null!;
    public RewardItemCtrl reward = null!;
    public ButtonCtrl btn = null!;
    public Text dayTxt = null!;

    DailyChargeRewardData? _data;

    public void SetData(DailyChargeRewardData data)
    {
        _data = data;
        reward.SetData(data.GetReward);
        dayTxt.Value = $"{data.tableRow.Need_Times}";
        tick.Active = data.isGetReward;
        m_boxAnimator.Play(data.catIsGetReward ? "CanGet" : "Idle");
    }

    protected override void Wake() => btn.onClick = OnClick;

    void OnClick()
    {
        // Rewards already received and those whose days are not yet reached both end here. With 3
        // days needed and 2 bought, the tap explains the item and sends no request.
        if (_data is not { catIsGetReward: true } data) RewardItemCtrl.ShowInfo(reward, reward.Node.Position);
        else MonthGiftPackManager.Instance.RequestGiftPackChargeDaysReward((uint)data.tableRow.ID, static answer => QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward), null);
    }
}
