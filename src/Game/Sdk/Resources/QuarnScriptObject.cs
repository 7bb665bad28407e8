namespace Brimwold;

/// <summary>Root of a template of the platform's services.</summary>
public abstract class QuarnScriptObject : Component
{
    static ulong _count;

    public string version = "";

    /// <summary>Of its template.</summary>
    [NotKept] public string path { get; internal set; } = "";

    /// <summary>Tells one copy from the others in the log.</summary>
    [NotKept] public string InstanceId { get; } = $"quarnInstacne_{_count++}";
}
