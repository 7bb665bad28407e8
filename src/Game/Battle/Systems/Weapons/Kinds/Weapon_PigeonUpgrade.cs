using System.Numerics;

namespace Brimwold;

/// <summary>Two pigeons that drop their letters to both sides, from each reload on anew.</summary>
public sealed class Weapon_PigeonUpgrade : Weapon_Pigeon
{
    const float FirstAngle = 90;

    protected override Vector3 Offset => new(0, 0, 3);
    protected override string RadiusName => "CircleRadius";

    protected internal override void OnReloadFinish(int trajectory) => CurrentAngle = FirstAngle;

    protected override void Fire(int trajectory)
    {
        Drop(CurrentAngle);
        Drop(-CurrentAngle);
    }
}
