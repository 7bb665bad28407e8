using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The scattergun in the hero's hand; it turns with the aim.</summary>
sealed class Gun : Component
{
    /// <summary>Steeper it would point through his helmet.</summary>
    const float Steepest = 60;

    Node _barrel = null!, _muzzle = null!;
    Effect _flash = null!;

    /// <summary>Where it points, in degrees to the left from the right.</summary>
    public float Angle { get; private set; }
    public bool IsAiming { get; private set; }

    /// <summary>What one load holds, and the part of it that is in the gun by now.</summary>
    public int Rounds { get; set; }
    public float Loaded { get; set; } = 1;

    /// <summary>Where shots leave.</summary>
    public Vector2 Muzzle => _muzzle.Ground;

    public event Action? Fired;

    public void Aim(Vector2 ahead)
    {
        IsAiming = true;
        Angle = ahead.Angle();
        // The hero turns with it, so for his hand all aims lie before him.
        _barrel.GroundTurn = Math.Clamp(new Vector2(MathF.Abs(ahead.X), ahead.Y).Angle(), -Steepest, Steepest);
    }

    public void Rest()
    {
        IsAiming = false;
        _barrel.GroundTurn = 0;
    }

    public void Fire()
    {
        _flash.Play();
        Fired?.Invoke();
    }

    protected override void Wake()
    {
        Node.Add(new BoneFollower { Bone = "WeaponHolder0" });
        _barrel = new Node("Gun", Node);
        var gun = Sprites.Get("weapons/Shotgun");
        _barrel.Add(new SpriteView { Sprite = gun, WorldUnit = FigureView.WorldUnit, Order = -1 });
        var muzzle = (gun?.Point("muzzle") ?? default) / FigureView.WorldUnit;
        _muzzle = new Node("Muzzle", _barrel) { LocalPosition = new(muzzle.X, 0, muzzle.Y) };
        // Light has no rim: it stands beside the figure.
        _flash = new Node("Flash", Node.GetAbove<Hero>()!.Node).Add(new Effect { Series = "MuzzleFlash", Order = (int)Layer.Above });
        _flash.Stop(clear: true);
    }

    protected override void LateUpdate()
    {
        _flash.Node.Position = _muzzle.Position;
        _flash.Node.GroundTurn = Angle;
    }
}
