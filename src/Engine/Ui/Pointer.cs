using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A finger or the mouse, as the receivers of its events see it. The object lives as long as the pointer: don't keep it.</summary>
public sealed class Pointer
{
    /// <summary><see cref="Input.Mouse"/>, or 1 and more for fingers.</summary>
    public int Id { get; internal init; }

    /// <summary>In units of the interface.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Way since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 Start { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>It went down and has moved on something that is dragged: its release is no click.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>What got the press, until the release.</summary>
    public Node? Pressed { get; internal set; }

    /// <summary>Ends the drag where it is and begins it anew on another node, for the rest of this touch.</summary>
    public void HandDragTo(Node node) { }
}

/// <summary>
/// Receivers of pointer events: components of the topmost node under the pointer that takes touches, or else of its nearest
/// ancestor that has a receiver of that kind.
/// </summary>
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
    /// <summary>Pressed and released on the same node, without a drag.</summary>
    void OnPointerClick(Pointer pointer);
}

public interface IPointerDrag
{
    /// <summary>Way in design units after which a press becomes a drag; a hand that shakes stays below it.</summary>
    float DragDistance => 20;

    void OnBeginDrag(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnEndDrag(Pointer pointer);
}

public interface IPointerWheel
{
    void OnWheel(Pointer pointer, float notches);
}

/// <summary>A shape of its own for touches, on a node that takes them: where it says no, they go to what lies below.</summary>
public interface ITouchShape
{
    /// <param name="point">In the node's own space.</param>
    bool Touches(Vector2 point);
}
