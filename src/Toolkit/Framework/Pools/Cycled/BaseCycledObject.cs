/*
 * Counterpart for plain objects that are not components: time runs from zero at each loan, and the
 * object can return itself through its pool.
 */
namespace Cobaltfin;

/// <summary>Who makes it gives it its pool.</summary>
public class BaseCycledObject : ICycledObject
{
    public ICycledPool<ICycledObject>? Pool { get; set; }
    public string Name { get; set; } = "";
    public int PoolId { get; set; }
    public int ObjectId { get; set; }
    public float UsedTime { get; set; }
    public virtual CycledObjectType ObjectType => CycledObjectType.eObject;

    public virtual void OnObjectGenerate() { }
    public virtual void OnObjectDestroy() { }
    public virtual void OnObjectObtain() => UsedTime = 0;
    public virtual void OnObjectGiveBack() => UsedTime = 0;
    /// <summary>
    /// The pool compares this sum with its AutoCollectTime, so overrides have to keep adding to it.
    /// </summary>
    public virtual void OnObjectUpdate(float deltaTime) => UsedTime += deltaTime;
    public bool GiveBackSelf() => Pool?.GiveBackObject(this) == true;
}
