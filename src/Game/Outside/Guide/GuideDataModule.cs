namespace Brimwold;

/// <summary>The groups of the guide: which wait, which one runs, which are suspended, and which the account has behind it.</summary>
public sealed partial class GuideDataModule
{
    public const int MinGuideGroup = 0, MaxGuideGroup = 60;

    /// <summary>In the order in which they begin.</summary>
    readonly Dictionary<GuideTriggerKind, List<GuideGroup>> _waiting = [];
    readonly Dictionary<int, GuideGroup> _groups = [];

    /// <summary>By the mission that they need.</summary>
    internal readonly Dictionary<int, GuideGroup> _missions = [];
    readonly List<GuideGroup> _hung = [];
    readonly Dictionary<int, int> _states = [];

    public GuideGroup? CurGuideGroup { get; private set; }

    /// <summary>Takes all from the table; what is done, suspended or known stays.</summary>
    public void Init()
    {
        CurGuideGroup = null;
        _waiting.Clear();
        _groups.Clear();
        _missions.Clear();
        var rows = CsvAssistant.GetguideCsv().GetTable();
        GLog.Log("[新手引导]新手引导数据：{0}", rows.Count);
        foreach (var row in rows)
            if (GuideData.Create(row) is { } step) Add(step);
        foreach (var group in _groups.Values)
        {
            foreach (var trigger in group.FirstTriggerKind!) GetOrAddList(trigger.Kind).Add(group);
            group.ResetToFirst();
        }
        // Those of equal weight keep the order of the table.
        foreach (var (kind, list) in _waiting) _waiting[kind] = [.. list.Order(Comparer<GuideGroup>.Create(GuideGroup.Sort))];
        ReCalcTargetDic();
    }

    public List<GuideGroup>? GetListByTriggerKind(GuideTriggerKind kind) => kind == GuideTriggerKind.NULL ? null : _waiting.GetValueOrDefault(kind);

    public void SetGuideSpecialState(int key, int state) => _states[key] = state;
    public bool HasGuideSpecialState(int key, out int state) => _states.TryGetValue(key, out state);

    /// <summary>Begins a group; it does not wait any more. One that runs gives way.</summary>
    public bool SetCurGuideGroup(GuideGroup? group)
    {
        if (group != null && CurGuideGroup is { CompleteAll: false } current && current != group)
        {
            if (!current.IsGuideActive) HangGuide(current.Group);
            else if (!current.IfCanBreak) GLog.LogError("尝试激活新的引导，但是当前有引导并且不允许中断，{0}->{1}", current.Group, group.Group);
        }
        CurGuideGroup = group;
        if (group == null) return true;
        group.ResetToFirst();
        foreach (var trigger in group.FirstTriggerKind ?? []) _waiting.GetValueOrDefault(trigger.Kind)?.Remove(group);
        return true;
    }

    public bool IfGuideHang(int group) => _hung.Exists(hung => hung.Group == group);
    public List<GuideGroup> GetHangGuideList() => _hung;

    /// <summary>Suspends the running group at its step, until something starts that step again.</summary>
    public void HangGuide(int group)
    {
        if (IfGuideHang(group)) GLog.LogError("[新手引导]新手引导已经挂起了，不需要重新挂起 引导组: {0}", group);
        else if (CurGuideGroup is not { } current) GLog.LogError("[新手引导]当前没有新手引导，无法挂起引导 引导组: {0}", group);
        else if (current.Group != group) GLog.LogError("[新手引导]无法挂起引导 引导组不匹配 引导组: {0} != {1}", group, current.Group);
        else
        {
            current.HangGuideCurStep();
            _hung.Add(current);
            CurGuideGroup = null;
            if (current.CurGuide is { } step)
            {
                QevGame.Event.PushEvent(EventType.Guide_HangGuideUI, step.Group, step.ID);
                QevGame.Sdk.Analytics?.Track_Guide(step.Group, step.ID, SdkAnalytics.Const_Guide_HangUp);
            }
            Trigger(GuideTriggerKind.GuideGroupOver, group);
        }
    }

    /// <summary>Takes a suspended group up again, at the step at which it stopped.</summary>
    public bool ContinueHangGuide(GuideGroup? group)
    {
        if (group == null) GLog.LogError("[新手引导]尝试继续一个空的挂起引导！！！");
        else if (_hung.Find(hung => hung.Group == group.Group) is not { } found) GLog.LogError("[新手引导]尝试继续一个非挂起的引导");
        else
        {
            CurGuideGroup = found;
            return _hung.Remove(found);
        }
        return false;
    }

    internal static void Trigger(GuideTriggerKind kind, int about) => QevGame.Event.PushEvent(EventType.Guide_Trigger, (int)kind, $"{about}");

    void Add(GuideData step)
    {
        if (!_groups.TryGetValue(step.Group, out var group)) _groups.Add(step.Group, group = new(step.Group));
        group.AddGuideData(step);
        int mission = step.NeedPVELevelID;
        if (mission != 0 && !_missions.TryAdd(mission, group) && _missions[mission] != group)
            GLog.LogError("[新手引导]配表错误，两个引导需要相同的关卡作为条件:{0}", mission);
    }

    List<GuideGroup> GetOrAddList(GuideTriggerKind kind)
    {
        if (!_waiting.TryGetValue(kind, out var list)) _waiting.Add(kind, list = []);
        return list;
    }
}
