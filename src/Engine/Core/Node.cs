using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// An object of the scene: a name, a place in the tree, an active flag and components. What it looks like and does are its components.
/// </summary>
public sealed partial class Node : ILifetime
{
    readonly List<Node> _children = [];
    readonly List<Component> _components = [];
    bool _active = true;
    // Still under construction, or a template: nothing on it wakes.
    bool _asleep;

    public Node(string name = "Node", Node? parent = null) : this(name, parent, asleep: false) { }

    Node(string name, Node? parent, bool asleep)
    {
        Name = name;
        _asleep = asleep;
        if (parent.Alive()) Attach(parent, parent._children.Count);
        else if (!asleep) Scene.AddRoot(this);
        Refresh();
    }

    /// <summary>
    /// A node on which nothing wakes until <see cref="Release"/>, so that a whole subtree can be put together first.
    /// </summary>
    public static Node Asleep(string name = "Node") => new(name, null, asleep: true);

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
            Refresh();
            Parent?.ChildrenChanged();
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
        if (!_asleep) return this;
        if (parent.Alive()) Attach(parent, parent._children.Count);
        else Scene.AddRoot(this);
        _asleep = false;
        Refresh();
        return this;
    }

    /// <summary>Moves the node below another one, or to the roots of the scene.</summary>
    /// <param name="keepWorld">Stay where it is in the world; otherwise its local placement is kept.</param>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (IsDestroyed || parent == Parent && (parent != null || !_asleep)) return;
        for (var up = parent; up != null; up = up.Parent)
            if (up == this) { Log.Error($"{Name} cannot lie below itself"); return; }
        if (parent is { IsDestroyed: true }) { Log.Error($"{Name}: the new parent {parent.Name} is destroyed"); return; }

        var world = keepWorld ? World : default;
        Leave();
        if (parent != null) Attach(parent, parent._children.Count);
        else if (!_asleep) Scene.AddRoot(this);
        if (keepWorld) PlaceInWorld(world);
        Refresh();
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent._children.Remove(this);
            parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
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
        Retire();
        Leave();
    }

    public void DestroyChildren()
    {
        for (int i = _children.Count - 1; i >= 0; i--) _children[i].Destroy();
    }

    void Retire()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        for (int i = 0; i < _components.Count; i++) _components[i].Retire();
        for (int i = 0; i < _children.Count; i++) _children[i].Retire();
    }

    void Attach(Node parent, int index)
    {
        Parent = parent;
        parent._children.Insert(index, this);
        MoveWorld();
        parent.ChildrenChanged();
    }

    void Leave()
    {
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            Parent = null;
            parent.ChildrenChanged();
        }
        else if (!_asleep) Scene.RemoveRoot(this);
        MoveWorld();
    }

    /// <summary>Brings the node, its components and all below in line with the active flags. Callbacks may change the tree on the way.</summary>
    void Refresh()
    {
        bool now = _active && !_asleep && !IsDestroyed && (Parent == null || Parent.ActiveInTree);
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        if (!now) Routines.StopAll(this);
        foreach (var c in _components.ToArray()) c.Refresh();
        foreach (var child in _children.ToArray()) child.Refresh();
    }

    /// <summary>A child came, went, moved or changed its flag: rows and columns close up.</summary>
    void ChildrenChanged() => Box?.Invalidate();

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
