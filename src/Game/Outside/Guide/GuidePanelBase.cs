using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>A window that shows the step that the guide has come to.</summary>
public abstract class GuidePanelBase : UIBase
{
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    GuideData? _step;

    protected GuidePanelBase() => _receivers =
    [
        (EventType.Guide_RefreshUI, _ => CheckViewShow()),
        (EventType.Guide_HangGuideUI, _ => CloseSelf()),
        (EventType.Guide_CloseGuideUI, _ => CloseSelf()),
        (EventType.Guide_Special_CompleteStep, _ => FinishStepAndClose(skip: false)),
    ];

    protected static GuideManager Guide => GuideManager.Instance;

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        CheckViewShow();
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        Clear();
        // Whoever closed it: a step that nobody sees must not keep others waiting.
        if (_step == Guide.CurGuide) Guide.HangGuideByData(_step);
        _step = null;
    }

    /// <summary>Takes away what it shows, and shows the current step.</summary>
    public void CheckViewShow()
    {
        Clear();
        _step = Guide.CurGuide;
        ShowStep(_step);
    }

    /// <param name="step">Null when there is none.</param>
    protected abstract void ShowStep(GuideData? step);

    /// <summary>Undoes what <see cref="ShowStep"/> did, as far as that went.</summary>
    protected abstract void Clear();

    /// <param name="skip">The player wants nothing more of the whole group.</param>
    protected void FinishStepAndClose(bool skip)
    {
        Clear();
        var step = _step;
        _step = null;
        if (step != null) QevGame.Event.PushEvent(EventType.Guide_GuideOver, step.Group, step.ID, skip);
        CloseSelf();
    }

    protected void Track(string what)
    {
        if (_step != null) QevGame.Sdk.Analytics?.Track_Guide(_step.Group, _step.ID, what);
    }
}
