namespace Brimwold;

/// <summary>A component that exists once, on a node of its own that survives changes of scene. The latest one that woke counts.</summary>
public abstract class CMonoInstance<T> : Component where T : CMonoInstance<T>, new()
{
    static T? _instance;

    public static T Instance
    {
        get
        {
            if (!_instance.Alive()) new Node(typeof(T).Name).Add<T>();
            return _instance!;
        }
    }

    public virtual void OnInstanceCreate() { }
    public virtual void OnInstanceDestroy() { }

    protected override void Wake()
    {
        _instance = (T)this;
        Node.Persistent = true;
        OnInstanceCreate();
    }

    protected override void OnDestroy()
    {
        OnInstanceDestroy();
        _instance = null;
    }
}
