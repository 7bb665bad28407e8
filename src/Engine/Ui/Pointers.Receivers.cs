using System.Numerics;

namespace Brimwold.Engine;

// Who gets what.
static partial class Pointers
{
    /// <summary>Seconds after which taps mean what they meet, however fast they come: behind the last one that was heard, or what has come or gone since.</summary>
    const double LongestEcho = .8;

    /// <summary>Seconds in which whoever has stopped to tap can read a price.</summary>
    const double ReadTime = .5;

    // What was tapped last, and until when further taps there come from the same wish.
    static (Node? Node, Vector2 Place, double Time, double Until) _lastTap;

    // Where and when a finger came down last, whatever it met, and how long after it had done so there before: endless when that was elsewhere.
    static (Vector2 Place, double Time, double Pause) _lastTouch;

    /// <inheritdoc cref="Input.TapsOn"/>
    public static bool TapsOn => _lastTouch.Pause < double.PositiveInfinity;

    /// <summary>A pointer that is down and has nobody goes to whoever takes it so late.</summary>
    public static void Step()
    {
        for (int i = 0; i < All.Count; i++)
        {
            var pointer = All[i];
            if (!pointer.IsDown || HasSomebody(pointer)) continue;
            var dragged = Receiver<IPointerDrag>(Walk.Find(pointer.Position));
            if (dragged == null || !DragOf(dragged)!.TakesLate) continue;
            pointer.Dragged = dragged;
            if (BeginDrag(pointer, pointer.Start)) Send<IPointerDrag>(dragged, pointer, static (c, p) => c.OnDrag(p));
        }
    }

    static bool HasSomebody(Pointer pointer)
    {
        if (pointer.Dragged != null && DragOf(pointer.Dragged) == null)
        {
            // It went off the screen under the finger.
            pointer.Dragged = null;
            pointer.IsDrag = pointer.IsTap = false;
        }
        return pointer.Dragged != null || pointer.IsTap && (IsSeen(pointer.Pressed) || IsSeen(pointer.Clicked));
    }

    /// <summary>
    /// A hand that taps on where the thing it taps has gone, or was covered, does not mean what came in its place, nor what lies below that. Before
    /// it can have seen what its last tap has opened or closed, it means nothing that is there now, wherever it taps.
    /// </summary>
    static bool IsEcho(Vector2 place)
    {
        if (_lastTap.Node == null) return false;
        double now = Time.UnscaledNowExact, passed = Group.Changed - _lastTap.Time;
        bool isUnseen = Group.HasNews && passed is >= 0 and < LongestEcho && !IsStillOpen(place);
        if (Vector2.Distance(place, _lastTap.Place) >= 2 * TapWay) return isUnseen;
        if (!isUnseen && (now >= Math.Max(_lastTap.Until, Group.Newest + Group.Glance) || IsStillOpen(_lastTap.Place))) return false;
        _lastTap.Until = Math.Max(_lastTap.Until, Math.Min(now + Group.Glance, Math.Max(_lastTap.Time, Group.Changed) + LongestEcho));
        return true;
    }

    static void CountPause(Vector2 place)
    {
        double now = Time.UnscaledNowExact;
        _lastTouch = (place, now, Vector2.Distance(place, _lastTouch.Place) < 2 * TapWay ? now - _lastTouch.Time : double.PositiveInfinity);
    }

    /// <summary>He taps on where a price has just come, or come to light, and cannot have read it.</summary>
    static bool PaysUnread(Node? clicked) =>
        clicked?.Get<Button>() is { Pays: true } && TapsOn && _lastTouch.Time < Group.Changed + (_lastTouch.Pause < ReadTime ? LongestEcho : ReadTime);

    /// <summary>What was tapped last is there, and nothing is just covering it.</summary>
    static bool IsStillOpen(Vector2 place) =>
        Receiver<IPointerClick>(Walk.Find(place)) == _lastTap.Node && Receiver<IPointerClick>(Walk.Find(place, early: true)) == _lastTap.Node;

    /// <summary>One window has just taken the place of another: what lies behind them was not in sight.</summary>
    static bool IsBetweenWindows => Time.UnscaledNowExact < Group.Newest + Group.Glance && Group.Newest - Group.Gone < Group.Glance;

    static bool IsSeen(Node? node) => node.Alive() && node.ActiveInTree;

    /// <returns>False while another pointer drags the same.</returns>
    static bool BeginDrag(Pointer pointer, Vector2 from)
    {
        pointer.IsTap = false;
        Hover(pointer, null);
        pointer.IsDrag = !All.Exists(other => other != pointer && other.IsDrag && other.Dragged == pointer.Dragged);
        if (!pointer.IsDrag)
        {
            pointer.Start = pointer.Position;
            return false;
        }
        pointer.DragStart = from;
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnBeginDrag(p));
        HandDragOver(pointer);
        return true;
    }

    static void HandDragOver(Pointer pointer)
    {
        if (pointer.HandTo is not { } node) return;
        pointer.HandTo = null;
        var other = Receiver<IPointerDrag>(node);
        if (other == pointer.Dragged) return;
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnEndDrag(p));
        pointer.Dragged = other;
        BeginDrag(pointer, pointer.DragStart);
    }

    static float DragDistance(Node node) => DragOf(node)?.DragDistance ?? 0;

    static IPointerDrag? DragOf(Node node)
    {
        foreach (var component in node.ComponentSpan)
            if (component is IPointerDrag drag && component.IsOn) return drag;
        return null;
    }

    /// <summary>The node itself or its nearest ancestor with a working receiver of this kind.</summary>
    static Node? Receiver<T>(Node? node) where T : class
    {
        for (; node != null; node = node.Parent)
            foreach (var component in node.ComponentSpan)
                if (component is T && component.IsOn) return node;
        return null;
    }

    /// <summary>Calls all receivers on a node; one that is hidden or destroyed by now hears nothing.</summary>
    static void Send<T>(Node? node, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        for (int i = 0; i < node?.Components.Count; i++)
        {
            if (node.Components[i] is not T receiver || !node.Components[i].IsOn) continue;
            try { call(receiver, pointer); }
            catch (Exception e) { Log.Exception(e, receiver.GetType().Name); }
        }
    }
}
