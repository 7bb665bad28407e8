namespace Brimwold;

/// <summary>With each meal he gets faster, and gains more from the next.</summary>
public sealed class Weapon_OnHealing_BoneWaistSupport : Gear
{
    int _times;

    public override int Won => _times;
    public override void WinAgain() => OnPlayerHealing(HealSource.Meat, 0);

    protected override void OnPlayerHealing(HealSource source, float amount)
    {
        if (source != HealSource.Meat || _times >= WeaponConfig.Params.GetInt("MaxTimes")) return;
        _times++;
        Buff.Set(new(Stat.HpRecoverPercent_Meat, Param("RecoverMeat") * _times), new(Stat.EntityMoveSpeedRate, 1 + UpgradeParam("MoveSpeedRate") * _times));
    }
}
