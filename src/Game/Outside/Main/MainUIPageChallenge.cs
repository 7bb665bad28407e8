/*
 * Lists the chapters up to the player's current one and answers taps on their challenges. OnShow
 * builds the chapters from the challenge table, hands them to the scroll list and jumps to the one
 * of most interest. A tap leads to a hint, the info panel or the collecting of a chest, depending
 * on the challenge's state.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Harder runs of the chapters that the player has passed, and the first one that he will open next.</summary>
public sealed class MainUIPageChallenge : MainUIPageBase
{
    public LoopScrollView m_scroll = null!;
    public Node m_copyRoot = null!;

    public override void OnInit() => m_copyRoot.Active = false;

    public override void OnShow()
    {
        int current = GameDataHub.User.Chapter.GetCurrentChapterId();
        // With chapter 4 current, rows of chapters 1 to 4 remain, the last of which its cell draws
        // as locked. Grouping keeps the table's order of challenges within a chapter.
        ChallengeMissionData[] chapters = [.. CsvAssistant.GetchallengeCsv().GetTable()
            .Where(row => row.MissionID <= current)
            .GroupBy(row => row.MissionID, row => row.ChallengeID)
            .OrderBy(chapter => chapter.Key)
            .Select(chapter => new ChallengeMissionData(chapter.Key, [.. chapter]))];
        m_scroll.ClearScrollView();
        m_scroll.Init(chapters, cell => OnClickChallenge((MainChallengeItemCtrl)cell));
        // Nobody has to look for the chest that he has just won, or to scroll past what he has had.
        int chest = Array.FindIndex(chapters, static chapter => chapter.ChallengeIds.Any(Challenge.HasChest));
        // A waiting chest goes first. Without one, if the rewards of the first two chapters were
        // all received, the list jumps to index 2, the third chapter.
        m_scroll.JumpTo(chest >= 0 ? chest : Array.FindIndex(chapters, static chapter => !chapter.ChallengeIds.All(Challenge.IsRewardReceived)));
    }

    public override void OnLanguageChange() => m_scroll.Refresh();

    void OnClickChallenge(MainChallengeItemCtrl cell)
    {
        int id = cell.Id;
        GLog.Log("{0}.onClickChallenge:{1}", GetType().Name, id);
        if (!Challenge.IsUnlock(id)) QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Challenge_Unlock_2"));
        else if (!Challenge.HasChest(id)) QevGame.UI.OpenUI(WindowID.ChallengeInfoPanel, new ChallengeInfoPanel.Data(id));
        else NetworkManager.RequestCollectChallengeMissionBox(id, answer =>
        {
            // Must come before the cell's refresh, which switches the epic node off when the chest
            // is gone and would turn "Super" into "Large".
            QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward, trunk: cell.boxNodeEpic.Active ? "Super" : "Large");
            QevGame.Event.PushEvent(EventType.MainBattle_MissionBox_Update);
            cell.Refresh();
            QevGame.Sdk.Analytics?.Track_ChapterBox_Get(GameMode.Challenge, id, 0, answer.CommonData);
        }, null);
    }
}
