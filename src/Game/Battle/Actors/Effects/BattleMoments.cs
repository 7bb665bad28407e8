/*
 * Turns events of the battle into effects, shakes and changes of pace. OnInitAfter hooks up the
 * handlers and needs the player state to exist by then; OnDeInit ends the feast and resets the
 * impact. The handlers act at once through Impact and FxManager, except for an evolution:
 * OnWeaponAdd only notes it in _evolved, and ShowEvolution plays it on a later update.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Makes much of the great moments of a run: levels, evolutions, the fall of the great, the victory.</summary>
public sealed class BattleMoments : BattleModuleBase
{
    const int LevelUpEffect = 3038, LightEffect = 3013, BlastEffect = 3037;

    /// <summary>Part of the usual speed, and for how many seconds.</summary>
    const float FallPace = .3f, BossFallTime = 1.1f, HeroFallTime = .7f, EvolutionPace = .15f, EvolutionTime = .5f;

    /// <summary>The weapon that has evolved while the battle stood still.</summary>
    int _evolved;
    Node? _feast;

    public override void OnInitAfter()
    {
        BattleManager.OnEntityDead += OnEntityDead;
        BattleManager.PlayerState!.LevelUpEvent += ShowLevelUp;
        UpdateManager.Instance.UpdateEvent += ShowEvolution;
        var events = BattleManager.BattleListener;
        events.Add(BattleEvent.PlayerDead, OnPlayerDead);
        events.Add(BattleEvent.WeaponAdd, OnWeaponAdd);
        events.Add(BattleEvent.ScreenBombExplosion, OnScreenBomb);
        events.Add(BattleEvent.Victory, OnVictory);
    }

    public override void OnDeInit()
    {
        BattleManager.OnEntityDead -= OnEntityDead;
        UpdateManager.Instance.UpdateEvent -= ShowEvolution;
        var events = BattleManager.BattleListener;
        events.Remove(BattleEvent.PlayerDead, OnPlayerDead);
        events.Remove(BattleEvent.WeaponAdd, OnWeaponAdd);
        events.Remove(BattleEvent.ScreenBombExplosion, OnScreenBomb);
        events.Remove(BattleEvent.Victory, OnVictory);
        _feast?.Destroy();
        // Impact outlives the battle and sets the pace of the whole game, so a slow-down still
        // running would carry over.
        Impact.Instance.Clear();
    }

    static void OnEntityDead(int entityId, int index, Vector3 place)
    {
        // An entity without a row, or of another rank, matches no case and falls without any show.
        switch (CsvAssistant.GetEntityCsv().GetRowByKey(entityId)?.Rank)
        {
            case EntityRank.Elite:
                Impact.Instance.Stop();
                break;
            case EntityRank.Boss:
                Impact.Instance.Slow(FallPace, BossFallTime);
                // A second boss that falls within the rest time slows the battle again but does
                // not shake it, since 6 is not stronger than 6.
                Impact.Instance.Shake(6);
                FxManager.Show(BlastEffect, place + Vector3.UnitZ * BulletView.Height, 1, most: 2);
                break;
        }
    }

    static void OnPlayerDead(object[] args) => Impact.Instance.Slow(FallPace, HeroFallTime);

    static void OnScreenBomb(object[] args)
    {
        Impact.Instance.Shake(6);
        FxManager.Show(BlastEffect, BattleManager.PlayerState!.Position, 2, most: 2);
    }

    static void ShowLevelUp() => ShowAtHero(LevelUpEffect, 1);

    /// <summary>Its first level is an event; not what he brings along, or gets back.</summary>
    void OnWeaponAdd(object[] args)
    {
        int weapon = GameAssistant.GetListenerParam(args, 0, 0);
        // Level 1 alone counts, so a weapon that goes from 1 to 2 is not shown again.
        if (BattleManager.State == BattleState.InGame && BattleManager.SkillLearn?.GetWeaponGroupOf(weapon)?.EvolvedLevel == 1) _evolved = weapon;
    }

    void ShowEvolution(float deltaTime)
    {
        // 0 means that no weapon waits. While no time passes the note is kept, so the show starts
        // when the battle moves again.
        if (_evolved == 0 || deltaTime == 0) return;
        BattleManager.BattleListener.Broadcast(BattleEvent.Evolution, _evolved);
        _evolved = 0;
        Impact.Instance.Slow(EvolutionPace, EvolutionTime);
        ShowAtHero(LightEffect, 1.6f);
        ShowAtHero(LevelUpEffect, 1.5f);
    }

    void OnVictory(object[] args) => (_feast = new("Feast")).Add<VictoryFeast>();

    static void ShowAtHero(int effect, float scale)
    {
        // The root is given as parent too, so the effect moves along with the hero; without a hero
        // nothing is shown.
        if (GoManager.PlayerData is { } hero) FxManager.Show(effect, hero.Root.Position, scale, most: 2, hero.Root);
    }
}
