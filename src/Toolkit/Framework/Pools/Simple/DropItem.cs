/*
 * Shows a sprite on a node of its own and returns itself to the shared pool when its time is up.
 * CreatInstance has to run before the other steps, since they use the node, the sprite and the
 * pool it sets.
 */
namespace MyPool;

/// <summary>Loot that lies there for a second and goes back by itself.</summary>
public sealed class DropItem : ItemBase
{
    SpriteView? _renderer;
    Node? _selftrans;
    SimplePool<DropItem>? _pool;
    float _shown;

    public Node? Place => _selftrans;

    public override void CreatInstance(Node? parent)
    {
        _selftrans = new Node("obj");
        _renderer = _selftrans.Add<SpriteView>();
        _renderer.Sprite = ItemManager.GetPicture(0);
        if (parent != null) _selftrans.SetParent(parent, keepWorld: true);
        _pool = SimplePoolManager<DropItem>.Instance.GetPool(EntityType.DropItem);
        entityType = EntityType.DropItem;
    }

    /// <summary>
    /// Before CreatInstance there is no sprite, and the answer is false.
    /// </summary>
    public override bool IsValid() => _renderer is { Enabled: true };
    public override void Recycleble() => _renderer!.Enabled = false;
    public override void Reset() => _renderer!.Enabled = true;
    public override void Dispose() => _selftrans!.Destroy();

    public void Show()
    {
        _shown = 0;
        // The tween serves as a clock: nothing but its own getter reads _shown.
        Tween.Float(() => _shown, value => _shown = value, 1, 1).OnComplete(() => _pool!.RecycleObj(this));
    }
}
