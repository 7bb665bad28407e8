using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>A component that exists once, on a node of its own that survives changes of scene. It lives as long as that node.</summary>
public abstract class MonoGlobalSingleton<T> : Component where T : MonoGlobalSingleton<T>, new()
{
    static T _instance = null!;
    static Node? _object;

    public static T Instance
    {
        get
        {
            if (_object.Alive()) return _instance;
            _object = new Node("Singleton" + typeof(T).Name) { Persistent = true };
            _instance = new T();
            _object.Add(_instance);
            return _instance;
        }
    }

    public virtual void Step() => Speaker.Highlight(typeof(T).Name + " step.");
}
