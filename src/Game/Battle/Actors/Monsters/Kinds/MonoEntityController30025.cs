namespace Brimwold;

/// <summary>Rubber Duchess: sets off small blasts where it stands.</summary>
public sealed class MonoEntityController30025 : BlastingBoss
{
    protected override void OnInit()
    {
        base.OnInit();
        AddBlast("WeaponId2");
        AddBlast("WeaponId3");
    }
}
