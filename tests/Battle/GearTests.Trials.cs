/*
 * Sets the hero up with chosen pieces and offers the checks by which a promise about them is
 * tested. Wear starts a fresh battle and calls Prepare, which clears the street and makes the hero
 * strong enough for exact ratios. The checks take a measurement and mostly an action as delegates,
 * and compare the values before, during and after. They return a bool so that they can be chained
 * with &&, where the order matters because each step changes the battle for the next.
 */
using System.Numerics;
using Proto.Common;

namespace Brimwold.Game.Tests;

// Ways to try a piece out.
public sealed partial class GearTests
{
    const int Nightcap = 11001, Bruiser = 20001, Pellet = 100111;

    /// <summary>So strong that fractions get lost nowhere.</summary>
    const int Health = 100_000, Strength = 10_000, Blow = 1000;
    /// <summary>
    /// Enough for 100,000 plain hits of Strength, so a witness outlives any trial.
    /// </summary>
    const long WitnessHealth = 1_000_000_000;

    static readonly Vector3 Beside = new(2, 0, 0), Away = new(6, 0, 0);

    /// <summary>
    /// Added to by the HealedEvent handler from Prepare and set to 0 by both Heal and Healed.
    /// Inside Healed, a second Heal therefore wipes out what the first one counted.
    /// </summary>
    float _healed;

    static BattlePlayerState Hero => BattleManager.PlayerState!;
    static AttributeSet Stats => BattleUnitRegistry.PlayerStats;
    static EntityWorld World => BattleWorld.World;

    static float Attack() => Stats.GetAp();
    static float Speed() => Stats.GetMoveSpeed();

    /// <summary>Alone on the street with nothing but this and a gun.</summary>
    void Wear(params int[] pieces)
    {
        BattleManager.Leave();
        // No server is to hear of it.
        GameDataHub.Battle.ForgetReport();
        EquipManager.Instance.OnLoginWearUpdate([]);
        EquipManager.Instance.OnLoginEquipUpdate(pieces.Select(id => new EquipmentDto { RowId = (ulong)id, EquipId = (uint)id, Level = 1 }));
        // The fifth digit from the right is the place where a piece is worn: 3020107 / 10000 =
        // 302, which ends in 2. Of two pieces for one place the first is worn, and an empty place
        // gets 0.
        EquipManager.Instance.OnLoginWearUpdate([.. EquipManager.WearPosParts.Values.Select(part => (ulong)pieces.FirstOrDefault(id => id / 10000 % 10 == part))]);
        Enter();
        Prepare();
    }

    void Prepare()
    {
        Steps(60);
        BattleManager.WaveManager!.SetStopFlushState(true);
        // With the item world paused, drops from the many kills cannot disturb the measurements.
        ItemWorld.World.Paused = true;
        // Only after the waves have been stopped, so that no newcomers fill the street again.
        foreach (var entity in World.All.With<CDestroy>().Without<CEntityPlayer>()) World.Delete(entity);
        BattleUnitRegistry.AddHeroModifierList([new(Stat.MaxHp, Health), new(Stat.Ap, Strength)]);
        BattleUnitRegistry.RefreshPlayerStats();
        Hero.DeathTask!.Add(new Sleep());
        // Called once for each battle: a second call for the same hero would count his healing
        // twice.
        Hero.HealedEvent += (_, amount) => _healed += amount;
    }

    /// <summary>
    /// Allows .2% of the promised value, so 1.25 may be off by .0025. A promise of 0 is met only by
    /// exactly 0.
    /// </summary>
    static bool Near(float promised, float real) => MathF.Abs(promised - real) <= .002f * MathF.Abs(promised);

    static bool Do(Action act)
    {
        act();
        return true;
    }

    /// <summary>
    /// Sixty steps are a second, and a fraction of a step is dropped.
    /// </summary>
    static void Wait(float seconds) => Steps((int)(seconds * 60));

    /// <summary>How much more it is than without what the piece gives from the start.</summary>
    static float Gain(Func<float> what, bool isSum = false)
    {
        // Measured first, because the bonuses removed below do not come back.
        float with = what();
        // Keeps plain attack and health, among them what Prepare added, and drops all other hero
        // modifiers.
        BattleUnitRegistry.HeroModifiers.RemoveAll(value => value.Id is not (Stat.Ap or Stat.MaxHp));
        BattleUnitRegistry.SetUniqModifiers([]);
        BattleUnitRegistry.RefreshPlayerStats();
        float without = what();
        return isSum ? with - without : with / without;
    }

    static float Change(Func<float> what, Action happens)
    {
        float before = what();
        happens();
        return what() / before;
    }

    /// <param name="factor">Null: more than before.</param>
    static bool Lasts(float seconds, Func<float> what, float? factor, Action happens)
    {
        const float moment = .3f;
        float before = what();
        bool IsOn() => factor is { } value ? Near(value, what() / before) : what() / before > 1.01f;
        happens();
        // The effect must be on at once and .3 seconds before its end, and gone .3 seconds after
        // it.
        return IsOn() && Do(() => Wait(seconds - moment)) && IsOn() && Do(() => Wait(2 * moment)) && Near(1, what() / before);
    }

    static bool LastsUntilHit(Func<float> what, float factor)
    {
        const int patience = 10;
        float before = what();
        // A second one changes nothing.
        for (int i = 0; i < 2; i++) KillElite();
        return Near(factor, what() / before) && Do(() => Wait(patience)) && Near(factor, what() / before) && Do(() => Hurt()) && Near(1, what() / before);
    }

    static bool GrowsTenTimes(Func<float> what, float step, Action happens)
    {
        float before = what();
        // The eleventh round must add nothing: steps of .02 climb to 1.2 and stay there.
        return Enumerable.Range(1, 11).All(time => Do(happens) && Near(1 + Math.Min(time, 10) * step, what() / before));
    }

    static bool GivesShields(Action happens, float most) =>
        Enumerable.Range(1, (int)most + 1).All(time => Do(happens) && Hero.ShieldCount == Math.Min(time, most))
        && Do(() => Hurt()) && Hero.ShieldCount == most - 1 && Do(happens) && Hero.ShieldCount == most;

    /// <summary>With a shot that hurts those who stand near, but not again before its time.</summary>
    static bool Answers(float seconds, Action happens)
    {
        // For 10 seconds: one shot at once, none after 5, one again after 11.
        var witness = Call();
        return Fired(happens) == 1 && Do(() => Wait(seconds * .5f)) && Fired(happens) == 0 && Do(() => Wait(seconds * .6f)) && Fired(happens) == 1
            && Do(() => Steps(5)) && World.Get<CHp>(witness).Value < WitnessHealth;
    }

    bool Heals(float percent, float every)
    {
        const int times = 4;
        // The half second allows for a late start but not for a fifth round, as long as rounds are
        // longer than that.
        return Near(times * percent / 100, Healed(() => Wait(times * every + .5f)));
    }

    /// <summary>The part of all health.</summary>
    float Healed(Action happens)
    {
        _healed = 0;
        happens();
        return _healed / Hero.MaxHp;
    }
}
