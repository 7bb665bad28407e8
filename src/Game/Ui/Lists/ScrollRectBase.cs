using System.Numerics;

namespace Brimwold;

/// <summary>
/// The scroll view of the game's screens: tells what the player does with it, can be kept from being dragged, and glides to a place.
/// </summary>
public class ScrollRectBase : ScrollView, IPointerClick
{
    // Only for drags that are let through.
    public Action<Pointer>? BeginDrag, Drag, EndDrag;
    public Action? OnClick;

    /// <summary>With <see cref="ScrollView.Position"/>, after every move.</summary>
    public Action<Vector2>? ValueChanged;

    /// <summary>Nobody can drag it, whatever <see cref="UseDrag"/> says.</summary>
    public bool DragDisableForce;
    public bool bUseScrollEvent = true;

    bool _useDrag = true, _going;
    float _gotoTarget;

    public bool UseDrag { get => !DragDisableForce && _useDrag; set => _useDrag = value; }

    /// <summary>Moves the content to this place of its own on the axis that scrolls.</summary>
    public void Goto(float position, bool smooth)
    {
        _going = smooth;
        if (smooth) _gotoTarget = position;
        else PlaceOnAxis = position;
    }

    public override void OnBeginDrag(Pointer pointer)
    {
        if (TakesDrags) OnBeginDragInternal(pointer);
    }

    public override void OnDrag(Pointer pointer)
    {
        if (TakesDrags) OnDragInternal(pointer);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        if (TakesDrags)
        {
            OnEndDragInternal(pointer);
            return;
        }
        // It may have been forbidden on the way: then the finger lets go without a push.
        base.OnEndDrag(pointer);
        Stop();
    }

    public override void OnWheel(Pointer pointer, float notches)
    {
        if (TakesDrags) base.OnWheel(pointer, notches);
    }

    public void OnPointerClick(Pointer pointer) => OnClick?.Invoke();

    protected virtual void OnBeginDragInternal(Pointer pointer)
    {
        base.OnBeginDrag(pointer);
        _going = false;
        BeginDrag?.Invoke(pointer);
    }

    protected virtual void OnDragInternal(Pointer pointer)
    {
        base.OnDrag(pointer);
        Drag?.Invoke(pointer);
    }

    protected virtual void OnEndDragInternal(Pointer pointer)
    {
        base.OnEndDrag(pointer);
        EndDrag?.Invoke(pointer);
    }

    protected override void Wake()
    {
        base.Wake();
        Scrolled += position => ValueChanged?.Invoke(position);
    }

    protected override void Update()
    {
        if (_going) StepToPlace();
    }

    void StepToPlace()
    {
        // Beyond its ends the content would be pulled back for ever.
        float reach = Math.Max(0, Horizontal ? Content!.Width - Node.Box!.Width : Content!.Height - Node.Box!.Height);
        float target = Horizontal ? Math.Clamp(_gotoTarget, -reach, 0) : Math.Clamp(_gotoTarget, 0, reach);
        float now = PlaceOnAxis;
        _going = Math.Abs(now - target) >= 3;
        PlaceOnAxis = now + (target - now) * .2f;
    }

    bool TakesDrags => bUseScrollEvent && UseDrag;

    float PlaceOnAxis
    {
        get => Horizontal ? Content!.AnchoredPosition.X : Content!.AnchoredPosition.Y;
        set => Content!.AnchoredPosition = Content.AnchoredPosition.WithElement(Horizontal ? 0 : 1, value);
    }
}
