/*
 * Pools plain cycled objects; its four hooks are empty because there is no node to move or
 * destroy.
 */
namespace Cobaltfin;

/// <summary>Of things without a node.</summary>
public sealed class CycledObjectPool : CycledBasePool<ICycledObject>
{
    protected override void OnObjectGenerate(ICycledObject obj) { }
    protected override void OnObjectEnqueue(ICycledObject obj) { }
    protected override void OnObjectDequeue(ICycledObject obj) { }
    protected override void OnObjectDestroy(ICycledObject obj) { }
}
