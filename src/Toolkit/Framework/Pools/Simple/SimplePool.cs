/*
 * Keeps items in two sets, one for those in use and one for those that wait. GetObj prefers a
 * waiting item and otherwise creates one; RecycleObj hides it and puts it back. Create hands
 * poolParent on, so SetParent affects only items made later.
 */
namespace MyPool;

public sealed class SimplePool<T> where T : ItemBase, new()
{
    public readonly HashSet<T> ActiveArray = [], RecycleArray = [];
    public Node? poolParent;
    public EntityType entityType;

    public void Init(EntityType entity)
    {
        entityType = entity;
        ActiveArray.Clear();
        RecycleArray.Clear();
    }

    /// <summary>
    /// Needs Init first for the name: with DropItem and no parent, the new node is called
    /// "DropItemParent".
    /// </summary>
    public void SetParent(Node? parent) => poolParent = parent ?? new Node(entityType + "Parent");

    public T GetObj()
    {
        if (RecycleArray.FirstOrDefault() is not { } item) return AddActiveObj(null);
        ActiveArray.Add(item);
        item.Reset();
        RecycleArray.Remove(item);
        return item;
    }

    public bool RecycleObj(T? poolObject)
    {
        if (poolObject == null) return false;
        ActiveArray.Remove(poolObject);
        Park(poolObject);
        return true;
    }

    public void PreCreatObj(int num)
    {
        for (int i = 0; i < num; i++) PreCreatObj();
    }

    public void PreCreatObj() => Park(Create());

    public T AddActiveObj(T? Obj)
    {
        if (Obj == null)
        {
            Obj = Create();
            // Only a new item is reset; one that is passed in is taken as it is.
            Obj.Reset();
        }
        ActiveArray.Add(Obj);
        return Obj;
    }

    public void RecycleAllObj()
    {
        // Park touches only RecycleArray, so the set being walked stays unchanged until it is
        // cleared below.
        foreach (var item in ActiveArray) Park(item);
        ActiveArray.Clear();
    }

    public void ClearAllObj()
    {
        foreach (var item in ActiveArray.Concat(RecycleArray)) item.Dispose();
        ActiveArray.Clear();
        RecycleArray.Clear();
    }

    T Create()
    {
        var item = new T();
        item.CreatInstance(poolParent);
        return item;
    }

    void Park(T item)
    {
        item.Recycleble();
        RecycleArray.Add(item);
    }
}
