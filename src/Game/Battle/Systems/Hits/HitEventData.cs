using System.Numerics;

namespace Brimwold;

/// <summary>Somebody was hit.</summary>
/// <param name="BulletEntityId">Row of the bullet.</param>
/// <param name="Pos">Only told of those who died of it.</param>
public readonly record struct HitEventData(int BulletEntityId, Entity Entity, long HitEntityComponentFlags, Vector3 Pos, bool IsCrit);
