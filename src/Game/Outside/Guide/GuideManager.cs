using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>
/// Leads new players by the hand. Windows, pages and screens tell it what happens; by the table of the guide that begins a step or ends one.
/// </summary>
public sealed partial class GuideManager : SingleClass<GuideManager>
{
    /// <summary>Seconds that a window has to itself before a step may begin with it.</summary>
    const float WindowPause = .01f;

    /// <summary>A group without steps.</summary>
    const int Greeting = 0;

    readonly Dictionary<string, GuideActionBase?> _actions = [];
    GuideDataModule _data = new();
    bool _isIgnored;

    /// <summary>The step that the player is at.</summary>
    public GuideData? CurGuide => _data.CurGuideGroup?.CurGuide;

    /// <summary>A step is being shown.</summary>
    public bool IsGuiding => _data.CurGuideGroup is { IsGuideActive: true, CurGuide: not null };

    /// <summary>A step is being shown that may not be interrupted: what wants to open by itself waits, until the player does the step or has ignored it for a while.</summary>
    public bool IsLeading => IsGuiding && !_data.CurGuideGroup!.IfCanBreak && !_isIgnored;

    /// <summary>Grows with each group that is done.</summary>
    public int GroupsDone { get; private set; }

    public override bool Init(int moduleType)
    {
        QevGame.Event.AddReceiver(EventType.Guide_Trigger, OnGuideEvent);
        QevGame.Event.AddReceiver(EventType.Guide_GuideOver, OnGuideStepDone);
        return base.Init(moduleType);
    }

    public override void Destroy()
    {
        QevGame.Event.RemoveReceiver(EventType.Guide_Trigger, OnGuideEvent);
        QevGame.Event.RemoveReceiver(EventType.Guide_GuideOver, OnGuideStepDone);
        base.Destroy();
    }

    /// <summary>Begins anew, with what this computer knows of the account.</summary>
    public void InitGuideData()
    {
        _data = new();
        _data.Init();
        _data.InitCompleteGuide(0, save: false);
    }

    /// <summary>Nobody is led any more, until a login begins with <see cref="InitGuideData"/>.</summary>
    public void Rest() => _data = new();

    /// <summary>What the server knows to be done.</summary>
    public void InitCompleteGuide(ulong mask) => _data.InitCompleteGuide(mask, save: true);

    /// <summary>The player is new, and has been since this guide exists.</summary>
    public bool HasMet => IsGuideOver(Greeting);

    public void Meet()
    {
        if (!HasMet) _data.OverGuideGroup(Greeting, skip: false);
    }

    /// <summary>The player needs no guide.</summary>
    public void KnowAll()
    {
        _data.InitCompleteGuide(GuideDataModule.KnowsAll, save: false);
        _data.SaveCompletedGuideList();
    }

    /// <summary>Whether the player has been led through this group of steps.</summary>
    public bool IsGuideOver(int group) => _data.IsGuideOver(group);

    // Some steps begin or end with a window, or with a page of the main screen.
    public void OnViewOpen(WindowID id) => OnView(id, GuideCompleteKind.ViewOpen, GuideTriggerKind.ViewOpen);
    public void OnViewClose(WindowID id) => OnView(id, GuideCompleteKind.ViewClose, GuideTriggerKind.ViewClose);
    public void OnMainDownButtonClick(int page) => CheckGuideComplete(GuideCompleteKind.MainDownButton, $"{page}", alsoHung: false);

    // A screen tells that something has happened: for a step that waits for it, and for one that ends with it.
    public void SendGuideEvent(string key) => QevGame.Event.PushEvent(EventType.Guide_Trigger, (int)GuideTriggerKind.CustomizeString, key);
    public void CompleteSpecialString(string key, bool alsoHung) => CheckGuideComplete(GuideCompleteKind.SpecialString, key, alsoHung);

    /// <summary>Suspends the group of a step that cannot be shown.</summary>
    public void HangGuideByData(GuideData? step)
    {
        if (step != null) _data.HangGuide(step.Group);
    }

    /// <summary>The step goes on pointing, but nothing waits for it any more.</summary>
    public void LetGo() => _isIgnored = true;

    /// <summary>Shows the current step on the screens outside of battles.</summary>
    public void ShowGuidePanel()
    {
        if (QevGame.UI.TryGetUI(WindowID.GuideUIPanel, out _)) QevGame.Event.PushEvent(EventType.Guide_RefreshUI);
        else QevGame.UI.OpenUI(WindowID.GuideUIPanel);
    }

    public GuideActionBase? GetGuideAction(string name)
    {
        if (_actions.TryGetValue(name, out var action)) return action;
        action = GuideActionBase.Create(name);
        if (action == null) GLog.LogError("[新手引导]GuideAction is null : [HotFix.Guide.Actions.{0}]", name);
        else _actions.Add(name, action);
        return action;
    }

    void OnView(WindowID id, GuideCompleteKind completes, GuideTriggerKind triggers)
    {
        if (id is WindowID.GuideUIPanel or WindowID.NetDoing) return;
        string name = id.ToString();
        CheckGuideComplete(completes, name, alsoHung: false);
        Timers.After(WindowPause, () => QevGame.Event.PushEvent(EventType.Guide_Trigger, (int)triggers, name), unscaled: true);
    }

    void OnGuideEvent(Event evt)
    {
        var (kind, about) = ((GuideTriggerKind)evt.GetInt(0), evt.GetString(1) ?? "");
        if (_data.CurGuideGroup is { } current)
        {
            if (CanTriggerGroup(current, kind, about))
            {
                StartGuide(current, "继续当前进行的引导");
                return;
            }
            if (!current.IfCanBreak && (current.IsGuideActive || kind == GuideTriggerKind.OnlyMainUI)) return;
        }
        if (_data.GetHangGuideList().Find(hung => CanTriggerGroup(hung, kind, about)) is { } suspended && _data.ContinueHangGuide(suspended))
        {
            Track(suspended.Group, suspended.CurGuide!.ID, SdkAnalytics.Const_Guide_Resume);
            StartGuide(suspended, "挂起的引导继续");
        }
        else if (_data.GetListByTriggerKind(kind)?.Find(group => CanTriggerGroup(group, kind, about)) is { } waiting)
        {
            waiting.ResetToFirst();
            _data.SetCurGuideGroup(waiting);
            StartGuide(waiting, "新触发引导");
        }
    }

    /// <summary>In the next frame, when what began the step has done its part.</summary>
    void StartGuide(GuideGroup group, string why)
    {
        group.ActiveGuide();
        Timers.After(0, () => ShowStep(group, why), unscaled: true);
    }

    void ShowStep(GuideGroup group, string why)
    {
        // Suspended or done meanwhile.
        if (_data.CurGuideGroup != group) return;
        if (group.CurGuide is not { } step)
        {
            GLog.LogError("[新手引导]当前为空引导:{0}  {1}", group.Group, why);
            return;
        }
        // The step before may have ended only after this one was called.
        group.ActiveGuide();
        _isIgnored = false;
        if (group.CurGuideIndex == 0) Track(step.Group, step.ID, SdkAnalytics.Const_Guide_Group_Start);
        if (ActionName(step) is not { } name) ShowGuidePanel();
        else if (GetGuideAction(name) is { } action) action.DoAction(step);
        // Nothing is shown: others need not wait for it.
        else group.HangGuideCurStep();
    }

    /// <summary>Something has happened that ends a step, if it is the one that the player is at.</summary>
    void CheckGuideComplete(GuideCompleteKind kind, string about, bool alsoHung)
    {
        if (CurGuide is { } step && Ends(step, kind, about)) QevGame.Event.PushEvent(EventType.Guide_Special_CompleteStep, step.Group, step.ID);
        if (alsoHung) CheckHangGuideComplete(kind, about);
    }

    void CheckHangGuideComplete(GuideCompleteKind kind, string about)
    {
        var done = new List<int>();
        foreach (var hung in _data.GetHangGuideList())
        {
            if (hung.CurGuide is not { } step || !Ends(step, kind, about)) continue;
            hung.MovetoNextGuide();
            if (hung.CompleteAll) done.Add(hung.Group);
        }
        if (done.Count == 0) return;
        _data.GetHangGuideList().RemoveAll(hung => done.Contains(hung.Group));
        _data.OverGuideGroups(done, skip: true);
    }

    /// <summary>A panel tells that a step is done. What follows from it may begin within this call, so that the order counts.</summary>
    void OnGuideStepDone(Event evt)
    {
        var (number, id, skip) = (evt.GetInt(0), evt.GetInt(1), evt.GetBool(2));
        if (number == 0 || id == 0 || _data.CurGuideGroup is not { } group || group.Group != number) return;
        var step = group.CurGuide;
        if (step != null && ActionName(step) is { } name) GetGuideAction(name)?.DoActionAfterGuide(step);
        if (skip || group.IfCurAsGroupOver)
        {
            GroupsDone++;
            _data.OverGuideGroup(number, skip);
        }
        if (skip)
        {
            _data.SetCurGuideGroup(null);
            group.SkipAll();
            if (group.EndGuide is { } last) GuideDataModule.Trigger(GuideTriggerKind.GuideOver, last.ID);
        }
        else
        {
            group.MovetoNextGuide();
            GuideDataModule.Trigger(GuideTriggerKind.GuideOver, id);
        }
        if (step != null) Track(step.Group, step.ID, SdkAnalytics.Const_Guide_Finish_Single);
        if (skip || group.IfCurAsGroupOver) Track(number, group.CurGuideIndex, skip ? SdkAnalytics.Const_Guide_Finish_Group_Close : SdkAnalytics.Const_Guide_Finish_Group);
    }

    static bool Ends(GuideData step, GuideCompleteKind kind, string about) => step.CompleteList.Exists(end => end.GuideKind == kind && end.Argstr == about);
    static string? ActionName(GuideData step) => step.GuideAction is [not "" and var name, ..] ? name : null;
    static void Track(int group, int step, string what) => QevGame.Sdk.Analytics?.Track_Guide(group, step, what);
}
