/*
 * Carries one guide step from the wait for its target to the end of its overlay. ShowStep starts a
 * search routine, which ends either in closing the window or in LayOver. LayOver copies the
 * overlay, fills it with copies of the patterns and gives it OnAdditionalEnd, which decides
 * whether the step is finished or only left. The fields _search and _overlay hold what is under
 * way, and Clear ends both before another step is shown and when the window closes.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// Shows the current step on the screens outside of battles. The window itself holds only patterns: what the player sees is an overlay that it
/// lays over the window of the target.
/// </summary>
public sealed class GuideUIPanelCtrl : GuidePanelBase
{
    /// <summary>
    /// Counts the looks, not the pauses: three looks have two pauses between them, so a target that
    /// never comes is given up one second after the step's own delay.
    /// </summary>
    const int Tries = 3;
    const float TryPause = .5f;

    public Node StyleArrow = null!, StyleHand = null!, StyleCircel = null!, BattleHand = null!, BattleTips = null!;
    public GuideTipsUI TFTips = null!;
    public GuideAdditionalUI Additional = null!;

    GuideAdditionalUI? _overlay;
    Routine? _search;

    protected override void ShowStep(GuideData? step)
    {
        if (step != null)
        {
            _search = StartRoutine(FindTarget(step));
            return;
        }
        GLog.LogError("[新手引导]当前没有引导，但是打开了界面！！！");
        CloseSelf();
    }

    /// <summary>It may still be on its way to the screen.</summary>
    IEnumerator<Wait> FindTarget(GuideData step)
    {
        yield return Wait.RealSeconds(step.DelayMSec / 1000f);
        for (int i = 1; i < Tries && Guide.GetTarget(step.GuideTargetName)?.Box == null; i++) yield return Wait.RealSeconds(TryPause);
        // This is the last look, and it is needed even when the loop has found the target, since
        // the loop keeps no result.
        if (Guide.GetTarget(step.GuideTargetName)?.Box is not { } target)
            Suspend("[新手引导]未找到引导目标 引导被挂起 ID={0} 请检查目标类<color=#FF00FF>{1}</color> !", step);
        else if (!target.Node.Active)
            Suspend("[新手引导]引导目标 不可见 引导被挂起 ID={0} 请检查目标<color=#FF00FF>{1}</color> !", step);
        else if (!target.Node.ActiveInTree)
            // The player has closed its window, which is no fault.
            CloseSelf();
        else
            LayOver(target, step);
    }

    void Suspend(string reason, GuideData step)
    {
        GLog.LogError(reason, step.ID, step.GuideTargetName);
        CloseSelf();
    }

    void LayOver(Box target, GuideData step)
    {
        var place = Node.Parent!;
        // With -1 the step has no order of its own, and the overlay goes beside the outermost
        // window around the target. Any other value becomes the order of this window, and the
        // overlay stays beside it.
        if (step.SettedViewOrder != -1) SetSortingOrder(step.SettedViewOrder);
        else if (FindOwnerWindow(target.Node) is { } owner) place = owner.Node.Parent!;
        var node = Additional.Node.Copy(place);
        node.Name = "Guide_Additional";
        // It goes with the window of its target, but lies over the bars above that window too.
        UIAssistant.SetUIParticleOrder(node, SortingOrder);
        // Has to be set before the styles are made, because their copies go under its StyleNode,
        // and before Show, because OnAdditionalEnd ignores an overlay that is not in this field.
        _overlay = node.Get<GuideAdditionalUI>()!;
        _overlay.Show(step, target, OnAdditionalEnd);
        // A kind without a pattern gives null and adds nothing. GrayMask is one of these: it is
        // only a switch on the overlay, set after the loop.
        foreach (var style in step.Styles)
            if (CreateStyle(style) is { } shown) _overlay.AddStyleUI(shown);
        _overlay.SetShowGrayMask(step.Styles.Exists(static style => style.StyleKind == GuideStyleKind.GrayMask));
        QevGame.Event.PushEvent(EventType.Guide_GuideUIActive, step.ID);
        _overlay.ForceUpdatePosition();
        QevGame.Sdk.Analytics?.Track_Guide(step.Group, step.ID, SdkAnalytics.Const_Show);
    }

    /// <summary>The outermost one.</summary>
    static UIBase? FindOwnerWindow(Node node) => node.Parent is { } parent && FindOwnerWindow(parent) is { } outer ? outer : node.Get<UIBase>();

    /// <summary>
    /// Each style works on a copy, so turning or moving it leaves the pattern as it was for the
    /// next step.
    /// </summary>
    GuideTipsStyleBase? CreateStyle(GuideStyleData style)
    {
        return style.StyleKind switch
        {
            GuideStyleKind.Arrow => new GuideTipsStyleBase().Init(style, Copy(StyleArrow)),
            GuideStyleKind.Hand or GuideStyleKind.HandDrag or GuideStyleKind.HandDragOffset => new GuideTipsStyleBase().Init(style, Copy(StyleHand)),
            GuideStyleKind.Circle => new GuideTipsStyleBase().Init(style, Copy(StyleCircel)),
            GuideStyleKind.Tips => new GuideTipsStyleTipsAlt().Init(style, Copy(TFTips.Node)),
            GuideStyleKind.BattleHand => new GuideTipsStyleAnimated().Init(style, Copy(BattleHand)),
            GuideStyleKind.BattleTips => new GuideTipsStyleTips().Init(style, Copy(BattleTips)),
            _ => null,
        };

        Node Copy(Node pattern) => pattern.Copy(_overlay!.StyleNode);
    }

    void OnAdditionalEnd(GuideAdditionalUI overlay, GuideEndReason reason)
    {
        // After Clear the field is null or holds a later overlay, so a late report from an earlier
        // one cannot end the step that is shown now.
        if (overlay != _overlay) return;
        // When the target or the overlay is gone, the step is not reported as over; the base class
        // hangs it on closing if it is still the current one. Other reasons push Guide_GuideOver,
        // and only UserSkip gives up the whole group.
        if (reason is GuideEndReason.TargetOutOfScreen or GuideEndReason.TargetLost or GuideEndReason.AdditionalUIDestroy) CloseSelf();
        else FinishStepAndClose(skip: reason == GuideEndReason.UserSkip);
    }

    /// <summary>
    /// Can run with nothing to take away, and twice in a row when a step is finished: once before
    /// the event and again on closing. Without stopping the search, a pending one could still lay
    /// an overlay for the old step.
    /// </summary>
    protected override void Clear()
    {
        _search?.Stop();
        if (_overlay.Alive()) _overlay.Remove();
        _overlay = null;
    }
}
