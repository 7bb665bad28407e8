using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>
/// What stands and lies in Lantern Lane. The lane has no end: whatever the hero leaves far behind him turns up again ahead.
/// </summary>
sealed class Street : Component
{
    /// <summary>After this way everything comes again; more than any view shows.</summary>
    const float Round = 3 * Ground.Tile;

    /// <summary>Kerbs of the pavement within a tile; lamps stand beside it.</summary>
    const float LeftKerb = 12.3f, RightKerb = 19.2f;

    readonly List<Node> _things = [];
    // The lane looks the same every night, whatever else chance brings.
    readonly Random _chance = new(4);

    protected override void Wake()
    {
        for (float x = 0; x < Round; x += Ground.Tile)
            for (float z = 0; z < Round; z += Ground.Tile)
            {
                Stand("lamp", x + RightKerb + 2, z + Between(3, 7));
                Stand("lamp", x + LeftKerb - 7.5f, z + Between(12, 16));
                Stand("lamp_out", x + LeftKerb - 2, z + Between(4, 9));
                Lie("drain", x + Between(2, 10), z + Between(1, 3));
                Lie("leaves", x + Between(0, 12), z + Between(8, 12));
                Lie("leaves", x + Between(13, 19), z + Between(13, 19));
            }
    }

    protected override void LateUpdate()
    {
        if (Camera.Current is not { } camera) return;
        var middle = camera.Node.Position;
        foreach (var thing in _things)
        {
            var at = thing.LocalPosition;
            thing.LocalPosition = new(Near(at.X, middle.X), 0, Near(at.Z, middle.Z));
        }
    }

    /// <summary>The same place of the lane, the round that is nearest.</summary>
    static float Near(float at, float middle) => at - MathF.Round((at - middle) / Round) * Round;

    void Stand(string name, float x, float z) => Put(name, x, z, Layer.Figures);
    void Lie(string name, float x, float z) => Put(name, x, z, Layer.Street);

    void Put(string name, float x, float z, Layer layer)
    {
        var thing = new Node(name, Node) { LocalPosition = new(x, 0, z) };
        var view = thing.Add<SpriteView>();
        view.Sprite = Sprites.Get("maps/thing_1_" + name);
        view.Order = (int)layer;
        _things.Add(thing);
    }

    float Between(float min, float max) => min + (max - min) * _chance.NextSingle();
}
