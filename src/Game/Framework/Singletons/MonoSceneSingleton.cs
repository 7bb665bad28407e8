namespace Brimwold;

/// <summary>A component that exists once in each scene, on a node of its own.</summary>
public abstract class MonoSceneSingleton<T> : Component where T : MonoSceneSingleton<T>, new()
{
    static T _instance = null!;
    static Node? _object;

    public static T Instance
    {
        get
        {
            if (_object.Alive()) return _instance;
            _object = new Node("Singleton" + typeof(T).Name);
            _instance = new T();
            _object.Add(_instance);
            return _instance;
        }
    }
}
