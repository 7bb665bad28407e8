namespace Brimwold.Engine;

/// <summary>
/// The entities of a world that have certain components and lack others, in the order of their creation. Made once, walked often.
/// Who is deleted or changed on the way, so that he no longer belongs here, is not reached any more; who is new has his turn the next time.
/// </summary>
public sealed class Query
{
    readonly EntityWorld _world;
    readonly ComponentColumn[] _columns;
    readonly ComponentSet _care, _want;
    int _seen = -1, _columnsSeen = -1;
    Finding _found = new();

    internal Query(EntityWorld world) : this(world, [], default, default) { }

    Query(EntityWorld world, ComponentColumn[] columns, ComponentSet care, ComponentSet want) =>
        (_world, _columns, _care, _want) = (world, columns, care, want);

    public int Count => Found().Entities.Count;

    public Query With<T>() where T : struct => Narrow(_world.ColumnOf<T>(), true);
    public Query With<T1, T2>() where T1 : struct where T2 : struct => With<T1>().With<T2>();
    public Query With<T1, T2, T3>() where T1 : struct where T2 : struct where T3 : struct => With<T1, T2>().With<T3>();
    public Query Without<T>() where T : struct => Narrow(_world.ColumnOf<T>(), false);

    public Walk GetEnumerator() => new(this);

    Query Narrow(ComponentColumn column, bool wanted) =>
        new(_world, [.. _columns, column], _care | column.Itself, wanted ? _want | column.Itself : _want);

    Finding Found()
    {
        if (_seen == _world.Changes) return _found;
        _seen = _world.Changes;
        int changes = 0;
        bool possible = true;
        foreach (var column in _columns)
        {
            changes += column.Changes;
            possible &= column.Count > 0 || (column.Itself & _want).IsEmpty;
        }
        // A query that wants nothing meets entities without any component, too.
        if (changes == _columnsSeen && !_want.IsEmpty) return _found;
        _columnsSeen = changes;
        // Whoever is still on his way keeps his list.
        if (_found.Walks > 0) _found = new();
        _found.Entities.Clear();
        if (possible) _world.Find(_found.Entities, _care, _want);
        return _found;
    }

    sealed class Finding
    {
        public readonly List<Entity> Entities = [];
        public int Walks;
    }

    public ref struct Walk
    {
        readonly Query _query;
        readonly Finding _found;
        readonly int _changes;
        int _next;

        internal Walk(Query query)
        {
            _query = query;
            _found = query.Found();
            _found.Walks++;
            _changes = query._world.Changes;
        }

        public Entity Current { get; private set; }

        public bool MoveNext()
        {
            while (_next < _found.Entities.Count)
            {
                Current = _found.Entities[_next++];
                if (_query._world.Changes == _changes || _query._world.Matches(Current, _query._care, _query._want)) return true;
            }
            return false;
        }

        public readonly void Dispose() => _found.Walks--;
    }
}
