namespace Brimwold.Engine;

/// <summary>
/// An object of the scene: a name, a place in the tree, an active flag and components. What it looks like and does are its components.
/// </summary>
public sealed partial class Node : ILifetime
{
    // Components whose callbacks are due. Calls inside one another stack up here, so that callbacks may change the tree as they like.
    static readonly List<Component> Due = [];

    readonly List<Node> _children = [];
    readonly List<Component> _components = [];
    bool _active = true;
    // Still under construction, or a template: nothing on it wakes.
    bool _asleep;

    public Node(string name = "Node", Node? parent = null) : this(name, asleep: true) => Release(parent);

    Node(string name, bool asleep) => (Name, _asleep) = (name, asleep);

    /// <summary>
    /// A node on which nothing wakes until <see cref="Release"/>, so that a whole subtree can be put together first.
    /// </summary>
    public static Node Asleep(string name = "Node") => new(name, asleep: true);

    public string Name { get; set; }
    public int Layer { get; set; }
    public bool IsDestroyed { get; private set; }

    /// <summary>Survives a change of scene. Counts on nodes without a parent.</summary>
    public bool Persistent { get; set; }

    /// <summary>The node's own flag; see <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed) return;
            _active = value;
            Parent?.ChildrenChanged();
            Refresh();
        }
    }

    /// <summary>Active itself, as all its ancestors are: only then it is drawn and its components work.</summary>
    public bool ActiveInTree { get; private set; }

    public Node? Parent { get; private set; }

    /// <summary>The node's rectangle, if it belongs to the interface.</summary>
    public Box? Box { get; private set; }
    public int ChildCount => _children.Count;
    public IReadOnlyList<Node> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    public Node Child(int index) => _children[index];

    /// <summary>Lets a subtree that was put together asleep come to life, below this parent or as a root of the scene.</summary>
    public Node Release(Node? parent = null)
    {
        if (!_asleep || IsDestroyed) return this;
        parent ??= Parent;
        if (parent is { IsDestroyed: true })
        {
            Log.Error($"{Name} stays asleep: its parent {parent.Name} is destroyed");
            return this;
        }
        Leave();
        _asleep = false;
        Enter(parent);
        Refresh();
        return this;
    }

    /// <summary>Moves the node below another one, or to the roots of the scene.</summary>
    /// <param name="keepWorld">Stay where it is in the world; otherwise its local placement is kept.</param>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (IsDestroyed || parent == Parent) return;
        if (parent?.IsWithin(this) == true) { Log.Error($"{Name} cannot lie below itself"); return; }
        if (parent is { IsDestroyed: true }) { Log.Error($"{Name}: the new parent {parent.Name} is destroyed"); return; }

        var world = keepWorld ? World : default;
        Leave();
        Enter(parent);
        if (keepWorld) PlaceInWorld(world);
        Refresh();
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            value = Math.Clamp(value, 0, parent._children.Count - 1);
            if (parent._children[value] == this) return;
            parent._children.Remove(this);
            parent._children.Insert(value, this);
            parent.ChildrenChanged();
        }
    }

    /// <summary>Drawn over its siblings.</summary>
    public void MoveLast() => SiblingIndex = int.MaxValue;

    /// <summary>Drawn below its siblings.</summary>
    public void MoveFirst() => SiblingIndex = 0;

    /// <summary>Destroys the node with all below it at the end of the frame; until then it stays where it is.</summary>
    public void Destroy() => Scene.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        _active = false;
        Refresh();
        if (IsDestroyed) return;
        int first = Due.Count;
        Condemn();
        CallDue(first, static c => c.Retire());
        Leave();
    }

    public void DestroyChildren()
    {
        for (int i = _children.Count - 1; i >= 0; i--) _children[i].Destroy();
    }

    void Enter(Node? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            if (!_asleep) Scene.AddRoot(this);
            return;
        }
        parent._children.Add(this);
        parent.ChildrenChanged();
        MoveWorld();
    }

    void Leave()
    {
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            Parent = null;
            parent.ChildrenChanged();
            MoveWorld();
        }
        else if (!_asleep) Scene.RemoveRoot(this);
    }

    /// <summary>Brings the node, its components and all below in line with the active flags.</summary>
    void Refresh()
    {
        bool now = _active && !_asleep && !IsDestroyed && Parent is null or { ActiveInTree: true };
        if (now == ActiveInTree) return;
        int first = Due.Count;
        Switch(now);
        CallDue(first, static c => c.Refresh());
    }

    /// <summary>Sets the whole subtree before the first callback, so that each of them finds it as it will be.</summary>
    void Switch(bool active)
    {
        ActiveInTree = active;
        Due.AddRange(_components);
        foreach (var child in _children)
            if (child._active && !child._asleep) child.Switch(active);
    }

    void Condemn()
    {
        IsDestroyed = true;
        ActiveInTree = false;
        Due.AddRange(_components);
        foreach (var child in _children) child.Condemn();
    }

    static void CallDue(int first, Action<Component> call)
    {
        for (int i = first, end = Due.Count; i < end; i++) call(Due[i]);
        Due.RemoveRange(first, Due.Count - first);
    }

    /// <summary>A child came, went, moved or changed its flag: rows and columns close up.</summary>
    void ChildrenChanged() => Box?.Invalidate();

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
