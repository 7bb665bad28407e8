using System.Numerics;

namespace Brimwold.Engine;

// Receivers of pointer events are components of the topmost node under the pointer that takes touches, or else of its nearest
// ancestor that has a receiver of that kind.

public interface IPointerHover
{
    /// <summary>The pointer came onto the node or something below it in the tree; a finger comes and goes with its touch.</summary>
    void OnPointerEnter(Pointer pointer);
    void OnPointerExit(Pointer pointer);
}

public interface IPointerPress
{
    void OnPointerDown(Pointer pointer);

    /// <summary>Comes to whoever got the press, wherever the pointer is by now.</summary>
    void OnPointerUp(Pointer pointer);
}

public interface IPointerClick
{
    /// <summary>Pressed and released on the same node, and hardly moved between.</summary>
    void OnPointerClick(Pointer pointer);
}

/// <summary>One pointer at a time; others wait until it has gone.</summary>
public interface IPointerDrag
{
    /// <summary>
    /// Way in units of the interface after which a press becomes a drag; a hand that shakes stays below it. At 0 the drag begins
    /// with the touch, and nothing below the node gets the press.
    /// </summary>
    float DragDistance => 20;

    /// <summary>Also takes a pointer that is down already and has nobody else, as soon as nothing lies between.</summary>
    bool TakesLate => false;

    /// <summary>Something that this would drag was touched.</summary>
    void OnTouch(Pointer pointer) { }

    void OnBeginDrag(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnEndDrag(Pointer pointer);
}

public interface IPointerWheel
{
    /// <summary>Positive notches turn away from the user.</summary>
    void OnWheel(Pointer pointer, float notches);
}

/// <summary>A shape of its own for touches, on a node that takes them: where it says no, they go to what lies below.</summary>
public interface ITouchShape
{
    /// <param name="point">In the node's own space.</param>
    bool Touches(Vector2 point);
}
