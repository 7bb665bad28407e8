namespace Brimwold;

/// <summary>A world with its systems. It is made when somebody asks for it, and gone with the run of the game.</summary>
sealed class LazyWorld(string name, Func<EntityWorld, IEntitySystem[]> systems)
{
    EntityWorld? _world;

    public EntityWorld World
    {
        get
        {
            if (_world != null) return _world;
            App.Stopped += () => _world = null;
            _world = new(name);
            _world.Add(systems(_world));
            return _world;
        }
    }

    public void Clear() => _world?.Clear();
}
