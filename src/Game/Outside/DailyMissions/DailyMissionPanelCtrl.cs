using Brimwold.UI;

namespace Brimwold;

/// <summary>The daily missions, each with the way into its battle.</summary>
public sealed class DailyMissionPanelCtrl : UIBase
{
    public LoopScrollView m_scroll = null!;
    public Node m_copyRoot = null!;
    public ButtonCtrl backBtn = null!;

    /// <summary>The server has not yet answered to a start, or the screen is about to be covered.</summary>
    bool _isStarting;

    public override void OnInit()
    {
        m_copyRoot.Active = false;
        backBtn.onClick = CloseSelf;
    }

    public override void OnShow()
    {
        QevGame.UI.ShowCurrency();
        m_scroll.ClearScrollView();
        StartRoutine(ShowMissions());
    }

    public override void OnNewDay() => QevGame.Event.PushEvent(EventType.UIMainRefreshMode);

    public override void OnClose() => QevGame.UI.CloseCurrency();

    /// <summary>The list knows its size after the first frame.</summary>
    IEnumerator<Wait> ShowMissions()
    {
        yield return Wait.Frame;
        m_scroll.Init(DailyMissionManager.Instance.GetUnlockedMissions(), mission => OnMissionStartClick((DailyMissionItemData)mission));
    }

    /// <summary>The plays are counted by the server: nothing begins without its answer.</summary>
    void OnMissionStartClick(DailyMissionItemData mission)
    {
        if (mission.ChallengeCount < 1)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_Count_NotEnough);
            return;
        }
        if (_isStarting || !BattleEntry.HasStamina(mission.CostLifeValue)) return;
        _isStarting = true;
        if (mission.CostLifeValue > 0) Currency.ConsumeVitality(mission.CostLifeValue);
        BattleEntry.Ask(GameMode.Daily, mission, onCovered: () => _isStarting = false, onRefused: () =>
        {
            _isStarting = false;
            // Nobody has used it.
            Currency.SetPower(Currency.GetVitality() + mission.CostLifeValue);
        });
    }
}
