using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The joystick: it comes to the finger, wherever that touches the picture, and goes home when it lifts.</summary>
sealed class Stick(Steering steering) : Component, IPointerDrag
{
    /// <summary>Ways of the knob from the middle: the longest, and up to which the hero stands still.</summary>
    const float Reach = 100, Still = 12;
    const float RestAlpha = .5f;

    Box _ring = null!, _knob = null!;
    Node _arrow = null!;
    Group _all = null!;
    Vector2 _home, _middle;

    float IPointerDrag.DragDistance => 0;

    void IPointerDrag.OnBeginDrag(Pointer pointer)
    {
        _middle = pointer.Start;
        Follow(pointer.Position);
    }

    void IPointerDrag.OnDrag(Pointer pointer) => Follow(pointer.Position);
    void IPointerDrag.OnEndDrag(Pointer pointer) => Release();

    protected override void Wake()
    {
        _ring = Node.FindBelow("bg")!.Box!;
        _knob = Node.FindBelow("touch")!.Box!;
        _arrow = Node.FindBelow("direction")!;
        _all = Node.GetOrAdd<Group>();
        _home = _ring.AnchoredPosition;
        Release();
    }

    protected override void OnDisable() => Release();

    void Follow(Vector2 finger)
    {
        var way = finger - _middle;
        // Pulled beyond its reach the whole stick comes along, so that turning back answers at once.
        if (way.Length() > Reach) _middle = finger - (way = way.Normalized() * Reach);
        steering.Stick = way.Length() > Still ? way.Normalized() : default;
        _ring.Node.Position = new(_middle - new Vector2(0, _ring.Height / 2), 0);
        _knob.AnchoredPosition = way;
        _arrow.Active = steering.Stick != default;
        _arrow.LocalTurn = way.Angle() - 90;
        _all.Alpha = 1;
    }

    void Release()
    {
        steering.Stick = default;
        _ring.AnchoredPosition = _home;
        _knob.AnchoredPosition = default;
        _arrow.Active = false;
        _all.Alpha = RestAlpha;
    }
}
