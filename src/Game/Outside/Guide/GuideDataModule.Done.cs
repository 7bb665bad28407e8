namespace Brimwold;

// What the account has behind it: bit n of the mask stands for group n, here, in the stored settings, and at the server.
public sealed partial class GuideDataModule
{
    /// <summary>The mask of somebody who needs no guide.</summary>
    public const ulong KnowsAll = (1UL << MaxGuideGroup + 1) - 1;

    internal readonly HashSet<int> _over = [];
    HashSet<string> _targets = [];
    ulong _mask;

    static string MaskKey => $"LocalGuideMask{GameDataHub.User.Account.UserId}";

    public bool IsGuideOver(int group) => _over.Contains(group);

    /// <summary>A step that is still to come points at it.</summary>
    public bool IfNeedGuideTarget(string name) => _targets.Contains(name);

    /// <summary>Takes what the server knows to be done, and adds what this computer knows.</summary>
    /// <param name="save">Tells the server what it does not know.</param>
    public void InitCompleteGuide(ulong guidemask, bool save)
    {
        _mask = guidemask | getLocalGuideMask();
        setLocalGuideMask(_mask);
        InitCompletedGuideList(_mask);
        foreach (var list in _waiting.Values) list.RemoveAll(group =>
        {
            if (IsGuideOver(group.Group)) group.SkipAll();
            return IsGuideOver(group.Group);
        });
        _hung.RemoveAll(group => IsGuideOver(group.Group));
        ReCalcTargetDic();
        if (save && guidemask != _mask) SaveCompletedGuideList();
    }

    public void InitCompletedGuideList(ulong guidemask)
    {
        _over.Clear();
        for (int group = MinGuideGroup; group <= MaxGuideGroup; group++)
            if ((guidemask >> group & 1) != 0) _over.Add(group);
    }

    public void OverGuideGroup(int group, bool skip) => OverGuideGroups([group], skip);

    /// <param name="skip">Also when the running one of them has steps left.</param>
    public void OverGuideGroups(List<int> groups, bool skip)
    {
        foreach (int group in groups)
        {
            _over.Add(group);
            if (CurGuideGroup is { } current && current.Group == group && (skip || current.CompleteAll)) CurGuideGroup = null;
        }
        foreach (int group in groups) Trigger(GuideTriggerKind.GuideGroupOver, group);
        SaveCompletedGuideList();
        ReCalcTargetDic();
    }

    public void SaveCompletedGuideList()
    {
        foreach (int group in _over)
            if (group is >= MinGuideGroup and <= MaxGuideGroup) _mask |= 1UL << group;
            else GLog.LogError("[新手引导]引导组号超限{0}[{1},{2}]", group, MinGuideGroup, MaxGuideGroup);
        setLocalGuideMask(_mask);
        sendGuideMaskToServer();
    }

    /// <summary>Without an answer the next login tells it again.</summary>
    public void sendGuideMaskToServer()
    {
        if (_mask != GameDataHub.User.Info.GuideMask) GameUtils.User.DoRequestUserGuideMask(_mask);
    }

    public void ReCalcTargetDic() =>
        _targets = [.. _groups.Values.Where(group => !IsGuideOver(group.Group)).SelectMany(static group => group.AllGuide).Select(static step => step.GuideTargetName)];

    public void setLocalGuideMask(ulong mask) => PlayerPrefsEncrypt.SetULong(MaskKey, mask);
    public ulong getLocalGuideMask() => PlayerPrefsEncrypt.GetULong(MaskKey);
}
