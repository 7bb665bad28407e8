namespace Brimwold;

/// <summary>A smell round the hero that hurts whoever comes near.</summary>
public sealed class Weapon_Garlic : WeaponBase
{
    /// <summary>The rim of the circle once more, over the crowd.</summary>
    const int Rim = 3026;

    const int Hum = 5103;

    FxBase? _circle, _rim;

    protected override void OnInit()
    {
        _circle = Show(WeaponConfig.Params.GetInt("EffectId"));
        _rim = Show(Rim);

        static FxBase Show(int effect) => FxManager.Get(effect, BattleManager.PlayerState!.Position, GoManager.PlayerData!.Root, 1);
    }

    protected override void OnDeInit()
    {
        _circle?.Recycle();
        _rim?.Recycle();
    }

    /// <summary>It is drawn as far as it reaches.</summary>
    protected override void OnStatsChanged()
    {
        float radius = GetBulletStats(BulletId).ShapeRadius;
        _circle?.SetScale(radius);
        _rim?.SetScale(radius);
    }

    /// <summary>It hums from one update to the next, however long they are.</summary>
    protected override void OnUpdate(float deltaTime) => QevGame.Sound?.PlayLoop(Hum, 2 * deltaTime);

    protected override void Fire(int trajectory)
    {
        var place = BattleManager.PlayerState!.Position;
        EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, place, true, Creator.GetLauncherParam(new(place, 1), 0), 0, copyStats: true);
    }
}
