using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Those whom a monster calls to its help. Their places are marked before they come.</summary>
sealed class Summons(int entityId)
{
    readonly List<Vector3> _places = [];
    readonly Query _all = BattleWorld.World.All.With<CEntityEnemy, CId>().Without<CDestroyDelay>();

    /// <summary>All of their kind that are on their feet.</summary>
    public int Living
    {
        get
        {
            int count = 0;
            foreach (var one in _all)
                if (BattleWorld.World.Get<CId>(one).EntityId == entityId) count++;
            return count;
        }
    }

    /// <param name="place">Asked once for each.</param>
    /// <param name="mark">Shows a place until somebody comes there.</param>
    public void Announce(int count, Func<Vector3> place, Action<Vector3> mark)
    {
        _places.Clear();
        for (int i = 0; i < count; i++)
        {
            var at = BattleManager.ClampToMapBounds(place(), NavMeshAreas.Ground);
            mark(at);
            _places.Add(at);
        }
    }

    /// <summary>The wave does not count them.</summary>
    public void Come() => EntityFactory.CreateEntity(entityId, CollectionsMarshal.AsSpan(_places), EntitySpawnKind.EnemyFollow, counterKind: 0);
}
