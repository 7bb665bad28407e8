using System.Numerics;

namespace Brimwold;

/// <summary>The head of a boss, on its own. It ends with him, or when it is back on his neck.</summary>
public abstract class ThrownHead : MonoEntityControllerSpineBase
{
    const int Sound = 43;
    const float SoundPause = .33f, Arrived = 1;

    protected HeadThrowingBoss King { get; private set; } = null!;

    internal int Index => GoData.Index;

    /// <summary>It leaves him now.</summary>
    internal void Fly(Vector3 direction, HeadThrowingBoss king)
    {
        King = king;
        Sequences.Add(Sequence.Of().Call(static () => QevGame.Sound?.PlayUI(Sound, 1)).Wait(SoundPause).Loop());
        OnThrown(direction);
    }

    /// <summary>It falls, too, and its shots go with it.</summary>
    internal void OnZombieKingDead() => Go2Ecs.DestroyEntityByGoIndex(GoData.Index);

    protected abstract void OnThrown(Vector3 direction);

    protected override void OnInitBefore()
    {
        SetDeadAnimationName("Bullet_Death");
        base.OnInitBefore();
    }

    protected override void OnEntityDead()
    {
        // It does not go on screaming.
        Sequences.Clear();
        King.OnHeadLost(this);
    }

    /// <summary>Its first step comes with the throw.</summary>
    protected override void OnInitAfter() { }

    /// <summary>Turns on its way.</summary>
    protected virtual void Look(Vector3 direction)
    {
        FaceAlong(direction);
        if (Figure != null) Figure.Node.GroundTurn = new Vector2(MathF.Abs(direction.X), direction.Z).Angle();
    }

    /// <summary>Through walls and all.</summary>
    protected void FlyHome(float deltaTime)
    {
        var way = DirectionTo(King.GetHeadPos());
        Look(way);
        Node.Position += way * (EntityStats.MoveSpeed * deltaTime);
        if (Vector3.Distance(Place, King.GetHeadPos()) > Arrived) return;
        King.OnHeadCollect();
        Remove();
    }
}
