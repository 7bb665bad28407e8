using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A window on a larger content that is dragged. Cuts off what stands outside.</summary>
public class ScrollView : TouchArea, IPointerDrag, IPointerWheel
{
    const float WheelNotch = 200;

    readonly DragTrace _trace = new();
    Pointer? _touch, _drag;
    Vector2 _dragged, _speed, _wheel;

    // Nowhere yet: the first place is told too, wherever code has put the content by then.
    (Vector2 Place, Vector2 Reach) _told = (new(float.NaN), default);
    bool _caught;

    /// <summary>What is moved: a child of this node, the first one unless set.</summary>
    public Box? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Can be pulled beyond its ends and springs back, if there is anything to scroll; otherwise it stops there.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>How far a drag may go across for each unit along the only way of this view, before an outer one gets it.</summary>
    public float Leaning { get; set; } = 1;

    /// <summary>Glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>After every move of the content, whoever moved it, and when there is more or less to scroll; with <see cref="Position"/>.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>Speed of the content, in units a second.</summary>
    [NotKept]
    public Vector2 Velocity
    {
        get => new(-_speed.X, _speed.Y);
        set => _speed = new(-value.X, value.Y);
    }

    /// <summary>Which part is shown: x from 0 at the left to 1, y from 1 at the top down to 0; beyond that while it is pulled over an end.</summary>
    [NotKept]
    public Vector2 Position
    {
        get
        {
            Vector2 place = Place, reach = Reach;
            return new(reach.X > 0 ? place.X / reach.X : 0, reach.Y > 0 ? 1 - place.Y / reach.Y : 1);
        }
        set
        {
            // The content may have grown in this frame.
            Layout.Run();
            Stop();
            Place = new Vector2(value.X, 1 - value.Y) * Reach;
        }
    }

    /// <summary>How far the content is pushed on: 0 shows its left and its upper end, <see cref="Reach"/> the others.</summary>
    [NotKept]
    public Vector2 Place
    {
        get
        {
            Rect view = View, content = ContentArea;
            return new(view.X - content.X, content.Top - view.Top);
        }
        set
        {
            var by = value - Place;
            Content!.Node.LocalPosition += new Vector3(-by.X, by.Y, 0);
        }
    }

    /// <summary>How much of the content does not fit the view.</summary>
    public Vector2 Reach => Vector2.Max(ContentArea.Size - View.Size, Vector2.Zero);

    /// <summary>Is being dragged, glides or springs back.</summary>
    public bool IsMoving => _drag != null || _speed != default || _wheel != default;

    public void Stop() => _speed = _wheel = default;

    /// <summary>Moves there softly, unless a finger takes the content first.</summary>
    public void GlideTo(Vector2 place)
    {
        _speed = default;
        _wheel = Vector2.Clamp(place, Vector2.Zero, Reach) - Place;
    }

    // A touch that stops a view on its way is no tap.
    float IPointerDrag.DragDistance => _caught ? 0 : 20;

    public virtual void OnTouch(Pointer pointer)
    {
        _caught = _speed.Length() > 200;
        _touch = pointer;
        _trace.Begin(pointer.Position);
        Stop();
        Outer?.OnTouch(pointer);
    }

    public virtual void OnBeginDrag(Pointer pointer)
    {
        _caught = false;
        var better = pointer.Position == pointer.Start ? this : Choose(pointer.Position - pointer.Start);
        if (better != this)
        {
            pointer.HandDragTo(better.Node);
            return;
        }
        if (_touch != pointer) _trace.Begin(pointer.DragStart);
        _drag = pointer;
        _dragged = pointer.DragStart;
        Stop();
    }

    public virtual void OnDrag(Pointer pointer)
    {
        if (_drag != pointer || Content == null) return;
        _trace.Add(pointer.Position);
        var way = Steer(pointer.Position - _dragged);
        _dragged = pointer.Position;
        Vector2 place = Place, reach = Reach, view = View.Size;
        if (Horizontal) place.X = ScrollMotion.Drag(place.X, way.X, reach.X, view.X, Elastic && reach.X > 0);
        if (Vertical) place.Y = ScrollMotion.Drag(place.Y, way.Y, reach.Y, view.Y, Elastic && reach.Y > 0);
        Place = place;
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        if (_drag != pointer) return;
        _drag = _touch = null;
        if (!Inertia) return;
        Vector2 speed = Steer(_trace.Speed), place = Place, reach = Reach;
        // Beyond an end only the spring counts.
        _speed.X = Horizontal && ScrollMotion.Over(place.X, reach.X) == 0 ? speed.X : 0;
        _speed.Y = Vertical && ScrollMotion.Over(place.Y, reach.Y) == 0 ? speed.Y : 0;
    }

    public virtual void OnWheel(Pointer pointer, float notches)
    {
        var view = Choose(new(0, -notches));
        // It would jump when the finger that holds it lets go.
        if (view._touch != null || view._drag != null) return;
        view._speed = default;
        view._wheel += (view.Vertical ? Vector2.UnitY : Vector2.UnitX) * (-notches * WheelNotch);
    }

    protected override void Wake()
    {
        Content ??= Node.ChildCount > 0 ? Node.Child(0).Box : null;
        Node.GetOrAdd<Box>().Clips = true;
    }

    protected override void LateUpdate()
    {
        if (!Content.Alive() || Node.Box == null) return;
        if (_touch is { IsDown: false }) _touch = null;
        if (_touch == null && _drag == null) Glide(Time.UnscaledDelta);
        var now = (Place, Reach);
        if (now == _told) return;
        _told = now;
        Scrolled?.Invoke(Position);
    }

    protected override void OnDisable()
    {
        _touch = _drag = null;
        Stop();
    }

    void Glide(float seconds)
    {
        Vector2 place = Place, reach = Reach, before = place;
        if (_wheel != default)
        {
            var part = _wheel.Length() < 1 ? _wheel : _wheel * (1 - MathF.Exp(-18 * seconds));
            _wheel -= part;
            place = Vector2.Clamp(place + part, Vector2.Zero, reach);
        }
        if (Horizontal) ScrollMotion.Step(ref place.X, ref _speed.X, reach.X, seconds, Elastic);
        if (Vertical) ScrollMotion.Step(ref place.Y, ref _speed.Y, reach.Y, seconds, Elastic);
        if (place != before) Place = place;
    }

    Rect View => Node.Box!.Inner;

    /// <summary>The content as it lies in the space of this node.</summary>
    Rect ContentArea
    {
        get
        {
            var scale = new Vector2(Content!.Node.LocalScale.X, Content.Node.LocalScale.Y);
            var area = Content.Area;
            var corner = Content.Point + area.Min * scale;
            return new(corner.X, corner.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    /// <summary>From a way of the pointer to one of <see cref="Place"/>.</summary>
    Vector2 Steer(Vector2 way)
    {
        if (!Matrix3x2.Invert(Node.FlatWorld, out var inverse)) return default;
        way = Vector2.TransformNormal(way, inverse);
        return new(-way.X, way.Y);
    }

    ScrollView? Outer => Node.Parent?.GetAbove<ScrollView>();

    /// <summary>Who follows a drag in this direction: this view, or an outer one if this has no way to go there.</summary>
    ScrollView Choose(Vector2 way)
    {
        for (var view = this; view != null; view = view.Outer)
            if (view.HasRoom(way)) return view;
        // Nobody has: then one that may at least be pulled over its end.
        for (var view = this; view != null; view = view.Outer)
            if (view.IsOn && (view.GoesSideways(way) ? view.Horizontal : view.Vertical)) return view;
        return this;
    }

    bool HasRoom(Vector2 way)
    {
        if (!IsOn || !Content.Alive()) return false;
        way = Steer(way);
        Vector2 place = Place, reach = Reach;
        return GoesSideways(way) ? Horizontal && Room(place.X, way.X, reach.X) : Vertical && Room(place.Y, way.Y, reach.Y);

        static bool Room(float place, float way, float reach) => way < 0 ? place > .5f : place < reach - .5f;
    }

    bool GoesSideways(Vector2 way)
    {
        var (x, y) = (MathF.Abs(way.X), MathF.Abs(way.Y));
        return Horizontal == Vertical ? x > y : Horizontal ? x * Leaning > y : x > y * Leaning;
    }
}
