namespace Brimwold.Engine;

/// <summary>Changes of a world that wait until its last system has run, so that all systems of a step meet the same entities.</summary>
public sealed class LaterChanges
{
    readonly EntityWorld _world;
    readonly List<Change> _changes = [];

    internal LaterChanges(EntityWorld world) => _world = world;

    /// <summary>The entity may be filled at once, but no system meets it before its time.</summary>
    public Entity Create(Blueprint? blueprint = null)
    {
        var entity = _world.Create(blueprint);
        _world.Add<Asleep>(entity);
        Remove<Asleep>(entity);
        return entity;
    }

    public void Delete(Entity entity) => _changes.Add(new(Kind.Delete, entity, null));

    public void Add<T>(Entity entity, T value = default) where T : struct
    {
        var column = _world.ColumnOf<T>();
        column.Wait(value);
        _changes.Add(new(Kind.Add, entity, column));
    }

    public void Remove<T>(Entity entity) where T : struct => _changes.Add(new(Kind.Remove, entity, _world.ColumnOf<T>()));

    internal void Play()
    {
        foreach (var change in _changes)
            switch (change.Kind)
            {
                case Kind.Delete: _world.Delete(change.Entity); break;
                case Kind.Add: change.Column!.AddWaiting(_world, change.Entity); break;
                case Kind.Remove: _world.Remove(change.Entity, change.Column!); break;
            }
        _changes.Clear();
    }

    internal void Clear()
    {
        foreach (var change in _changes) change.Column?.ForgetWaiting();
        _changes.Clear();
    }

    enum Kind { Delete, Add, Remove }

    readonly record struct Change(Kind Kind, Entity Entity, ComponentColumn? Column);
}

/// <summary>What an entity has until the step is over in which it was created for later.</summary>
struct Asleep;
