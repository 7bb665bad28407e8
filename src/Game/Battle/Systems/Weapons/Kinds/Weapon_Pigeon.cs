using System.Numerics;

namespace Brimwold;

/// <summary>A pigeon keeps the hero company and drops letters that go off. Where they land turns round him.</summary>
public class Weapon_Pigeon : WeaponBase
{
    /// <summary>It has arrived when it is that near, and else goes such a part of the way in each step.</summary>
    const float Near = .1f, Haste = .04f;

    /// <summary>How far the way of a letter bends for each unit that it lands beside its aim.</summary>
    const float Bend = 5;

    MonoFloat? _pigeon;
    BulletStats _letter, _burst;

    /// <summary>Degrees from where the letters go first.</summary>
    protected float CurrentAngle { get; set; }

    /// <summary>Its place beside the hero.</summary>
    protected virtual Vector3 Offset => new(WeaponConfig.Params.GetFloat("AngleSpeed") > 0 ? 1.5f : -1.5f, 0, 2.5f);
    protected virtual string RadiusName => "RandomRadius";

    protected override void OnInit() =>
        _pigeon = FxManager.Get(WeaponConfig.Params.GetInt("FollowFxId"), BattleManager.PlayerState!.Position + Offset, 1) as MonoFloat;

    protected override void OnDeInit() => _pigeon?.Recycle();

    protected override void OnStatsChanged()
    {
        _letter = GetBulletStats(BulletId);
        _burst = GetBulletStats(CsvAssistant.GetBulletCsv().GetRowByKey(BulletId)?.DestroyCreateBulletParams.GetInt("Id") ?? 0);
    }

    protected override void OnUpdate(float deltaTime)
    {
        CurrentAngle += WeaponConfig.Params.GetFloat("AngleSpeed") * deltaTime;
        if (_pigeon == null) return;
        var (pigeon, target) = (_pigeon.Node, BattleManager.PlayerState!.Position + Offset);
        _pigeon.Floats = EcsMath.CheckDistance(pigeon.Position, target, Near);
        if (_pigeon.Floats) return;
        // It was drawn flying to the right.
        pigeon.LocalTurn = pigeon.Position.X > target.X ? 180 : 0;
        pigeon.Position = Vector3.Lerp(pigeon.Position, target, Haste);
    }

    protected override void Fire(int trajectory) => Drop(CurrentAngle);

    /// <param name="angle">Where to, seen from the hero.</param>
    protected void Drop(float angle)
    {
        var hero = BattleManager.PlayerState!.Position;
        float size = WeaponStatsGroup.GetBulletShapeRate(), spread = 2 * size * WeaponConfig.Params.GetFloat(RadiusName);
        var aim = hero + EcsMath.GetDirection(angle) * (size * WeaponConfig.Params.GetFloat("Distance"));
        var luck = Rand.Disc() * spread;
        var landing = aim + new Vector3(luck.X, 0, luck.Y);
        var way = (landing - hero).Normalized();
        var middle = hero + new Vector3(-way.Z, 0, way.X) * (Bend * luck.X);

        var from = _pigeon?.Node.Position ?? hero + Offset;
        EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, from, true, new BulletParam_Bezier(landing, middle), 0, copyStats: true);
        FxManager.Get(WeaponConfig.Params.GetInt("CircleFxId"), landing, _burst.ShapeRadius, Vector3.Distance(landing, from) / _letter.Speed);
    }
}
