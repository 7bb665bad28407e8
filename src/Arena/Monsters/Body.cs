using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>What is seen of a monster. It is lent to one after the other.</summary>
abstract class Body : Component
{
    const float FlashTime = .1f;

    /// <summary>Room that it keeps round it for one of its body: a crowd in which everybody can be seen.</summary>
    const float Room = 1.7f;

    float _flash;

    public required MonsterKind Kind { get; init; }
    public NavAgent Feet { get; private set; } = null!;
    protected FigureView Figure { get; private set; } = null!;

    public Vector2 Place => Node.Ground;

    public void Enter(Vector2 place)
    {
        Feet.Enabled = true;
        Node.Ground = place;
        (Figure.Order, Figure.Color, _flash) = ((int)Layer.Figures, Color.White, 0);
        Node.Active = true;
        Walk();
    }

    public void Step(Vector2 way, float ahead)
    {
        Feet.Move(new(way.X, 0, way.Y));
        if (ahead != 0) Node.LocalTurn = ahead < 0 ? 180 : 0;
    }

    /// <summary>Turns white for a moment.</summary>
    public void Flash() => _flash = FlashTime;

    /// <summary>Falls over and sleeps from now on; whoever stands may walk over it.</summary>
    public void Lie()
    {
        Feet.Enabled = false;
        Figure.Order = (int)Layer.Sleepers;
        Fall();
    }

    public void Fade(float alpha) => Figure.Color = Color.White.WithAlpha(alpha);

    protected abstract FigureView Draw();
    protected abstract void Walk();
    protected abstract void Fall();

    protected override void Wake()
    {
        Feet = Node.Add<NavAgent>();
        (Feet.Radius, Feet.Priority) = (Room * Kind.Radius, Kind.IsElite ? 20 : 50);
        Figure = Draw();
    }

    protected override void Update()
    {
        _flash -= Time.Delta;
        Figure.Flash = Math.Clamp(_flash / FlashTime * 2, 0, 1);
    }
}
