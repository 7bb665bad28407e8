using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the seven days of tasks and prizes, and tells how long they last.</summary>
public sealed class MainUICarnivalBtnCtrl : MainUIButtonBase
{
    const float CheckPause = 1;

    public ButtonCtrl CarnivalBtn = null!;
    public RedNodeCtrl RedNode = null!;
    public TimeCountDownCtrl TimeCountDown = null!;

    /// <summary>There are only prizes left to claim; no time is shown that would tell the end.</summary>
    bool _waitingForEnd;
    float _checkTimer;

    static CarnivalManager Carnival => CarnivalManager.Instance;

    public override void Init()
    {
        Bind(CarnivalBtn, RedNode, OpenCarnivalPanelWhenConnectOver);
        Features.SetPlace(FunctionId.Carnival7Days, CarnivalBtn.Node);
    }

    public override bool IsShow() => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Carnival7Days) && Carnival.IsCarnivalOpen() && !Carnival.IsCarnivalOver();
    public override bool IsShowRedDot() => Carnival.HasRedDot();

    /// <summary>Below it stands how long the tasks last, and then that they are over.</summary>
    public override float GetRectHeight() => TextButtonYSize;

    public override void OnRefresh(bool shown)
    {
        RedNode.Value = IsShowRedDot() ? 1 : 0;
        if (shown) PlayTimeCountDown();
    }

    public override void OnLanguageChange()
    {
        if (Node.Active) PlayTimeCountDown();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!_waitingForEnd || (_checkTimer += deltaTime) <= CheckPause) return;
        _checkTimer = 0;
        if (!Carnival.IsCarnivalOver()) return;
        _waitingForEnd = false;
        QevGame.Event.PushEvent(EventType.CarnivalData_Refresh);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    void PlayTimeCountDown()
    {
        _waitingForEnd = Carnival.IsTaskPhaseOver();
        if (_waitingForEnd)
        {
            TimeCountDown.StopTimeCountDown();
            TimeCountDown.TimeText.Value = MultiLanguageAssistant.GetLanguage("Carnival_RewardRemain");
        }
        else TimeCountDown.ShowTimeCountDown(Carnival.TaskEndTimestamp, static () => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh));
    }

    /// <summary>What the player did since the last time has changed the tasks.</summary>
    static void OpenCarnivalPanelWhenConnectOver() => Carnival.RequestCarnivalGetInfo(static () =>
    {
        Carnival.HasPendingRedDot = false;
        Carnival.OpenCarnivalPanel(viaPopQueue: false);
    }, null);
}
