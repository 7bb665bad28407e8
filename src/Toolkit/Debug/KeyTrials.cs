using System.Numerics;
using MyPool;

namespace Brimwold;

/// <summary>A slows the game down, S makes it faster, D gives it its own speed.</summary>
public sealed class TimeController : Component
{
    public float difference = .01f;

    protected override void Update()
    {
        if (Input.IsHeld(Key.A)) Time.Scale = Math.Max(Time.Scale - difference, 0);
        if (Input.IsHeld(Key.S)) Time.Scale += difference;
        if (Input.IsHeld(Key.D)) Time.Scale = 1;
    }
}

/// <summary>6 and 7 make errors that nobody catches, to see where they are told.</summary>
public sealed class QuarnLogExample : Component
{
    protected override void Update()
    {
        if (Input.WentDown(Key.D6)) throw new ArgumentOutOfRangeException(nameof(Key));
        if (Input.WentDown(Key.D7)) _ = ((Node?)null)!.Name;
    }
}

/// <summary>Loot rains from a pool while Q is held.</summary>
public sealed class PoolTest : Component
{
    const int Ready = 3;

    public SimplePool<DropItem> pool = null!;

    protected override void Start()
    {
        pool = SimplePoolManager<DropItem>.Instance.GetPool(EntityType.DropItem);
        pool.SetParent(null);
        pool.PreCreatObj(Ready);
    }

    protected override void Update()
    {
        if (!Input.IsHeld(Key.Q)) return;
        var item = pool.GetObj();
        item.Place!.Position = new Vector3(Rand.Float(0, 1), Rand.Float(0, 1), Rand.Float(0, 1));
        item.Show();
    }
}

/// <summary>A and S put an item into a cell.</summary>
public sealed class MonoTestUIScript : Component
{
    const int First = 20001, Second = 20002;

    public RewardItemCtrl RewardItem = null!;

    protected override void Update()
    {
        if (Input.WentDown(Key.A)) RewardItem.SetData(First, 1);
        if (Input.WentDown(Key.S)) RewardItem.SetData(Second, 1);
    }
}
