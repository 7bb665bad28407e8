/*
 * Draws one challenge of a chapter from its table row and the player's progress in it. SetData
 * stores the id and draws; Refresh alone draws the same id again, as the challenge page does once
 * a chest was collected. SetClick hands the cell itself to the receiver, which reads Id from it.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A challenge to choose: how hard it is, whether it is open, and what waits for the winner.</summary>
public sealed class MainChallengeItemCtrl : Component
{
    const int Epic = 3;

    public ButtonCtrl Button_Click = null!;
    public Image Image_Icon = null!, Image_Difficult = null!;
    public Node m_finishNode = null!, m_lockNode = null!, boxNodeNormal = null!, boxNodeEpic = null!;
    public Text m_finishText = null!;

    /// <summary>What the first victory brings.</summary>
    public List<PriceCtrl> m_prizes = [];

    [NotKept] public int Id { get; private set; }

    public void SetData(int id)
    {
        Id = id;
        Refresh();
    }

    public void SetClick(Action<MainChallengeItemCtrl>? onClick) => Button_Click.onClick = () => onClick?.Invoke(this);

    public void Refresh()
    {
        if (CsvAssistant.GetchallengeCsv().GetRowByKey(Id) is not { } row)
        {
            GLog.LogError("{0}.Refresh[id:{1}] is not found.", nameof(MainChallengeItemCtrl), Id);
            return;
        }
        Image_Icon.Sprite = SpriteManager.GetChallengeUI($"challenge_icon_{row.IconID:D3}");
        Image_Difficult.Sprite = UIAssistant.GetChallengeLevelIcon(row.Level);
        bool finished = Challenge.IsFinished(Id), rewardWaits = Challenge.HasChest(Id);
        m_finishNode.Active = finished;
        // The text gives way to the chest: a finished challenge shows one or the other, depending
        // on whether its reward still waits.
        m_finishText.Node.Active = finished && !rewardWaits;
        m_lockNode.Active = !Challenge.IsUnlock(Id);
        // At most one box is on. A waiting chest at level 3 lights the epic one, at another level
        // the normal one; the challenge page later reads the epic node to choose the trunk.
        boxNodeNormal.Active = rewardWaits && row.Level != Epic;
        boxNodeEpic.Active = rewardWaits && row.Level == Epic;
        // Once the reward was received, the empty list switches off the prize slots.
        ShowPrizes(Challenge.IsRewardReceived(Id) ? [] : RewardRules.GetRewards(row.Reward));
    }

    void ShowPrizes(List<DropItemData> prizes)
    {
        // The slots are fixed: of three, two prizes leave the last one hidden, while a fourth
        // prize would not be shown.
        for (int i = 0; i < m_prizes.Count; i++)
        {
            m_prizes[i].Node.Active = i < prizes.Count;
            if (i < prizes.Count) m_prizes[i].ShowPrice(prizes[i].DropId, prizes[i].DropCount, enough: true);
        }
    }
}
