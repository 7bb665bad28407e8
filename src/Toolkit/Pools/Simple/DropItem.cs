/*
 * Keeps one sprite on a node of its own and hands the item back to the pool when its time is up.
 * CreatInstance has to run first, since the other methods rely on the renderer, node and pool it
 * sets.
 */
namespace MyPool;

/// <summary>Loot that lies there for a second and goes back by itself.</summary>
public sealed class DropItem : ItemBase
{
    SpriteView? renderer;
    Node? selftrans;
    SimplePool<DropItem>? pool;
    float _shown;

    public Node? Place => selftrans;

    public override void CreatInstance(Node? parent)
    {
        selftrans = new Node("obj");
        renderer = selftrans.Add<SpriteView>();
        renderer.Sprite = ItemManager.GetPicture(0);
        if (parent != null) selftrans.SetParent(parent, keepWorld: true);
        pool = SimplePoolManager<DropItem>.Instance.GetPool(EntityType.DropItem);
        entityType = EntityType.DropItem;
    }

    public override bool IsValid() => renderer is { Enabled: true };
    public override void Recycleble() => renderer!.Enabled = false;
    public override void Reset() => renderer!.Enabled = true;
    public override void Dispose() => selftrans!.Destroy();

    public void Show()
    {
        _shown = 0;
        // The tween serves only as a clock: nothing else reads _shown, and its completion returns
        // the item.
        Tween.Float(() => _shown, value => _shown = value, 1, 1).OnComplete(() => pool!.RecycleObj(this));
    }
}
