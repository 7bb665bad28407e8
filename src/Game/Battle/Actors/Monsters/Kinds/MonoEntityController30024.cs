namespace Brimwold;

/// <summary>Miller Poof: sets off blasts where it stands: slow and wide ones, and quick and small ones.</summary>
public sealed class MonoEntityController30024 : BlastingBoss
{
    protected override void OnInit()
    {
        base.OnInit();
        AddWideBlast("WeaponId1");
        AddBlast("WeaponId2");
    }
}
