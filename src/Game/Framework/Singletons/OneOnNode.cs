namespace Brimwold;

/// <summary>The one component of a class, on a node of its own. It lives as long as that node.</summary>
static class OneOnNode<T> where T : Component, new()
{
    static T _instance = null!;
    static Node? _object;

    public static T Get(bool persistent)
    {
        if (_object.Alive()) return _instance;
        _object = new Node("Singleton" + typeof(T).Name) { Persistent = persistent };
        // Known already when it wakes.
        _instance = new T();
        _object.Add(_instance);
        return _instance;
    }
}
