namespace MyPool;

public enum EntityType { BulletItem, DropItem }

/// <summary>A thing with a node of its own, which it makes, shows, hides and ends.</summary>
public class ItemBase
{
    public EntityType entityType;

    public virtual void Reset() { }
    public virtual bool IsValid() => false;
    public virtual void Recycleble() { }
    public virtual void CreatInstance(Node? parent) { }
    public virtual void Dispose() { }
}
