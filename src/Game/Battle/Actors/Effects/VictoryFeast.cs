/*
 * Plays the end of a won battle on one clock, _age. Wake puts the node where the hero stands,
 * switches the weapons off and starts the pictures; then each Update widens the circle in which
 * Sleep marks entities for destruction, and sets off at most one firework and one coin sound. The
 * counters _fireworks and _clinks tell which of them is due next.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>The chapter is won: whoever is still up falls asleep, the nearest first, and over a hero who is paid it rains gold.</summary>
sealed class VictoryFeast : Component
{
    /// <summary>Units a second by which sleep spreads.</summary>
    const float SleepSpeed = 16;

    const int FireworkSound = 5155, GoldSound = 5152;

    /// <summary>Seconds between two coins that are heard, and for how long they are.</summary>
    const float ClinkPause = .12f, ClinkTime = 2.4f;

    /// <summary>When, and where from the hero.</summary>
    static readonly (float Time, Vector2 Place, string Series)[] Fireworks =
        [(.15f, new(-5, 9), "FireworkGold"), (.7f, new(5.5f, 11), "FireworkRed"), (1.25f, new(-1, 13), "FireworkBlue"), (1.8f, new(6, 7), "FireworkGold"), (2.2f, new(-6, 12), "FireworkRed")];

    readonly Query _others = BattleWorld.World.All.With<CEntityEnemy, CId, CDestroy>().Without<CDestroyDelay>();
    readonly bool _rainsGold = !BattleManager.IsChallenge;
    float _age;
    int _fireworks, _clinks;

    protected override void Wake()
    {
        // Sleep measures from here and the fireworks hang relative to it.
        Node.Position = BattleManager.PlayerState!.Position;
        WeaponManager.Instance.SetEnable(false);
        (GoManager.PlayerData?.Controller as MonoEntityControllerPlayer)?.Rejoice();
        if (App.Headless) return;
        if (_rainsGold) new Node("Gold", Node).Add(new GoldRain { Order = (int)BattleLayer.Crowd });
        Node.Add(new Effect { Series = "Confetti", Order = (int)BattleLayer.Above });
    }

    protected override void Update()
    {
        // While time stands still the clock does too, so neither sleep nor fireworks run ahead.
        if (Time.Delta == 0 || BattleManager.State == BattleState.Outside) return;
        _age += Time.Delta;
        Sleep();
        if (_fireworks < Fireworks.Length && _age >= Fireworks[_fireworks].Time) Fire(Fireworks[_fireworks++]);
        // Clink n is due at n * .12 seconds: the first comes at once, about 20 fit into 2.4
        // seconds.
        if (_rainsGold && _age < ClinkTime && _age >= _clinks * ClinkPause)
        {
            _clinks++;
            QevGame.Sound?.PlayUI(GoldSound, .5f);
        }
    }

    void Sleep()
    {
        var (world, reach) = (BattleWorld.World, _age * SleepSpeed);
        foreach (var entity in _others)
        {
            ref var id = ref world.Get<CId>(entity);
            // After half a second the reach is 8 units. Roadblocks are left standing.
            if (id.HasFlag(ComponentFlags.CRoadblock) || Vector3.Distance(world.Get<Translation>(entity).Value, Node.Position) > reach) continue;
            // The id is a reference, so the flag lands in the entity's own component.
            id.ComponentFlags |= ComponentFlags.CSystemKill;
            world.Get<CDestroy>(entity).Destroy = true;
        }
    }

    void Fire((float Time, Vector2 Place, string Series) firework)
    {
        // The counter was raised before this call, so 1 means the first firework: the sound is
        // played once for the whole show.
        if (_fireworks == 1) QevGame.Sound?.PlayUI(FireworkSound, 1);
        if (App.Headless) return;
        new Node("Firework", Node) { LocalPosition = new(firework.Place.X, 0, firework.Place.Y) }.Add(new Effect { Series = firework.Series, Order = (int)BattleLayer.Above });
    }
}
