namespace Brimwold;

/// <summary>What is seen of a hero or monster. It is lent to one after the other.</summary>
public sealed partial class EntityViewData
{
    /// <summary>Its place in the pool: the <see cref="CId.Index"/> of its entity.</summary>
    public int Index { get; init; }

    public bool InUse { get; internal set; }
    public required Node Root { get; init; }

    /// <summary>The part that is turned, scaled and squashed.</summary>
    public required Node Model { get; init; }
    public required NavAgent NavAgent { get; init; }

    /// <summary>Its picture; null for one without.</summary>
    public FigureView? Figure { get; internal set; }

    public EntityRow Config { get; internal set; } = null!;
    public EntitySpawnKind SpawnKind { get; internal set; }
    public System.Numerics.Vector3 SpawnPoint { get; internal set; }
    public MonoEntityController? Controller { get; internal set; }

    public bool FacingRight { get; private set; }

    /// <summary>Which count of living monsters it belongs to: 1, 2, or 0 for none.</summary>
    public int EnemyCounterType { get; internal set; }

    /// <summary>Areas on which it may walk.</summary>
    public int NavAreaMask { get; private set; }

    public void SetFaceRight(bool right) { }
    public void FaceTowards(System.Numerics.Vector3 target) { }
    public void SetNavArea(bool throughWall) { }

    /// <param name="count">0 or less takes the shield away.</param>
    public void SetShieldFx(int count) { }

    /// <summary>Counts: it is gone when each has been taken away.</summary>
    public void SetKillBuffFx(bool add) { }
    public void SetSlowFx(bool on) { }

    /// <summary>Flash, wobble, sound and number of a hit. Nothing of it for the hero.</summary>
    public void PlayHitFeedback(int value, int flashType, int soundId, int fxId, FloatingTextType textType) { }

    /// <summary>Its entity is dead: it falls, and goes back to the pool when it has faded.</summary>
    public void OnDead() { }
    public void ReturnToPool() { }
}
