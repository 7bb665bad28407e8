using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>A component that exists once, on a node of its own that survives changes of scene.</summary>
public abstract class MonoGlobalSingleton<T> : Component where T : MonoGlobalSingleton<T>, new()
{
    public static T Instance => OneOnNode<T>.Get(persistent: true);

    public virtual void Step() => Speaker.Highlight(typeof(T).Name + " step.");
}
