namespace Brimwold.Engine;

/// <summary>
/// A part of a <see cref="Node"/> with behaviour. Its life: fields filled, <see cref="Wake"/> (once, when its node is
/// first active in the hierarchy), <see cref="OnEnable"/>, <see cref="Start"/> (once, before its first update),
/// <see cref="Update"/>, <see cref="LateUpdate"/>, <see cref="OnDisable"/>, <see cref="OnDestroy"/>.
/// </summary>
public abstract class Component : ILifetime
{
    // Places in the lists of those that are called each frame, -1 outside.
    internal int UpdatePlace = -1, LatePlace = -1, FixedPlace = -1;
    internal int RunningRoutines;
    [Kept] bool _enabled = true;
    bool _woken, _waking, _started;

    [NotKept] public Node Node { get; internal set; } = null!;
    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch; it works when its node is active in the hierarchy as well.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Enabled, on an active node, and not destroyed.</summary>
    public bool IsOn { get; private set; }

    protected virtual void Wake() { }
    protected virtual void OnEnable() { }
    protected virtual void Start() { }
    protected virtual void Update() { }
    protected virtual void LateUpdate() { }
    protected virtual void FixedUpdate() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>
    /// Runs a routine on this component: its first step at once, the others frame by frame, until it ends, is stopped, or the node
    /// becomes inactive. Disabling the component alone does not stop it.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Removes the component from its node at the end of the frame.</summary>
    public void Destroy() => Scene.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        Node?.Detach(this);
        Retire();
    }

    public override string ToString() => Node == null ? GetType().Name : $"{GetType().Name} on {Node}";

    /// <summary>Brings the callbacks in line with the switches: wakes, enables or disables.</summary>
    internal void Refresh()
    {
        // What the component switches while it wakes counts when it has woken.
        if (IsDestroyed || _waking || Node == null) return;
        if (!_woken && Node.ActiveInTree)
        {
            _woken = _waking = true;
            Guard.Call(this, static c => c.Wake());
            _waking = false;
            if (IsDestroyed) return;
        }
        if (!Node.ActiveInTree) Routines.StopAll(this);
        Switch(_enabled && Node.ActiveInTree);
    }

    /// <summary>The last callbacks; the node has let go of the component or goes with it.</summary>
    internal void Retire()
    {
        if (IsDestroyed) return;
        Switch(false);
        if (IsDestroyed) return;
        IsDestroyed = true;
        Routines.StopAll(this);
        if (_woken) Guard.Call(this, static c => c.OnDestroy());
    }

    internal void CallUpdate() => CallStarted(static c => c.Update());
    internal void CallLateUpdate() => CallStarted(static c => c.LateUpdate());
    internal void CallFixedUpdate() => CallStarted(static c => c.FixedUpdate());

    void CallStarted(Action<Component> call)
    {
        if (!_started && IsOn)
        {
            _started = true;
            Guard.Call(this, static c => c.Start());
        }
        if (IsOn) Guard.CallAgain(this, call);
    }

    void Switch(bool on)
    {
        if (on == IsOn) return;
        IsOn = on;
        if (on)
        {
            FrameCalls.Add(this);
            Guard.Call(this, static c => c.OnEnable());
        }
        else
        {
            FrameCalls.Remove(this);
            Guard.Call(this, static c => c.OnDisable());
        }
    }
}
