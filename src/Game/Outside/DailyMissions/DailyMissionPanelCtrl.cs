using Brimwold.UI;

namespace Brimwold;

/// <summary>The daily missions, each with the way into its battle.</summary>
public sealed class DailyMissionPanelCtrl : UIBase
{
    public LoopScrollView m_scroll = null!;
    public Node m_copyRoot = null!;
    public ButtonCtrl backBtn = null!;

    /// <summary>The server has not yet answered to a start.</summary>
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
        if (_isStarting) return;
        if (Currency.GetVitality() < mission.CostLifeValue)
        {
            QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eNotEnought));
            return;
        }
        _isStarting = true;
        if (mission.CostLifeValue > 0) Currency.ConsumeVitality(mission.CostLifeValue);
        GameModules.GetGameModeManager().SetMode(GameMode.Daily, mission, false);
        BrimwoldNetwork.DoGameStart(OnGameStartSuccess, () => OnGameStartFail(mission.CostLifeValue));
    }

    void OnGameStartSuccess() => WindowNavigator.OpenWithTransition(EnterDailyBattle);

    void EnterDailyBattle()
    {
        _isStarting = false;
        GameModules.GetGameModeManager().EnterGame();
    }

    /// <param name="cost">The vitality that nobody has used.</param>
    void OnGameStartFail(int cost)
    {
        _isStarting = false;
        Currency.SetPower(Currency.GetVitality() + cost);
    }
}
