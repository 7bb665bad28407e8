/*
 * Turns raw downs, moves, ups and wheel notches into calls on the receivers in the node tree. Down
 * finds the touched node and fixes who gets the press, the click and the drag; Move and Up then
 * work with these choices, which stay on the Pointer until Up clears them. A press ends as a tap
 * or becomes a drag through BeginDrag. The last tap and the last touch are kept across pointers,
 * to tell taps that were not meant for what they met.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>All pointers, and who gets their events.</summary>
static partial class Pointers
{
    // So far a hand may shake during a tap.
    const float TapWay = 40;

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
            // Ends at the old position, so no way is added, and the receivers of the press and the
            // drag still hear their end.
            Up(id, pointer.Position);
        }
        (pointer.Position, pointer.Delta) = (place, default);
        // Must come before PaysUnread below, which reads the pause counted here.
        CountPause(place);
        var touched = Walk.Find(place);
        Hover(pointer, touched);
        InputField.TouchedElsewhere(touched);

        pointer.IsDown = pointer.IsTap = true;
        (pointer.Start, pointer.Touched) = (place, touched);
        pointer.Dragged = Receiver<IPointerDrag>(touched);
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnTouch(p));
        // Asked only after OnTouch: a ScrollView caught while gliding answers 0 from then on, and
        // so drags at once.
        bool dragsNow = pointer.Dragged != null && DragDistance(pointer.Dragged) <= 0;
        pointer.Pressed = Receiver<IPointerPress>(touched);
        pointer.Clicked = Receiver<IPointerClick>(touched);
        if (dragsNow && pointer.Pressed?.IsWithin(pointer.Dragged!) == true && pointer.Pressed != pointer.Dragged) pointer.Pressed = null;
        // Only press and click are dropped. Dragged stays, so such a touch can still scroll.
        if (PaysUnread(pointer.Clicked) || IsEcho(place) || IsBetweenWindows) pointer.Pressed = pointer.Clicked = null;
        Send<IPointerPress>(pointer.Pressed, pointer, static (c, p) => c.OnPointerDown(p));
        if (dragsNow) BeginDrag(pointer, place);
    }

    public static void Move(int id, Vector2 place)
    {
        var pointer = Get(id);
        if (pointer.Position == place) return;
        (pointer.Position, pointer.Delta) = (place, place - pointer.Position);
        if (Vector2.Distance(place, pointer.Start) > TapWay) pointer.IsTap = false;
        Hover(pointer, pointer.IsDown && !pointer.IsTap ? null : Under(pointer));
        if (!pointer.IsDown || pointer.Dragged is not { ActiveInTree: true } dragged) return;
        if (!pointer.IsDrag)
        {
            float distance = DragDistance(dragged), way = Vector2.Distance(place, pointer.Start);
            // With a distance of 20 and a move from 0 to 50, the drag begins at 20 and OnDrag
            // brings the other 30. A way of 0 must return here, or the division fails for a
            // distance of 0.
            if (way < distance || way == 0 || !BeginDrag(pointer, Vector2.Lerp(pointer.Start, place, distance / way))) return;
        }
        HandDragOver(pointer);
        // Reads Dragged anew, since the drag may just have been handed to another node.
        Send<IPointerDrag>(pointer.Dragged, pointer, static (c, p) => c.OnDrag(p));
    }

    public static void Up(int id, Vector2 place)
    {
        var pointer = Get(id);
        if (!pointer.IsDown) return;
        // Brings the last way to the drag and updates Over, on which the click depends.
        Move(id, place);
        // Something may have come above it while the finger lay still.
        if (pointer.IsTap) Hover(pointer, Under(pointer));
        pointer.IsDown = false;
        pointer.Delta = default;
        var clicked = !pointer.IsTap || Receiver<IPointerClick>(pointer.Over) != pointer.Clicked ? null : pointer.Clicked;
        Send<IPointerPress>(pointer.Pressed, pointer, static (c, p) => c.OnPointerUp(p));
        // Noted before the click is sent, because IsEcho measures what the click opens or closes
        // from this time.
        if (clicked != null) _lastTap = (clicked, place, Time.UnscaledNowExact, Time.UnscaledNowExact + Group.Glance);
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

    public static void Clear()
    {
        All.Clear();
        (_lastTap, _lastTouch) = (default, default);
        // So far back that IsBetweenWindows says no until these are set again.
        Group.Newest = Group.Gone = double.NegativeInfinity;
    }

    static Pointer Get(int id)
    {
        foreach (var pointer in All)
            if (pointer.Id == id) return pointer;
        All.Add(new Pointer(id));
        return All[^1];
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
            // Going from one button to another in the same panel, the panel stays entered and
            // hears neither exit nor enter.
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
}
