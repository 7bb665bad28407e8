using System.Numerics;

namespace Brimwold.Engine;

/// <summary>All pointers, and who gets their events.</summary>
static class Pointers
{
    static readonly List<Pointer> All = [];
    static readonly TouchWalk Walk = new();

    public static bool AnyDown
    {
        get
        {
            foreach (var pointer in All)
                if (pointer.IsDown) return true;
            return false;
        }
    }

    public static void Down(int id, Vector2 place)
    {
        var pointer = Get(id);
        if (pointer.IsDown)
        {
            // Its release got lost: that was no click.
            pointer.Clicked = null;
            Up(id, pointer.Position);
        }
        (pointer.Position, pointer.Delta) = (place, default);
        var touched = Walk.Find(place);
        Hover(pointer, touched);
        InputField.TouchedElsewhere(touched);

        pointer.IsDown = true;
        (pointer.Start, pointer.Touched) = (place, touched);
        pointer.Dragged = Receiver<IPointerDrag>(touched);
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnTouch(p));
        bool dragsNow = pointer.Dragged != null && DragDistance(pointer.Dragged) <= 0;
        pointer.Pressed = Receiver<IPointerPress>(touched);
        pointer.Clicked = Receiver<IPointerClick>(touched);
        if (dragsNow && pointer.Pressed?.IsWithin(pointer.Dragged!) == true && pointer.Pressed != pointer.Dragged) pointer.Pressed = null;
        Send<IPointerPress>(pointer.Pressed, pointer, static (c, p) => c.OnPointerDown(p));
        if (dragsNow) BeginDrag(pointer, place);
    }

    public static void Move(int id, Vector2 place)
    {
        var pointer = Get(id);
        if (pointer.Position == place) return;
        (pointer.Position, pointer.Delta) = (place, place - pointer.Position);
        Hover(pointer, Under(pointer));
        if (!pointer.IsDown || pointer.Dragged is not { ActiveInTree: true } dragged) return;
        if (!pointer.IsDrag)
        {
            float distance = DragDistance(dragged), way = Vector2.Distance(place, pointer.Start);
            if (way < distance) return;
            BeginDrag(pointer, Vector2.Lerp(pointer.Start, place, distance / way));
        }
        HandDragOver(pointer);
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnDrag(p));
    }

    public static void Up(int id, Vector2 place)
    {
        var pointer = Get(id);
        if (!pointer.IsDown) return;
        Move(id, place);
        pointer.IsDown = false;
        pointer.Delta = default;
        var clicked = pointer.IsDrag || Receiver<IPointerClick>(pointer.Over) != pointer.Clicked ? null : pointer.Clicked;
        Send<IPointerPress>(pointer.Pressed, pointer, static (c, p) => c.OnPointerUp(p));
        Send<IPointerClick>(clicked, pointer, static (c, p) => c.OnPointerClick(p));
        if (pointer.IsDrag) Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnEndDrag(p));
        pointer.IsDrag = false;
        pointer.Touched = pointer.Pressed = pointer.Clicked = pointer.Dragged = pointer.HandTo = null;
        if (id != Input.Mouse) Hover(pointer, null);
    }

    public static void Wheel(float notches)
    {
        var mouse = Get(Input.Mouse);
        Send<IPointerWheel>(Receiver<IPointerWheel>(Walk.Find(mouse.Position)), mouse, (c, p) => c.OnWheel(p, notches));
    }

    public static void Clear() => All.Clear();

    static Pointer Get(int id)
    {
        foreach (var pointer in All)
            if (pointer.Id == id) return pointer;
        All.Add(new Pointer(id));
        return All[^1];
    }

    static void BeginDrag(Pointer pointer, Vector2 from)
    {
        pointer.IsDrag = true;
        pointer.DragStart = from;
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnBeginDrag(p));
        HandDragOver(pointer);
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

    /// <summary>The topmost node under a pointer; a hand that shakes does not leave what it presses.</summary>
    static Node? Under(Pointer pointer)
    {
        var node = Walk.Find(pointer.Position);
        if (!pointer.IsDown || node == pointer.Touched || !pointer.Touched.Alive() || !TouchWalk.IsNear(pointer.Touched, pointer.Position)) return node;
        // What has come above it since the press takes the touch away.
        return Walk.Find(pointer.Start, held: pointer.Touched) == pointer.Touched ? pointer.Touched : node;
    }

    static void Hover(Pointer pointer, Node? over)
    {
        if (pointer.Over == over) return;
        pointer.Over = over;
        var entered = pointer.Entered;
        for (int i = entered.Count - 1; i >= 0; i--)
        {
            if (over?.IsWithin(entered[i]) == true) continue;
            var left = entered[i];
            entered.RemoveAt(i);
            Send<IPointerHover>(left, pointer, static (c, p) => c.OnPointerExit(p));
        }
        for (var node = over; node != null; node = node.Parent)
        {
            if (entered.Contains(node)) continue;
            entered.Add(node);
            Send<IPointerHover>(node, pointer, static (c, p) => c.OnPointerEnter(p));
        }
    }

    static float DragDistance(Node node)
    {
        foreach (var component in node.ComponentSpan)
            if (component is IPointerDrag drag && component.IsOn) return drag.DragDistance;
        return 0;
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
