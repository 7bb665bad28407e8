/*
 * Prepares units that come later. DelayCreateEntities puts one waiting entity for each place into
 * OtherWorld, with a warning circle there. Heirs keeps, by entity id, who follows a dead unit:
 * AddPart fills it through RegisterDeathCreateInfo while a unit is made, TryGetDeathCreateInfo
 * reads it, and Forget empties it.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

// Units that come after a warning, and those that others leave behind.
public static partial class EntityFactory
{
    static readonly Dictionary<int, DeathCreateInfo> Heirs = [];

    /// <param name="exactDelay">Else it may take up to a second longer.</param>
    public static void DelayCreateEntities(int entityId, ReadOnlySpan<Vector3> positions, EntitySpawnKind kind, float delay, bool exactDelay)
    {
        if (entityId == 0)
        {
            GLog.LogError("Delay create entity error, can't handle entity id zero.");
            return;
        }
        // Rolled once before the loop, so the whole group and its circles share one delay.
        if (!exactDelay) delay += Rand.Unit();
        var world = OtherWorld.World;
        foreach (var position in positions)
        {
            var entity = world.Create();
            world.Add(entity, new CDelayCallEntity(entity, entityId, position, kind));
            world.Add(entity, new CDelayCallEntityParam(delay));
            BattleManager.CreateWarningCircle(position, 1, delay);
        }
    }

    public static bool TryGetDeathCreateInfo(int entityId, out DeathCreateInfo info)
    {
        if (Heirs.TryGetValue(entityId, out info)) return true;
        GLog.LogError("Can't handle death create entity, entity id error : {0}", entityId);
        return false;
    }

    /// <summary>
    /// The indexer overwrites, so each further unit of the same id can register again without an
    /// error.
    /// </summary>
    static void RegisterDeathCreateInfo(int entityId, JsonObject part) => Heirs[entityId] = new(part.GetInt("EntityId"), part.GetInt("Count"));
}
