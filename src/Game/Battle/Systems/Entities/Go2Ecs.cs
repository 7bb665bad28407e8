namespace Brimwold;

/// <summary>From a picture to its entity, and enemies who share what they suffer.</summary>
public static class Go2Ecs
{
    static State Shared => OnePerRun<State>.Instance;

    /// <summary>No entity when there is none, or it is dying.</summary>
    public static Entity Find(int index)
    {
        var (world, view) = (BattleWorld.World, GoManager.GetData(index));
        return view is { InUse: true, SpawnKind: not EntitySpawnKind.Player } && world.Exists(view.Entity) && !world.Has<CDestroyDelay>(view.Entity) ? view.Entity : default;
    }

    public static void DestroyEntityByGoIndex(int index) => BattleWorld.World.Get<CDestroy>(Find(index)).Destroy = true;

    /// <summary>Harm to the first is done to the second, too.</summary>
    public static void LinkEntity2EntityHp(int index1, int index2)
    {
        if (index1 == 0 || index2 == 0) return;
        if (!Shared.Links.TryGetValue(index1, out var linked)) Shared.Links.Add(index1, linked = []);
        linked.Add(index2);
    }

    public static void UnLinkEntity2EntityHp(int index1, int index2)
    {
        if (Shared.Links.TryGetValue(index1, out var linked) && linked.Remove(index2) && linked.Count == 0) Shared.Links.Remove(index1);
    }

    /// <summary>Somebody was hurt.</summary>
    public static void TakeDamageEvent(int index, int value)
    {
        if (value > 0 && Shared.Links.TryGetValue(index, out var linked)) MinusEntityHp(linked, value);
    }

    /// <param name="indexes">Who suffers it.</param>
    public static void MinusEntityHp(List<int> indexes, int value)
    {
        var world = BattleWorld.World;
        foreach (int other in indexes)
        {
            var entity = Find(other);
            if (!world.Exists(entity)) continue;
            ref var hp = ref world.Get<CHp>(entity);
            hp.Value -= value;
            BattleManager.DpsMeter.AddEntityDamage(other, value);
            if (hp.Value < 1) world.Get<CDestroy>(entity).Destroy = true;
        }
    }

    internal static void Clear() => Shared.Links.Clear();

    sealed class State
    {
        public readonly Dictionary<int, List<int>> Links = [];
    }
}
