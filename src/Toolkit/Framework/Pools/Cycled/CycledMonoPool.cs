namespace Cobaltfin;

/// <summary>Of components; those that wait lie below a root, which is the first of its parameters.</summary>
public sealed class CycledMonoPool : CycledBasePool<BaseCycledMono>
{
    public Node? CachedRoot { get; private set; }

    protected override void OnInitByParams(object[] args)
    {
        if (args.Length == 0) return;
        CachedRoot = args[0] as Node;
        if (CachedRoot == null) Log.Error("PoolManager == CachedRoot is null!");
    }

    protected override void OnObjectGenerate(BaseCycledMono obj) => obj.Pool = this;
    protected override void OnObjectEnqueue(BaseCycledMono obj) => obj.Node.SetParent(CachedRoot, keepWorld: true);
    protected override void OnObjectDequeue(BaseCycledMono obj) => obj.Node.SetParent(null, keepWorld: true);
    protected override void OnObjectDestroy(BaseCycledMono obj) => obj.Node.Destroy();
}
