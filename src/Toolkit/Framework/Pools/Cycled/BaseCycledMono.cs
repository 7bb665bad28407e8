/*
 * Base for components lent by a pool, which drives the hooks and reads UsedTime to decide when to
 * take the object back.
 */
namespace Cobaltfin;

public class BaseCycledMono : Component, ICycledObject
{
    [NotKept] public ICycledPool<BaseCycledMono>? Pool { get; set; }
    [NotKept] public string Name { get => Node.Name; set => Node.Name = value; }
    [NotKept] public int PoolId { get; set; }
    [NotKept] public int ObjectId { get; set; }
    [NotKept] public float UsedTime { get; set; }
    public virtual CycledObjectType ObjectType => CycledObjectType.eMono;

    public virtual void OnObjectGenerate() { }
    public virtual void OnObjectDestroy() { }
    public virtual void OnObjectObtain() => UsedTime = 0;
    public virtual void OnObjectGiveBack() => UsedTime = 0;
    /// <summary>
    /// An override must call this one, or UsedTime stands still and collecting by time never comes
    /// due.
    /// </summary>
    public virtual void OnObjectUpdate(float deltaTime) => UsedTime += deltaTime;
    /// <summary>
    /// False without a pool, or when the pool refuses.
    /// </summary>
    public bool GiveBackSelf() => Pool?.GiveBackObject(this) == true;
}
