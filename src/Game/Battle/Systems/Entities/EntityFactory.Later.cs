using System.Numerics;

namespace Brimwold;

// Units that come after a warning.
public static partial class EntityFactory
{
    /// <param name="exactDelay">Else it may take up to a second longer.</param>
    public static void DelayCreateEntity(int entityId, Vector3 position, EntitySpawnKind kind, float delay, bool exactDelay) { }

    /// <inheritdoc cref="DelayCreateEntity"/>
    public static void DelayCreateEntities(int entityId, ReadOnlySpan<Vector3> positions, EntitySpawnKind kind, float delay, bool exactDelay) { }
}
