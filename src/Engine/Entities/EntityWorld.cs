using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>
/// Many things of which each is only a few components: plain structs that systems work on. Entities are walked in the order in which
/// they were created. Everything may be changed at any moment, also by a system on its way through them.
/// </summary>
public sealed class EntityWorld
{
    static int _lastSerial;

    readonly List<IEntitySystem> _systems = [];
    readonly ComponentColumn?[] _columns = new ComponentColumn?[ComponentSet.Most];
    readonly List<Entity> _live = [];
    // Slots of deleted entities rest until the next step, so that no reference to a component ends up in another entity.
    readonly List<int> _free = [], _resting = [];
    int _slots;
    int[] _serials = new int[256];
    ComponentSet[] _has = new ComponentSet[256];

    public EntityWorld(string name = "World")
    {
        Name = name;
        All = new Query(this).Without<Asleep>();
        Later = new LaterChanges(this);
        EntityWorlds.Add(this);
    }

    public string Name { get; }

    /// <summary>Its systems stand still, as they all do while the time scale is 0.</summary>
    public bool Paused { get; set; }

    /// <summary>All entities; With and Without narrow them down.</summary>
    public Query All { get; }

    /// <summary>Changes that wait until the last system of this world has run.</summary>
    public LaterChanges Later { get; }

    /// <summary>Grows with every change of what there is and of what it consists.</summary>
    internal int Changes { get; private set; }

    /// <summary>Systems run in the order in which they are added.</summary>
    public void Add(params ReadOnlySpan<IEntitySystem> systems) => _systems.AddRange(systems);

    public Entity Create(Blueprint? blueprint = null)
    {
        var entity = new Entity(TakeSlot(), ++_lastSerial);
        _serials[entity.Slot] = entity.Serial;
        _live.Add(entity);
        Changes++;
        blueprint?.Fill(entity);
        return entity;
    }

    /// <summary>As many as there is room for.</summary>
    public void Create(Blueprint blueprint, Span<Entity> created)
    {
        foreach (ref var entity in created) entity = Create(blueprint);
    }

    public void Delete(Entity entity)
    {
        if (!Exists(entity)) return;
        ref var has = ref _has[entity.Slot];
        while (ComponentSet.TakeFirst(ref has, out int number)) _columns[number]!.Drop(entity);
        _serials[entity.Slot] = 0;
        _resting.Add(entity.Slot);
        Changes++;
    }

    /// <summary>Deletes all entities and forgets the changes that wait.</summary>
    public void Clear()
    {
        Later.Clear();
        foreach (var entity in CollectionsMarshal.AsSpan(_live)) Delete(entity);
    }

    /// <summary>Its end: it is empty, and its systems never run again.</summary>
    public void Close()
    {
        IsClosed = true;
        Clear();
    }

    internal bool IsClosed { get; private set; }

    public bool Exists(Entity entity) =>
        entity.Serial != 0 && (uint)entity.Slot < (uint)_serials.Length && _serials[entity.Slot] == entity.Serial;

    /// <summary>Gives an entity a component, or another value if it has one.</summary>
    public void Add<T>(Entity entity, T value = default) where T : struct
    {
        if (!Exists(entity)) return;
        var column = ColumnOf<T>();
        column.Set(entity, value);
        if (Has(entity, column)) return;
        _has[entity.Slot] |= column.Itself;
        column.CountOne(1);
        Changes++;
    }

    public void Remove<T>(Entity entity) where T : struct => Remove(entity, ColumnOf<T>());

    public bool Has<T>(Entity entity) where T : struct => Exists(entity) && Has(entity, ColumnOf<T>());

    /// <summary>
    /// A component, to read and to write: <c>world.Get&lt;Health&gt;(unit).Points -= 3</c>. If the entity has none, or is deleted, it
    /// is an empty one, and what is written is lost.
    /// </summary>
    public ref T Get<T>(Entity entity) where T : struct => ref ColumnOf<T>()[entity];

    internal ComponentColumn<T> ColumnOf<T>() where T : struct =>
        _columns[ComponentColumn<T>.Number] is { } column ? Unsafe.As<ComponentColumn<T>>(column) : AddColumn<T>();

    internal void Remove(Entity entity, ComponentColumn column)
    {
        if (!Exists(entity) || !Has(entity, column)) return;
        _has[entity.Slot] ^= column.Itself;
        column.Drop(entity);
        Changes++;
    }

    internal void Step(float seconds)
    {
        if (_resting.Count > 0) ForgetDeleted();
        if (Paused || IsClosed || seconds == 0) return;
        // A system may add others.
        for (int i = 0; i < _systems.Count; i++)
        {
            try { _systems[i].Update(seconds); }
            catch (Exception e) { Log.Exception(e, $"{Name}: {_systems[i].GetType().Name}"); }
        }
        Later.Play();
    }

    /// <param name="care">The components that are asked about.</param>
    /// <param name="want">Those of them that an entity must have; it must not have the others.</param>
    internal bool Matches(Entity entity, in ComponentSet care, in ComponentSet want) =>
        ((_has[entity.Slot] & care) ^ want).IsEmpty && _serials[entity.Slot] == entity.Serial;

    internal void Find(List<Entity> found, in ComponentSet care, in ComponentSet want)
    {
        foreach (var entity in CollectionsMarshal.AsSpan(_live))
            if (Matches(entity, care, want)) found.Add(entity);
    }

    void ForgetDeleted()
    {
        int kept = 0;
        foreach (var entity in CollectionsMarshal.AsSpan(_live))
            if (Exists(entity)) _live[kept++] = entity;
        _live.RemoveRange(kept, _live.Count - kept);
        _free.AddRange(_resting);
        _resting.Clear();
    }

    bool Has(Entity entity, ComponentColumn column) => !(_has[entity.Slot] & column.Itself).IsEmpty;

    int TakeSlot()
    {
        if (_free.Count > 0)
        {
            int slot = _free[^1];
            _free.RemoveAt(_free.Count - 1);
            return slot;
        }
        if (_slots == _serials.Length)
        {
            Array.Resize(ref _serials, _slots * 2);
            Array.Resize(ref _has, _slots * 2);
        }
        return _slots++;
    }

    ComponentColumn<T> AddColumn<T>() where T : struct
    {
        var column = new ComponentColumn<T>();
        _columns[ComponentColumn<T>.Number] = column;
        return column;
    }
}
