namespace Brimwold;

public abstract partial class ScrollIntCtrl<T>
{
    // A glide that slows down by less in one update is over.
    const float Slowing = 50;

    Motion? _seq, _going;
    float _lastspeed;

    // One notch would leave it between two cells.
    public override void OnWheel(Pointer pointer, float notches) { }

    protected override void Wake()
    {
        base.Wake();
        BeginDrag = OnDragBegin;
        Drag = _ => UpdateSize();
        EndDrag = OnDragEnd;
    }

    protected override void OnDestroy() => EndMotions();

    void OnDragBegin(Pointer pointer)
    {
        OnBeginDragEvent?.Invoke();
        Updater.RemoveUpdateUI(OnUpdate);
    }

    void OnDragEnd(Pointer pointer)
    {
        Velocity *= Speed;
        Updater.RemoveUpdateUI(OnUpdate);
        Updater.AddUpdateUI(OnUpdate, false);
    }

    void OnUpdate(float delta)
    {
        UpdateSize();
        if (Math.Abs(Velocity.X - _lastspeed) < Slowing) Snap();
        _lastspeed = Velocity.X;
    }

    /// <summary>The content jumps to the cell in the middle; the cells stay where they are seen and then follow, a little too far at first.</summary>
    void Snap()
    {
        if (_currentIndex >= _list.Count) return;
        Updater.RemoveUpdateUI(OnUpdate);
        var cells = mScrollChild.Box!;
        float before = Content!.AnchoredPosition.X;
        PlaceAt(_currentIndex);
        float way = before - Content.AnchoredPosition.X;
        cells.AnchoredPosition = new(way, 0);
        _seq?.Kill();
        _seq = Sequence.Of(this)
            .Append(cells.MoveXTo(way > 0 ? -10 : 10, .2f).OnStep(UpdateSize))
            .Append(cells.MoveXTo(0, .2f).OnStep(UpdateSize));
        TellEnd();
    }

    void EndMotions()
    {
        Updater.RemoveUpdateUI(OnUpdate);
        _seq?.Kill();
        _going?.Kill();
        _lastspeed = 0;
        if (mScrollChild.Alive()) mScrollChild.Box!.AnchoredPosition = default;
    }
}
