namespace Brimwold.Engine;

/// <summary>A prepared group of components with their first values, from which entities are created. With gives a new one, so one may build on another.</summary>
public sealed class Blueprint
{
    readonly EntityWorld _world;
    readonly Action<Entity>[] _parts;

    public Blueprint(EntityWorld world) : this(world, []) { }

    Blueprint(EntityWorld world, Action<Entity>[] parts) => (_world, _parts) = (world, parts);

    public Blueprint With<T>(T value = default) where T : struct => new(_world, [.. _parts, entity => _world.Add(entity, value)]);

    internal void Fill(Entity entity)
    {
        foreach (var part in _parts) part(entity);
    }
}
