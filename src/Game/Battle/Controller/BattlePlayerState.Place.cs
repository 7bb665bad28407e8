using System.Numerics;

namespace Brimwold;

// Where he is, where he looks, and the arena of a boss that keeps him in.
public sealed partial class BattlePlayerState
{
    /// <summary>Others stay that far from the edge of an arena.</summary>
    const float ArenaMargin = 4;

    /// <summary>Where there is none, it is so far around the hero.</summary>
    const float NoArena = 8;

    public Vector3 SpawnPosition => Vector3.Zero;
    public Vector3 Position { get; private set; }

    /// <summary>Where the stick points.</summary>
    public Vector3 MoveDirection { get; private set; }

    /// <summary>Where he really went in this frame; zero when he stands.</summary>
    public Vector3 FrameMoveDirection { get; private set; }

    /// <summary>Where he went last.</summary>
    public Vector3 AimDirection { get; private set; } = Vector3.UnitX;
    public bool FacingRight { get; private set; } = true;

    /// <summary>He walks round what stands in his way. Just after a revive he does not.</summary>
    public bool NavMoveEnabled { get; set; } = true;

    // Where his shots come from: two barrels of the gatling, the scattergun, one revolver in each hand.
    public Vector3 FirePoint1 { get; set; }
    public Vector3 FirePoint2 { get; set; }
    public Vector3 FirePoint3 { get; set; }
    public Vector3 FirePoint4 { get; set; }
    public Vector3 FirePoint5 { get; set; }

    public bool ArenaActive { get; private set; }
    public Vector3 ArenaCenter { get; private set; }

    /// <summary>A radius, or half the width and half the depth.</summary>
    public float[] ArenaSize { get; private set; } = [];

    public void SetPosition(Vector3 value) => Position = value;
    public void SetMoveDirection(Vector3 value) => MoveDirection = value;
    public void SetFrameMoveDirection(Vector3 value) => FrameMoveDirection = value;
    public void SetAimDirection(Vector3 value) => AimDirection = value;
    public void SetFacingRight(bool value) => FacingRight = value;
    public float GetColliderRadius() => PlayerEntityRow.ColliderRadius;

    public void SetArenaActive(bool value) => ArenaActive = value;
    public void SetArenaCenter(Vector3 value) => ArenaCenter = value;
    public void SetArenaSize(float[] value) => ArenaSize = value;

    /// <summary>The nearest place where he may be.</summary>
    public Vector3 ClampToArena(Vector3 pos)
    {
        if (!ArenaActive) return InGameMapCtrl.Instance?.CorrectValuablePosInMap(pos, false) ?? pos;
        var away = pos - ArenaCenter;
        if (ArenaSize is [var radius])
        {
            float distance = new Vector2(away.X, away.Z).Length();
            return distance <= radius ? pos : ArenaCenter + away * (radius / distance);
        }
        return new(ArenaCenter.X + Math.Clamp(away.X, -ArenaSize[0], ArenaSize[0]), pos.Y, ArenaCenter.Z + Math.Clamp(away.Z, -ArenaSize[1], ArenaSize[1]));
    }

    public bool IsInArena(Vector3 pos)
    {
        if (!ArenaActive) return Vector3.Distance(pos, Position) <= NoArena;
        var away = pos - ArenaCenter;
        return ArenaSize is [var radius]
            ? away.Length() <= radius - ArenaMargin
            : Math.Abs(away.X) <= ArenaSize[0] - ArenaMargin && Math.Abs(away.Z) <= ArenaSize[1] - ArenaMargin;
    }

    /// <param name="minFactor">How far from the middle, 0 to 1 for the edge.</param>
    public Vector3 GetRandomPosInArena(float minFactor, float maxFactor)
    {
        if (!ArenaActive)
        {
            var away = Rand.Disc() * NoArena;
            return Position + new Vector3(away.X, 0, away.Y);
        }
        if (ArenaSize is [var radius])
        {
            var direction = Maths.Direction(Rand.Float(0, 360)) * Away(radius);
            return ArenaCenter + new Vector3(direction.X, 0, direction.Y);
        }
        return ArenaCenter + new Vector3(Away(ArenaSize[0]) * Side(), 0, Away(ArenaSize[1]) * Side());

        float Away(float size) => Rand.Float((size - ArenaMargin) * minFactor, (size - ArenaMargin) * maxFactor);
        static int Side() => Rand.Chance(.5f) ? 1 : -1;
    }
}
