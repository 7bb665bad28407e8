namespace Brimwold;

/// <summary>Keeps its node through changes of scene.</summary>
public sealed class DontDestroy : Component
{
    protected override void Start() => Node.Persistent = true;
}
