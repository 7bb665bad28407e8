/*
 * Measures weapons one at a time and prints for each the middle of three results. Try enters a
 * fresh battle, takes away waves and other weapons, and lets a Bot walk for thirty seconds among
 * enemies that Surround keeps topping up. The harm is then read from the battle's DpsMeter and the
 * battle is left, so that the next can begin. Field.Open must come before all tries and App.Stop
 * after them.
 */
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>What each weapon does by itself in a crowd of its time.</summary>
static class Arms
{
    const int Nightcap = 11001, FirstEvolved = 12000, FirstGear = 13000, SecondGun = 12359, Seconds = 30, Endless = 1_000_000;
    const float Near = 6, Far = 11;

    public static void Measure(List<int> ids, string? pictures)
    {
        // Pictures need a graphics device, so one is started only if they are wanted.
        Field.Open(seen: pictures != null);
        var table = ((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).WeaponDict;
        // Without a choice, weapons below the gear whose id ends in 1 or 5 are measured.
        if (ids.Count == 0) ids = [.. table.Keys.Where(static id => id < FirstGear && id != SecondGun && (id % 10 is 1 or 5))];
        // One crowd is luck: of three the middle one counts.
        foreach (int id in ids) Console.WriteLine($"{id}  {table[id].Desc,-24} {new[] { Try(id, 1, pictures), Try(id, 2, null), Try(id, 3, null) }.Order().ElementAt(1),5:0.0}");
        App.Stop();
    }

    /// <returns>Its harm in attacks a second.</returns>
    static float Try(int id, int seed, string? pictures)
    {
        Field.Enter(1, seed, Hero.Of(1));
        // With a million more health the hero outlives the crowd, and a try is not cut short.
        BattleUnitRegistry.AddHeroModifierList([new(Stat.MaxHp, Endless)]);
        BattleUnitRegistry.RefreshPlayerStats();
        var bot = new Bot(seed);
        Offscreen.Steps(60);
        // From here on the enemies come from Surround, so each weapon meets a crowd of known size.
        BattleManager.WaveManager!.SetStopFlushState(true);
        WeaponManager.Instance.Clear();
        WeaponManager.Instance.AddWeapon(id, true, BattleManager.PlayerState!.MainWeaponClip);
        BattleManager.DpsMeter.PlayerAddWeapon(id);
        QevGame.UI.CloseAllUI();
        ItemWorld.World.Paused = true;
        // The crowd grows with the last digit of the id: 24 for a 1, 36 for a 5, and 46 for
        // evolved weapons.
        int crowd = id > FirstEvolved ? 46 : 21 + 3 * (id % 10);
        for (int step = 0; step < Seconds * 60; step++)
        {
            if (step % 30 == 0) Surround(crowd);
            App.Step();
            bot.Step();
            // Often enough to see a volley from its start to its end.
            if (pictures != null && step >= 600 && step % 9 == 0 && step < 600 + 9 * 10) Offscreen.Save(Path.Combine(pictures, $"{id}_{(step - 600) / 9}.png"), 405, 720);
        }
        // What the second gun does is metered under its own id and is added whichever weapon is
        // tried.
        long all = BattleManager.DpsMeter.GetWeaponDamage(id) + BattleManager.DpsMeter.GetWeaponDamage(SecondGun);
        // Divided by attack and time so that weapons compare whatever the hero's attack: 9000 harm
        // at attack 100 in 30 seconds is 3.0.
        float harm = all / BattleUnitRegistry.PlayerStats.GetAp() / Seconds;
        Field.Leave();
        return harm;
    }

    /// <summary>Whoever is left behind comes from elsewhere.</summary>
    static void Surround(int count)
    {
        var (world, hero) = (BattleWorld.World, BattleManager.PlayerState!.Position);
        int near = 0;
        // Enemies already about to be destroyed are left out, or they would take the place of new
        // ones.
        foreach (var enemy in world.All.With<CEntityEnemy, Translation>().Without<CDestroyDelay>())
            if (EcsMath.CheckDistance(world.Get<Translation>(enemy).Value, hero, Far)) near++;
            else world.Get<CDestroy>(enemy).Destroy = true;
        // New ones appear no farther than Far, so they count at the next call. With 20 near and 24
        // wanted, four are made.
        for (; near < count; near++) EntityFactory.CreateEntity(Nightcap, hero + EcsMath.GetDirection(Rand.Float(0, 360)) * Rand.Float(Near, Far), EntitySpawnKind.EnemyFollow);
    }
}
