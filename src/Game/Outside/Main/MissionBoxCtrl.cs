/*
 * Keeps a button's red count and its box animation in step with the number of claimable boxes.
 * OnShow subscribes to the box update event, registers the button as a guide target and refreshes;
 * OnClose undoes both registrations, so the two belong in pairs. Later events lead to the same
 * Refresh.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The button of the boxes: it shows how many of them the player can open now.</summary>
public sealed class MissionBoxCtrl : Component
{
    const string GuideTarget = "MissionBoxButton";

    public ButtonCtrl Button_Box = null!;
    public Text Text_Name = null!;
    public RedNodeCtrl m_redNode = null!;
    public Animator m_boxAnimator = null!;

    public void OnInit()
    {
        Button_Box.onClick = () => QevGame.UI.OpenUI(WindowID.MissionBoxPanel);
        m_redNode.SetType(RedNodeType.eRedCount);
    }

    public void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.MainBattle_MissionBox_Update, OnBoxEvent);
        GuideManager.Instance.RegisterTarget(GuideTarget, Button_Box.Node);
        Refresh();
    }

    public void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.MainBattle_MissionBox_Update, OnBoxEvent);
        GuideManager.Instance.UnregisterTarget(GuideTarget);
    }

    public void OnLanguageChange() => Text_Name.Value = MultiLanguageAssistant.GetLanguage("MissionBox_Title");

    public void Refresh()
    {
        m_redNode.Value = MissionBoxRules.GetClaimableBoxCount();
        // Goes by the count just given to the red node: 3 claimable boxes play CanGet, 0 plays
        // Idle.
        m_boxAnimator.Play(m_redNode.Value > 0 ? "CanGet" : "Idle", restart: false);
    }

    void OnBoxEvent(EventDispatcher.Event evt) => Refresh();
}
