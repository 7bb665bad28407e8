/*
 * Turns tip events into floating messages on a canvas of its own. Init registers the receivers and
 * makes the canvas; from then on an event resolves its text and ends in ShowTips or ShowObject.
 * Each message stays in a list until it reports its end, and DeInit clears whatever is left.
 */
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Short messages that float over all windows; each phase of the game has its own. Anybody sends them over the event bus.</summary>
public abstract class TipsManagerBase
{
    const int Order = 600;

    readonly List<TipsUICtrl> _tips = [];
    /// <summary>
    /// Kept in a field so that DeInit hands back the very delegates that Init registered; lambdas
    /// written anew would not equal them.
    /// </summary>
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    Canvas? _canvas;

    protected TipsManagerBase() => _receivers =
    [
        (EventType.Tips_ShowEnum, evt => ShowTips(Text(evt.GetValue<ETips>(0).ToString()))),
        (EventType.Tips_ShowString, evt => ShowTips(evt.GetString(0) ?? "")),
        (EventType.Tips_ShowNetError, evt => ShowTips(Text("Tips_NetError_Code", evt.GetInt(0), evt.GetInt(1)))),
        (EventType.Tips_ShowObject, evt => ShowObject(evt.GetObject(0))),
    ];

    public void Init()
    {
        QevGame.Event.AddReceivers(_receivers);
        _canvas = UIResourceCreator.CreateUINode();
        _canvas.Order = Order;
        OnInit();
    }

    /// <summary>All messages vanish at once.</summary>
    public void DeInit()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        foreach (var tip in _tips) tip.DeInit();
        _tips.Clear();
        // The messages hang below this node and go with it, so the loop above need not destroy
        // their nodes.
        if (_canvas.Alive()) _canvas.Node.DestroyNow();
        _canvas = null;
        OnDeInit();
    }

    public virtual void ShowTips(string text)
    {
        if (UIResourceCreator.CreateFromTemplate("Game/UI/Tips_UI_Normal", _canvas?.Node)?.Get<TipsUICtrl>() is not { } tip) return;
        // Listed and hooked up before Init, so that a message ending within Init is already found
        // by OnTipFinish.
        _tips.Add(tip);
        tip.onFinish = OnTipFinish;
        tip.Init(text);
    }

    public virtual void ShowObject(object? content) => LogError("ShowObject dont achieve :{0}", content);

    protected virtual void OnInit() { }
    protected virtual void OnDeInit() { }

    protected void LogError(string message, params object?[] args) => GLog.LogError($"{GetType().Name}:{message}", args);

    static string Text(string key, params object?[] args) => MultiLanguageAssistant.GetLanguage(key, args);

    void OnTipFinish(TipsUICtrl tip)
    {
        if (!_tips.Remove(tip)) LogError("onFinishString ctrl is dont in mListString.");
        tip.DeInit();
        tip.Node.Destroy();
    }
}
