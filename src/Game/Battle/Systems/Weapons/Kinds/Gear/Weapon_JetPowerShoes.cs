using System.Numerics;

namespace Brimwold;

/// <summary>After a hit he is harder to hurt for a while, and after a kill some hit harder.</summary>
public sealed class Weapon_JetPowerShoes : Gear
{
    readonly HeroBuff _attack = new();

    protected override void OnDeInit()
    {
        _attack.End();
        base.OnDeInit();
    }

    protected override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);
        _attack.Tick(deltaTime);
    }

    protected override void OnPlayerBeAttacked(DamageSource source, float harm) =>
        Buff.Start(Param("ApReducePercentDuration"), new AttributeValue(Stat.ApReducePercentOutGame, Param("ApReducePercent")));

    protected override void OnEnemyDead(Vector3 place) => _attack.Start(UpgradeParam("ApRateDuration"), new AttributeValue(Stat.ApRate, UpgradeParam("ApRate")));
}
