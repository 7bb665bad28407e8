using Brimwold.UI;

namespace Brimwold;

/// <summary>Name and health of the boss; of several one bar, with the name of the greatest.</summary>
public sealed class InGameBossHpCtrl : UIBase
{
    const int Steps = 1000;

    public Text BossNameText = null!;
    public ProgressbarCtrl HPSlider = null!;

    bool _covered;

    /// <summary>Of all who fight together. When one of them falls his part of the bar stays empty, or the others would seem to heal.</summary>
    long _whole;

    public override void OnShow()
    {
        HPSlider.MaxValue = Steps;
        _covered = false;
        Refresh();
        var events = WindowNavigator.BattleWindows.Listener;
        events?.Add("UI_Event_SkillLearnPanel_ShowFinish", OnSkillPanelShown);
        events?.Add("UI_Event_SkillLearnPanel_HIDE", OnSkillPanelHidden);
        UpdateManager.Instance.LateUpdateEvent += Refresh;
    }

    public override void OnClose()
    {
        var events = WindowNavigator.BattleWindows.Listener;
        events?.Remove("UI_Event_SkillLearnPanel_ShowFinish", OnSkillPanelShown);
        events?.Remove("UI_Event_SkillLearnPanel_HIDE", OnSkillPanelHidden);
        UpdateManager.Instance.LateUpdateEvent -= Refresh;
    }

    void Refresh(float deltaTime = 0)
    {
        var info = BattleManager.BossFight.GetBossHpInfo();
        bool isSeen = info.HasValue && !_covered;
        if (Node.Active != isSeen) Node.Active = isSeen;
        if (info is not { } boss)
        {
            _whole = 0;
            return;
        }
        _whole = Math.Max(_whole, boss.TotalHp);
        HPSlider.CurrentValue = (int)(boss.RemainingHp * Steps / _whole);
        BossNameText.Key = $"{boss.Row.NameId}";
    }

    void OnSkillPanelShown(object[] args) => _covered = true;
    void OnSkillPanelHidden(object[] args) => _covered = false;
}
