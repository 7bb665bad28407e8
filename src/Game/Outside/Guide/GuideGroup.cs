/*
 * Keeps the steps of one group and a cursor into them: an index, and whether the step there is
 * being shown. GuideDataModule adds the steps and resets the group, which sorts them by ID;
 * GuideManager then activates, advances or skips. Suspending clears only the flag, so the group
 * resumes at the same index.
 */
namespace Brimwold;

/// <summary>Steps that lead to one thing, and how far the player has come in them.</summary>
public sealed class GuideGroup(int group)
{
    readonly List<GuideData> _steps = [];

    public int Group { get; } = group;
    public IReadOnlyList<GuideData> AllGuide => _steps;
    public int CurGuideIndex { get; private set; }

    /// <summary>The current step is being shown.</summary>
    public bool IsGuideActive { get; private set; }

    public GuideData? CurGuide => At(CurGuideIndex);
    public GuideData? NextGuide => At(CurGuideIndex + 1);
    public GuideData? First => At(0);
    public GuideData? EndGuide => At(_steps.Count - 1);
    public List<GuideTriggerKindData>? FirstTriggerKind => First?.TriggerKind;
    public int SortValue => First?.SortWeight ?? int.MaxValue;
    /// <summary>
    /// The last step counts as complete as soon as it is shown: of 3 steps, index 2 is complete
    /// while active but not while suspended, and index 3 is complete either way.
    /// </summary>
    public bool CompleteAll => CurGuideIndex >= _steps.Count || IsGuideActive && CurGuideIndex + 1 == _steps.Count;
    public bool IfCanBreak => CurGuide?.IfCanBreak ?? true;
    public bool IfCurAsGroupOver => CurGuideIndex + 1 >= _steps.Count || CurGuide?.IsMarkGroupOver == true;

    public void AddGuideData(GuideData? step)
    {
        if (step != null) _steps.Add(step);
    }

    public void ResetToFirst()
    {
        (CurGuideIndex, IsGuideActive) = (0, false);
        SortList();
    }

    public void SortList() => _steps.Sort(GuideData.GroupInSort);

    /// <summary>False behind the last one.</summary>
    public bool MovetoNextGuide()
    {
        CurGuideIndex++;
        IsGuideActive = false;
        if (CurGuide == null) return false;
        GLog.Log("[新手引导]跳转到下一步引导:{0} : {1} : {2}", Group, CurGuideIndex, CurGuide.ID);
        return true;
    }

    public void SkipAll() => CurGuideIndex = _steps.Count;
    public void ActiveGuide() => IsGuideActive = true;
    public void HangGuideCurStep() => IsGuideActive = false;

    public static int Sort(GuideGroup x, GuideGroup y) => x.SortValue.CompareTo(y.SortValue);

    /// <summary>
    /// The cast turns -1 into a huge number, so EndGuide of an empty group is null as well.
    /// </summary>
    GuideData? At(int index) => (uint)index < (uint)_steps.Count ? _steps[index] : null;
}
