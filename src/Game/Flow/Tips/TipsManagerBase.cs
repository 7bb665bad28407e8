/*
 * Creates floating messages on a canvas of its own and keeps a list of those still showing. Init
 * must come before the first message, since it makes the canvas they hang on; DeInit ends them all
 * and removes it. In between, each message reports its own end through onFinish, which takes it
 * off the list and destroys its node. Derived classes add their part in OnInit and OnDeInit.
 */
namespace Brimwold;

/// <summary>Short messages that float over all windows; each phase of the game has its own.</summary>
public abstract class TipsManagerBase
{
    const int Order = 600;

    readonly List<TipsUICtrl> _tips = [];
    Canvas? _canvas;

    public void Init()
    {
        _canvas = UIResourceCreator.CreateUINode();
        _canvas.Order = Order;
        OnInit();
    }

    /// <summary>All messages vanish at once.</summary>
    public void DeInit()
    {
        foreach (var tip in _tips) tip.DeInit();
        _tips.Clear();
        // The messages were created under this canvas, so their nodes go with it and need no
        // Destroy of their own.
        if (_canvas.Alive()) _canvas.Node.DestroyNow();
        _canvas = null;
        OnDeInit();
    }

    public virtual void ShowTips(string text)
    {
        // If the template yields no node, or one without a TipsUICtrl, the message is dropped
        // before anything is listed.
        if (UIResourceCreator.CreateFromTemplate("Game/UI/Tips_UI_Normal", _canvas?.Node)?.Get<TipsUICtrl>() is not { } tip) return;
        _tips.Add(tip);
        tip.onFinish = OnTipFinish;
        tip.Init(text);
    }

    public virtual void ShowObject(object? content) => LogError("ShowObject dont achieve :{0}", content);

    protected virtual void OnInit() { }
    protected virtual void OnDeInit() { }

    protected void LogError(string message, params object?[] args) => GLog.LogError($"{GetType().Name}:{message}", args);

    void OnTipFinish(TipsUICtrl tip)
    {
        // A message that is not on the list is logged, but still ended and destroyed, so it cannot
        // stay on the screen.
        if (!_tips.Remove(tip)) LogError("onFinishString ctrl is dont in mListString.");
        tip.DeInit();
        tip.Node.Destroy();
    }
}
