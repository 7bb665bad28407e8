/*
 * Presents one challenge with its difficulty, rules and rewards, and starts it behind a covering
 * transition. The id arrives as TransferData in OnShow and is kept in _data, which the texts and
 * the start button read later. Rules and rewards fill a fixed number of places, and those left
 * over are hidden.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>What makes a challenge hard, what it gives, and the button that begins it.</summary>
public sealed class ChallengeInfoPanel : UIBase
{
    /// <summary>The challenge to show.</summary>
    public sealed record Data(int m_id);

    public Text Text_Title = null!;
    public Image Image_Difficult = null!;
    public ButtonCtrl Button_Shadow = null!, Button_Close = null!, Button_Challenge = null!;
    public List<ChallengeInfoItemCtrl> m_rewardList = [];
    public List<ChallengeInfoTypeCtrl> m_typeList = [];

    Data _data = new(0);

    public override void OnInit()
    {
        Button_Shadow.onClick = Button_Close.onClick = CloseSelf;
        // Reads _data at the click and not here, so the battle is the one shown last.
        Button_Challenge.onClick = () => WindowNavigator.OpenWithTransition(() => BattleEntry.Enter(GameMode.Challenge, _data.m_id));
    }

    public override void OnShow()
    {
        // Without a Data handed over, the former challenge stays; before the first one that is id
        // 0.
        _data = TransferData as Data ?? _data;
        if (CsvAssistant.GetchallengeCsv().GetRowByKey(_data.m_id) is not { } row)
        {
            GLog.LogError("{0} == there is no challenge {1}.", GetType().Name, _data.m_id);
            return;
        }
        Image_Difficult.Sprite = UIAssistant.GetChallengeLevelIcon(row.Level);
        ShowRewards(row);
    }

    public override void OnLanguageChange()
    {
        // Silent when the row is missing, since OnShow already logs that.
        if (CsvAssistant.GetchallengeCsv().GetRowByKey(_data.m_id) is not { } row) return;
        Text_Title.Value = MultiLanguageAssistant.GetLanguage("MissionId", row.MissionID);
        ShowRules(row.challengeList);
    }

    void ShowRules(int[] rules)
    {
        int shown = CountShown(rules.Length, m_typeList.Count);
        for (int i = 0; i < m_typeList.Count; i++)
        {
            m_typeList[i].Node.Active = i < shown;
            if (i < shown) m_typeList[i].SetType(rules[i]);
        }
    }

    void ShowRewards(challengeRow row)
    {
        // One answer for the whole challenge: either all its rewards are ticked off or none.
        bool won = Challenge.IsFinished(row.ChallengeID);
        var rewards = RewardRules.GetRewards(row.Reward);
        int shown = CountShown(rewards.Count, m_rewardList.Count);
        for (int i = 0; i < m_rewardList.Count; i++)
        {
            m_rewardList[i].Node.Active = i < shown;
            if (i < shown) m_rewardList[i].SetData(won, rewards[i]);
        }
    }

    /// <summary>
    /// Keeps the loops inside both lists: 5 rewards for 3 places give 3 and an error in the log,
    /// while 2 for 3 give 2 and the third place is hidden.
    /// </summary>
    int CountShown(int wanted, int places)
    {
        if (wanted > places) GLog.LogError("{0} == challenge {1} wants to show {2} in {3} places.", GetType().Name, _data.m_id, wanted, places);
        return Math.Min(wanted, places);
    }
}
