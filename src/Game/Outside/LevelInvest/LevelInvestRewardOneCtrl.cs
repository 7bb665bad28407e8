/*
 * Fills one row of the savings and handles the tap on its button. Init works out the state from
 * the player's level and the log of claimed rewards. Claim either warns or asks the server; it
 * does not touch the row afterwards, since the manager's update pushes the event that makes the
 * open panel draw its rows again.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>What the level savings pay at one level: still to be reached, to be claimed, or claimed.</summary>
public sealed class LevelInvestRewardOneCtrl : Component
{
    public RewardItemCtrl rewardItem = null!;
    public Text Desc = null!, ProgressText = null!;
    public ButtonCtrl ConfirmBtn = null!;
    public Node Tick = null!;
    public MaskProgressCtrl Progress = null!;

    public void Init(LevelInvestRewardData reward)
    {
        int level = GameDataHub.User.Info.Level;
        bool received = LevelInvestManager.Instance.IsRewardReceived(reward);
        // Only the first item is shown, and an empty list would throw here.
        rewardItem.SetData(reward.Rewards[0]);
        rewardItem.OnClickAction = RewardItemCtrl.ShowInfo;
        Desc.Value = MultiLanguageAssistant.GetLanguage("LevelInvest_Task_Desc", reward.Level);
        Progress.Node.Active = !reward.IsReached;
        // Level 12 of 30 gives 0.4. Without the cast, whole-number division would give 0 for every
        // level below the goal.
        Progress.Value = (float)level / reward.Level;
        ProgressText.Value = $"{level}/{reward.Level}";
        // For a reward at level 10, a player at level 8 sees neither button nor tick, and one at
        // level 12 sees the button until it is claimed, then the tick.
        ConfirmBtn.Node.Active = reward.IsReached && !received;
        ConfirmBtn.onClick = () => Claim(reward);
        // Whoever taps it hears what it waits for.
        ConfirmBtn.SetGray(LevelInvestManager.Instance.IsBought != true);
        Tick.Active = reward.IsReached && received;
    }

    static void Claim(LevelInvestRewardData reward)
    {
        LevelInvestPanelCtrl.Track(SdkAnalytics.Const_Click, reward: reward);
        // Not yet known is refused like not bought, and no request is sent.
        if (LevelInvestManager.Instance.IsBought != true)
        {
            LevelInvestPanelCtrl.Track(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Fail, "NOT_PURCHASE", reward);
            QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("LevelInvestNotPurchasedWarning"));
            return;
        }
        LevelInvestManager.TryGetReward(reward, () => LevelInvestPanelCtrl.Track(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Success, reward: reward),
            error => LevelInvestPanelCtrl.Track(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Fail, HangUpManager.Reason(error), reward));
    }
}
