using System.Numerics;

namespace Brimwold;

/// <summary>A weapon in a hand of the hero. It turns with his aim, and flashes when it fires.</summary>
sealed class HeldWeapon : Component
{
    const string Gatling = "Gatling", Revolver = "Revolver", GoldRevolver = "Revolver_Gold";

    public const string BackHand = "WeaponHolder1", FrontHand = "WeaponHolder3";

    /// <summary>By the number that the table of looks gives.</summary>
    public static readonly Dictionary<int, string> Pictures = new()
    {
        [1101] = "Shotgun", [1102] = Gatling, [1103] = Revolver, [1104] = "Knife", [1105] = "Flare", [1106] = GoldRevolver,
    };

    /// <summary>Steeper it would point through his helmet.</summary>
    const float Steepest = 60;

    readonly Effect _flash = new() { Order = (int)BattleLayer.Above };
    Node _barrel = null!, _muzzle = null!;
    int _volleys;

    public required string Picture { get; init; }
    public required string Bone { get; init; }

    /// <summary>He has one in each hand.</summary>
    public bool IsRevolver => Picture is Revolver or GoldRevolver;

    public void Point(Vector2 ahead, WeaponClipState clip)
    {
        // He turns with it, so for his hand all aims lie before him.
        _barrel.GroundTurn = Math.Clamp(new Vector2(MathF.Abs(ahead.X), ahead.Y).Angle(), -Steepest, Steepest);
        _flash.Node.Position = _muzzle.Position;
        _flash.Node.GroundTurn = ahead.Angle();
        if (clip.Volleys == _volleys) return;
        _volleys = clip.Volleys;
        _flash.Play();
    }

    protected override void Wake()
    {
        Node.Add(new BoneFollower { Bone = Bone });
        _barrel = new Node("Barrel", Node);
        var picture = Sprites.Get("weapons/" + Picture);
        _barrel.Add(new SpriteView { Sprite = picture, WorldUnit = FigureView.WorldUnit, Order = -1 });
        var muzzle = (picture?.Point("muzzle") ?? default) / FigureView.WorldUnit;
        _muzzle = new Node("Muzzle", _barrel) { LocalPosition = new(muzzle.X, 0, muzzle.Y) };
        // Light has no rim: it stands beside the figure.
        new Node("Flash", Node.GetAbove<MonoEntityControllerPlayer>()!.Node).Add(_flash);
        _flash.Series = Picture == GoldRevolver ? "MuzzleSun" : "MuzzleFlash";
        _flash.Node.LocalScale = new(Picture == Gatling ? 1.7f : 1);
        _flash.Stop(clear: true);
    }

    protected override void OnDestroy() => _flash.Node.Destroy();
}
