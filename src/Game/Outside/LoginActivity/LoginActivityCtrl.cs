/*
 * Leads the player through the activities that the manager has collected. OnInit builds a hidden
 * item for each entry, and OnShow starts the first. An item asks for the next by
 * LoginActivityQueuePop, or ends the whole queue by LoginActivityClosePop; the window also closes
 * when the queue runs out.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>What has just begun, one after the other.</summary>
public sealed class LoginActivityCtrl : UIBase
{
    public Node root = null!;

    /// <summary>
    /// Pairs each item with its entry, because entries whose template gives no item are left out
    /// and the places no longer match the manager's list.
    /// </summary>
    readonly List<(LoginActivityEntry Entry, LoginActivity_ItemBase Item)> _items = [];
    int _current = -1;

    public override void OnInit()
    {
        foreach (var entry in LoginActivityManager.Instance.Entries)
        {
            if (UIResourceCreator.GetUIComponent<LoginActivity_ItemBase>(entry.TemplatePath, root) is not { } item) continue;
            item.Node.Active = false;
            _items.Add((entry, item));
        }
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.LoginActivityQueuePop, OnItemDone);
        QevGame.Event.AddReceiver(EventType.LoginActivityClosePop, OnQueueExit);
        QueuePop();
    }

    public override void OnLanguageChange()
    {
        if (_current < _items.Count) _items[_current].Item.OnLanguageChange();
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.LoginActivityQueuePop, OnItemDone);
        QevGame.Event.RemoveReceiver(EventType.LoginActivityClosePop, OnQueueExit);
        MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.ActivityKind);
    }

    void QueuePop()
    {
        // Starting from -1, two items are shown at 0 and 1, and the step to 2 closes the window.
        // An empty queue closes at once.
        if (++_current < _items.Count) _items[_current].Item.Show(_items[_current].Entry);
        else CloseSelf();
    }

    void OnItemDone(Event evt) => QueuePop();
    void OnQueueExit(Event evt) => CloseSelf();
}
