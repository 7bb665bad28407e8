using System.Numerics;

namespace Brimwold;

/// <summary>Makes everything that fights, flies or lies about.</summary>
public static partial class EntityFactory
{
    /// <summary>Null when there is no room for it, or no such entity.</summary>
    public static EntityViewData? CreateEntity(int entityId, Vector3 position, EntitySpawnKind kind) => null;

    /// <summary>One enemy at each place, or none at all.</summary>
    /// <param name="counterKind">Which count of living monsters they belong to: 1, 2, or 0 for none.</param>
    public static void CreateEntity(int entityId, ReadOnlySpan<Vector3> positions, EntitySpawnKind kind, int counterKind) { }

    /// <summary>Tells of bullets whose row has an event.</summary>
    public static Action<int>? BulletEvent { get; set; }
}
