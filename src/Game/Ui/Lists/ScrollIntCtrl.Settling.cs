namespace Brimwold;

public abstract partial class ScrollIntCtrl<T>
{
    // A glide that slows down by less in one update is over.
    const float Slowing = 50;

    /// <summary>A faster hand goes on however short its way was. In units a second.</summary>
    const float Flick = 300;
    const float StepTime = .28f;

    Motion? _seq, _going;
    float _lastspeed;
    int _goal;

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
        // On the way to a neighbour the next swipe goes on from there.
        if (_going is null or { IsOver: true }) _goal = _currentIndex;
        if (OneByOne) _going?.Kill();
    }

    void OnDragEnd(Pointer pointer)
    {
        if (OneByOne)
        {
            StepOn();
            return;
        }
        Velocity *= Speed;
        Updater.RemoveUpdateUI(OnUpdate);
        Updater.AddUpdateUI(OnUpdate, false);
    }

    /// <summary>To the neighbour on that side, or back when the hand hardly moved.</summary>
    void StepOn()
    {
        float way = Content!.AnchoredPosition.X + _list[_goal].normalize * _allWidth, speed = Velocity.X;
        int step = Math.Abs(speed) > Flick ? -Math.Sign(speed) : Math.Abs(way) > _itemWidth / 5 ? -Math.Sign(way) : 0;
        _goal = Math.Clamp(_goal + step, 0, _list.Count - 1);
        Stop();
        _going = Content.MoveXTo(-_list[_goal].normalize * _allWidth, StepTime).Ease(Ease.QuadOut).OnStep(UpdateSize).OnComplete(() => Arrive(_goal));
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
