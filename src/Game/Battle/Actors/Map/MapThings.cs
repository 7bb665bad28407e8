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

    /// <summary>Whether nothing is nearer than that.</summary>
    public bool IsFree(Vector2 at, float around) => !_things.Exists(thing => Vector2.Distance(Near(thing.Home, at), at) < around);

    protected override void LateUpdate()
    {
        if (Camera.Current is not { } camera) return;
        foreach (var (node, home) in _things) node.Ground = Near(home, camera.Node.Ground);
    }

    Vector2 Near(Vector2 home, Vector2 place) => new(Near(home.X, place.X, Round.X), Near(home.Y, place.Y, Round.Y));
    static float Near(float home, float place, float round) => round > 0 ? home - MathF.Round((home - place) / round) * round : home;
}
