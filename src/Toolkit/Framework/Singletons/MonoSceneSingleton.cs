namespace Brimwold;

/// <summary>A component that exists once in each scene, on a node of its own.</summary>
public abstract class MonoSceneSingleton<T> : Component where T : MonoSceneSingleton<T>, new()
{
    public static T Instance => OneOnNode<T>.Get(persistent: false);
}
