namespace Qev;

/// <summary>A component that exists once, on a node of its own that survives changes of scene.</summary>
public abstract class SingletonMono<T> : SingletonableMono where T : SingletonMono<T>, new()
{
    static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance.Alive()) return _instance;
            _instance = new T();
            new Node(typeof(T).Name) { Persistent = true }.Add(_instance);
            _instance.OnInstanceCreate();
            return _instance;
        }
    }
}
