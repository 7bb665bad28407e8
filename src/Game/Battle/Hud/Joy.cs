using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>The stick: it comes to the finger wherever that touches, follows it when it goes too far, and goes home when it lifts.</summary>
public sealed class Joy : Component, IPointerDrag
{
    /// <summary>The hero stands still up to this way of the finger.</summary>
    const float Still = 12;
    const float RestAlpha = .5f, HeldAlpha = .65f;

    readonly JoyData _data = new();
    Box _base = null!, _knob = null!;
    Node _arrow = null!;
    Group _all = null!;
    Vector2 _home, _middle;
    float _outer, _inner;
    bool _isDown;

    public event Action<JoyData>? On_JoyTouchStart, On_JoyTouching, On_JoyTouchEnd;

    // The knob answers the touch itself, not only a way of the finger.
    float IPointerDrag.DragDistance => 0;

    void IPointerDrag.OnBeginDrag(Pointer pointer)
    {
        _isDown = true;
        _middle = pointer.Start;
        Follow(pointer.Position);
        On_JoyTouchStart?.Invoke(_data);
    }

    void IPointerDrag.OnDrag(Pointer pointer)
    {
        if (!_isDown) return;
        Follow(pointer.Position);
        On_JoyTouching?.Invoke(_data);
    }

    void IPointerDrag.OnEndDrag(Pointer pointer) => Release();

    protected override void Wake()
    {
        _base = Node.FindBelow("bg")!.Box!;
        _knob = Node.FindBelow("touch")!.Box!;
        _arrow = Node.FindBelow("direction")!;
        _all = _base.Node.GetOrAdd<Group>();
        _home = _base.AnchoredPosition;
        _outer = _base.Width / 2;
        _inner = _outer - _knob.Width / 2;
        GoHome();
    }

    /// <summary>Nobody steers any more, whatever the finger does.</summary>
    protected override void OnDisable() => Release();

    void Follow(Vector2 finger)
    {
        var way = finger - _middle;
        // Pulled beyond its reach the whole stick comes along, so that turning back answers at once.
        if (way.Length() > _inner) _middle = finger - (way = way.Normalized() * _inner);
        _data.Direction = way.Length() > Still ? way.Normalized() : default;
        _data.Length = way.Length() / _inner;
        _base.Node.Position = new(_middle - new Vector2(0, _base.Height / 2), 0);
        _knob.AnchoredPosition = way;
        _arrow.Active = _data.Direction != default;
        _arrow.LocalTurn = -_data.Angle;
        _all.Alpha = HeldAlpha;
    }

    void Release()
    {
        if (!_isDown) return;
        _isDown = false;
        (_data.Direction, _data.Length) = (default, 0);
        GoHome();
        On_JoyTouchEnd?.Invoke(_data);
    }

    void GoHome()
    {
        (_base.AnchoredPosition, _knob.AnchoredPosition, _arrow.Active, _all.Alpha) = (_home, default, false, RestAlpha);
    }
}
