using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Looks straight down on the battle: x to the right, z up the screen, larger y nearer. It stands at its node; the one that came on last counts.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> On = [];

    /// <summary>Null while there is no battle to be seen.</summary>
    public static Camera? Current => On.Count > 0 ? On[^1] : null;

    /// <summary>From the middle to the upper edge, in world units.</summary>
    public float HalfHeight { get; set; } = 20;
    public float HalfWidth => HalfHeight * (Screen.Width / Screen.Height);

    /// <summary>Where nothing else is drawn.</summary>
    public Color Background { get; set; } = Color.Black;

    /// <summary>Kept in the middle of the view.</summary>
    public Node? Follow { get; set; }

    /// <summary>What is seen of the ground: x is x, y is z.</summary>
    public Rect View => Rect.Around(Node.Ground, 2 * new Vector2(HalfWidth, HalfHeight));

    /// <summary>From the world to design units of the screen.</summary>
    public Vector2 ToScreen(Vector3 world) => (new Vector2(world.X, world.Z) - View.Min) * (Screen.Height / (2 * HalfHeight));

    /// <summary>The point at this height that lies below a point of the screen.</summary>
    public Vector3 ToWorld(Vector2 screen, float height = 0)
    {
        var ground = View.Min + screen * (2 * HalfHeight / Screen.Height);
        return new(ground.X, height, ground.Y);
    }

    protected override void OnEnable() => On.Add(this);
    protected override void OnDisable() => On.Remove(this);

    protected override void LateUpdate()
    {
        if (Follow.Alive()) Node.Position = Follow.Position with { Y = Node.Position.Y };
    }
}
