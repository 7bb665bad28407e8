using System.Numerics;

namespace Brimwold;

/// <summary>The stick: it comes to the finger wherever that touches, follows it when it goes too far, and goes home when it lifts.</summary>
public sealed class Joy : Component, IPointerDrag
{
    /// <summary>The hero stands still up to this way of the finger.</summary>
    const float Still = 12;
    const float RestAlpha = .5f, HeldAlpha = .65f;

    /// <summary>Told to everybody whom it steers.</summary>
    public string m_name = "JoyName";

    /// <summary>The knob stays inside of the ring; otherwise its middle does.</summary>
    public bool IsTouchIn = true;

    /// <summary>Seen while nobody touches it, and at all.</summary>
    public bool IsIdleJoyShow = true, IsUsingJoyShow = true;

    public bool IsShowDirection = true;

    /// <summary>Pulled beyond its reach the whole stick comes along, so that turning back answers at once.</summary>
    public bool IsJoyFollow = true;

    /// <summary>Degrees that are added to what it tells.</summary>
    public float JoyAngleOffset;

    readonly JoyData _data = new();
    Box _base = null!, _knob = null!;
    Node _arrow = null!;
    Group _all = null!;
    Vector2 _home, _middle, _pushed;
    float _outer, _inner;
    bool _isTouched;

    /// <summary>Somebody steers.</summary>
    [NotKept] public bool IsHeld { get; private set; }

    public event Action<JoyData>? On_JoyTouchStart, On_JoyTouching, On_JoyTouchEnd;

    // The knob answers the touch itself, not only a way of the finger.
    float IPointerDrag.DragDistance => 0;

    // A thumb that came down while a window was still leaving.
    bool IPointerDrag.TakesLate => true;

    void IPointerDrag.OnBeginDrag(Pointer pointer)
    {
        IsHeld = _isTouched = true;
        _middle = pointer.DragStart;
        Follow(_pushed == default ? pointer.Position : _middle + _pushed * _inner);
        On_JoyTouchStart?.Invoke(_data);
    }

    void IPointerDrag.OnDrag(Pointer pointer)
    {
        if (!_isTouched || _pushed != default && Vector2.Distance(pointer.Position, _middle) <= Still) return;
        _pushed = default;
        Follow(pointer.Position);
        On_JoyTouching?.Invoke(_data);
    }

    void IPointerDrag.OnEndDrag(Pointer pointer)
    {
        // Keys go on at once, from where the stick is at home.
        var keys = _pushed;
        Release();
        Push(keys);
    }

    /// <summary>Steers without a finger, as keys do; one that pulls the stick goes first, one that only rests there does not.</summary>
    /// <param name="way">Of length 1, or zero to let go.</param>
    public void Push(Vector2 way)
    {
        if (way == _pushed || _isTouched && _pushed == default && _data.direction != default) return;
        if (way == default && !_isTouched)
        {
            Release();
            return;
        }
        bool begins = !IsHeld;
        if (begins) _middle = new(_base.Node.Position.X, _base.Node.Position.Y + _base.Height / 2);
        (IsHeld, _pushed) = (true, way);
        Follow(_middle + way * _inner);
        (begins ? On_JoyTouchStart : On_JoyTouching)?.Invoke(_data);
    }

    protected override void Wake()
    {
        _base = Node.FindBelow("bg")!.Box!;
        _knob = Node.FindBelow("touch")!.Box!;
        _arrow = Node.FindBelow("direction")!;
        _all = _base.Node.GetOrAdd<Group>();
        _home = _base.AnchoredPosition;
        _outer = _base.Width / 2;
        _inner = _outer - (IsTouchIn ? _knob.Width / 2 : 0);
        _data.name = m_name;
        GoHome();
    }

    /// <summary>Nobody steers any more, whatever the finger does.</summary>
    protected override void OnDisable() => Release();

    void Follow(Vector2 finger)
    {
        var way = finger - _middle;
        float far = way.Length();
        if (far > _inner)
        {
            way *= _inner / far;
            if (IsJoyFollow) _middle = finger - way;
        }
        _data.direction = far > Still ? way.Normalized() : default;
        _data.length = Math.Min(far / _outer, 1);
        _data.angle = (450 - _data.direction.Angle()) % 360 + JoyAngleOffset;
        _data.screenPosition = finger;
        _base.Node.Position = new(_middle - new Vector2(0, _base.Height / 2), 0);
        _knob.AnchoredPosition = way;
        _arrow.Active = IsShowDirection && _data.direction != default;
        _arrow.LocalTurn = -_data.angle;
        _all.Alpha = IsUsingJoyShow ? HeldAlpha : 0;
    }

    void Release()
    {
        if (!IsHeld) return;
        (IsHeld, _isTouched, _pushed) = (false, false, default);
        (_data.direction, _data.length) = (default, 0);
        GoHome();
        On_JoyTouchEnd?.Invoke(_data);
    }

    void GoHome()
    {
        (_base.AnchoredPosition, _knob.AnchoredPosition, _arrow.Active, _all.Alpha) = (_home, default, false, IsUsingJoyShow && IsIdleJoyShow ? RestAlpha : 0);
    }
}
