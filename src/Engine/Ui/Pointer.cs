using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A finger or the mouse, as the receivers of its events see it. It is used again for the next touch: don't keep it.</summary>
public sealed class Pointer(int id)
{
    /// <summary><see cref="Input.Mouse"/>, or 1 and more for fingers.</summary>
    public int Id { get; } = id;

    /// <summary>In units of the interface.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Way since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it went down, or began to wait for what another pointer drags.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>Where the drag began: the way that made it a drag does not count for it.</summary>
    public Vector2 DragStart { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>Since it went down it has moved something that can be dragged: its release is no click.</summary>
    public bool IsDrag { get; internal set; }

    // It has hardly moved since it went down.
    internal bool IsTap;
    // The topmost node under the pointer, and the one under the press.
    internal Node? Over, Touched;
    // Who was told that the pointer came, and not yet that it went.
    internal readonly List<Node> Entered = [];
    // Who got the press, and who gets the click and the drag that may follow.
    internal Node? Pressed, Clicked, Dragged;
    internal Node? HandTo;

    /// <summary>From a drag event: ends the drag here and begins it anew on another node, for the rest of this touch.</summary>
    public void HandDragTo(Node node) => HandTo = node;
}
