using System.Numerics;

namespace Brimwold;

/// <summary>
/// What stands and lies on the ground. Where the ground has no end, whatever the hero leaves far behind him turns up again ahead.
/// </summary>
sealed class MapThings : Component
{
    readonly List<(Node Node, Vector2 Home)> _things = [];

    /// <summary>After this way everything comes again; 0 where walls close the map.</summary>
    public required Vector2 Round { get; init; }

    /// <param name="at">On the ground.</param>
    public Node Put(Sprite picture, Vector2 at)
    {
        var thing = new Node(picture.Name, Node) { Ground = at };
        // What lies has its pivot in the middle, what stands has it at its foot.
        bool stands = picture.Pivot.Y < .4f;
        thing.Add(new SpriteView { Sprite = picture, Order = (int)(stands ? BattleLayer.Figures : BattleLayer.Street) });
        _things.Add((thing, at));
        return thing;
    }

    protected override void LateUpdate()
    {
        if (Camera.Current is not { } camera) return;
        var middle = camera.Node.Ground;
        foreach (var (node, home) in _things) node.Ground = new(Near(home.X, middle.X, Round.X), Near(home.Y, middle.Y, Round.Y));
    }

    static float Near(float home, float middle, float round) => round > 0 ? home - MathF.Round((home - middle) / round) * round : home;
}
