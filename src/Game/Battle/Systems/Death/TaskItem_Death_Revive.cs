/*
 * Brings the hero back to life. OnStart takes this step out of the handler, heals him, makes him
 * invincible, switches NavMoveEnabled off and, for a super revival, calls Clear. OnUpdate waits
 * for the same three seconds, switches it on again and finishes.
 */
namespace Brimwold;

/// <summary>He stands up again, once. For three seconds nobody can hurt him, and he walks through the crowd.</summary>
public sealed class TaskItem_Death_Revive : TaskItem_DeathBase
{
    const float Safe = 3;

    readonly TaskDeathHandler _handler;
    readonly float _hpPercent;
    readonly bool _superRevive;
    readonly EReviveType _type;
    /// <summary>
    /// Not reset on start, since an instance serves a single revival.
    /// </summary>
    float _time;

    /// <param name="hpPercent">Of his whole health.</param>
    /// <param name="superRevive">It clears the street round him.</param>
    public TaskItem_Death_Revive(TaskDeathHandler handler, int weight, float hpPercent, bool superRevive, EReviveType type) : base(weight)
    {
        (_handler, _hpPercent, _superRevive, _type) = (handler, hpPercent, superRevive, type);
        ForceBreak = true;
    }

    protected override void OnStart()
    {
        // Outside a running battle nobody is healed, and the step stays in the handler.
        if (BattleManager.State != BattleState.InGame)
        {
            GLog.LogError("DeathTask Run In Wrong GameState{0}", BattleManager.State);
            return;
        }
        var hero = BattleManager.PlayerState!;
        // Analytics may be absent; the revival does not depend on it.
        if (QevGame.Sdk.Analytics is { } analytics)
        {
            analytics.AddReviveByType(_type);
            analytics.SetReviveClickType(_type);
            analytics.Track_Revive(SdkAnalytics.Const_Result, SdkAnalytics.Const_Success);
        }
        // Taken out here, so that the next fall does not find this revival again.
        _handler.Remove(this);
        hero.RecoverHp(_hpPercent, HealSource.Reborn);
        hero.SetInvincible(Safe);
        // OnUpdate undoes this, so the step must keep running until the time is over.
        hero.NavMoveEnabled = false;
        if (_superRevive) Clear(hero);
        if (GoManager.PlayerData is { } view) FxManager.Get(Constant.revive_fx_id, hero.Position, view.Root, 1);
        hero.OnRevive();
        GameDataHub.Battle.SetInBattle(true);
        BattleManager.SaveBattleCounters();
    }

    protected override void OnUpdate(float deltaTime)
    {
        if ((_time += deltaTime) < Safe) return;
        BattleManager.PlayerState!.NavMoveEnabled = true;
        Finish();
    }

    /// <summary>
    /// Sets off SItemCollect.Explode and then fires the weapon named by revive_wave as the player's
    /// own shot. If that weapon has no row, the explosion is all.
    /// </summary>
    static void Clear(BattlePlayerState hero)
    {
        SItemCollect.Explode();
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(Constant.revive_wave) is not { } wave) return;
        var stats = AttributeSet.CreatePlayerWeaponSet(wave.ID);
        EntityFactory.GetLauncherCreator(wave.ID).FireBullet(wave.Trajectory, wave.BulletID, stats, hero.Position, isPlayerFire: true);
        stats.Recycle();
    }
}
