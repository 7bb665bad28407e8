/*
 * Draws one chapter of the challenge list, either as a locked line with a hint or as a title with
 * its challenges. Init lets the base take the callbacks first and then draws through UpdateData,
 * which can also be called alone with new data.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A chapter in the list of challenges.</summary>
public sealed class MainChallengeMissionCtrl : ItemRender
{
    public Text Text_Title = null!, Text_LockTitle = null!;
    public Node m_child = null!, unlockTitle = null!, lockTitle = null!;
    public List<MainChallengeItemCtrl> m_itemList = [];

    public override void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        base.Init(index, data, click, use);
        UpdateData(data);
    }

    public override void UpdateData(object data)
    {
        base.UpdateData(data);
        var chapter = (ChallengeMissionData)data;
        // The current chapter itself is still locked: with chapter 4 current, 1 to 3 are open and
        // 4 shows the hint.
        bool locked = chapter.MissionId >= GameDataHub.User.Chapter.GetCurrentChapterId();
        m_child.Active = unlockTitle.Active = !locked;
        lockTitle.Active = locked;
        if (locked)
        {
            Text_LockTitle.Value = MultiLanguageAssistant.GetLanguage("Challenge_Unlock_1", chapter.MissionId);
            return;
        }
        Text_Title.Value = ChapterText.GetTitle(chapter.MissionId);
        for (int i = 0; i < m_itemList.Count; i++)
        {
            // Items without a challenge are hidden, since they may still show one from earlier
            // data.
            m_itemList[i].Node.Active = i < chapter.ChallengeIds.Count;
            if (i >= chapter.ChallengeIds.Count) continue;
            m_itemList[i].SetClick(OnClickEvent);
            m_itemList[i].SetData(chapter.ChallengeIds[i]);
        }
    }
}
