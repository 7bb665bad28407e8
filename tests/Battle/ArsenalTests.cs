/*
 * Tries the weapons and supplies of the real tables in a running battle and reads what they did
 * from the damage meter, the bullets in the world and the hero's stats. The constructor enters a
 * battle, lets it run for a second and then takes away the hero's weapons, so that a test adds
 * just those it is about. Clear and Surround reset the enemies around him. The weapon manager, the
 * meter and the unit registry are shared by the whole battle, so what a test adds stays until it
 * is cleared.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ArsenalTests : BattleTest
{
    const int Nightcap = 11001, Whistle = 10053;

    /// <summary>What equipment does by itself is not for everybody round the hero.</summary>
    const int FirstGear = 15000;

    public ArsenalTests()
    {
        Enter();
        Steps(60);
        BattleManager.WaveManager!.SetStopFlushState(true);
        WeaponManager.Instance.Clear();
        // Nobody picks up crystals and is asked what to learn.
        ItemWorld.World.Paused = true;
    }

    [Fact]
    public void Every_weapon_hurts_those_who_stand_round_the_hero()
    {
        // Harmless weapons are gathered instead of failing at the first, so one run names them
        // all.
        List<int> harmless = [];
        foreach (int id in ((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).WeaponDict.Keys.Where(id => id < FirstGear))
        {
            Surround();
            BattleManager.DpsMeter.PlayerAddWeapon(id);
            WeaponManager.Instance.AddWeapon(id, true, null);
            // A weapon has up to eight seconds, but the wait ends with the first second in which
            // it did damage.
            for (int second = 0; second < 8 && BattleManager.DpsMeter.GetWeaponDamage(id) == 0; second++) Steps(60);
            if (BattleManager.DpsMeter.GetWeaponDamage(id) == 0) harmless.Add(id);
            WeaponManager.Instance.Clear();
        }
        Assert.Empty(harmless);
        Assert.Empty(Errors);
    }

    [Fact]
    public void New_arrows_take_the_place_of_the_old_when_something_makes_them_stronger()
    {
        WeaponManager.Instance.AddWeapon(Whistle, true, null);
        var arrows = BattleWorld.World.All.With<CBulletMoveWhistleArrow>();
        Steps(5);
        Assert.Equal(2, arrows.Count);

        // The enumerator is moved once and then left alone, so Current goes on naming the first
        // arrow even after that arrow is gone.
        var first = arrows.GetEnumerator();
        first.MoveNext();
        foreach (var (stat, value, renewed) in new[] { (Stat.MaxHpRate, 2f, false), (Stat.BulletTrajectory, 1, true) })
        {
            BattleUnitRegistry.AddDynamicModifier(stat, value);
            BattleUnitRegistry.RefreshPlayerStats();
            // The second refresh finds nothing new. It must not disturb the arrows either,
            // whatever the first one did.
            BattleUnitRegistry.RefreshPlayerStats();
            Steps(5);
            Assert.Equal(renewed, !BattleWorld.World.Exists(first.Current));
        }
        // One more trajectory makes three of the two arrows; had the old ones stayed beside the
        // new, there would be more.
        Assert.Equal(3, arrows.Count);
    }

    /// <summary>An arrow that turns too wide goes round whoever stands still without end.</summary>
    [Theory]
    [InlineData(10053)]
    [InlineData(10055)]
    [InlineData(12051)]
    public void Arrows_hunt_with_the_strongest_tailwind_too(int whistle)
    {
        const int tailwind = 11095, inkPot = 20005, seconds = 10;
        Clear();
        SupplyManager.Instance.AddSupply(tailwind);
        WeaponManager.Instance.AddWeapon(whistle, true, null);
        BattleManager.DpsMeter.PlayerAddWeapon(whistle);
        BattleUnitRegistry.AddModifier(Stat.MaxHpRate, 1000);
        // Clear has removed the other enemies, so this one, 8 away, is what the arrows have to
        // find.
        EntityFactory.CreateEntity(inkPot, EcsMath.GetDirection(0) * 8, EntitySpawnKind.EnemyFollow);
        Steps(seconds * 60);
        // The bar is more than one full attack power per second, over ten times in all; arrows
        // that merely circle the target would not reach it.
        Assert.True(BattleManager.DpsMeter.GetWeaponDamage(whistle) > seconds * BattleUnitRegistry.PlayerStats.GetAp());
    }

    [Fact]
    public void The_last_level_of_a_supply_takes_the_place_of_those_before_it()
    {
        List<string> wrong = [];
        foreach (var (id, row) in ((SupplyCsvPlus)CsvAssistant.GetSupplyCsv()).SupplyDict.Where(pair => pair.Value.Supply_type != 0))
        {
            BattleManager.LearnSkill(id);
            // Checked right after learning and against the row's own value. If one level gives .1
            // and the next .2, the stat must then read .2, not .3.
            foreach (var (name, value) in row.Params!)
                if (!AttributeSet.TryGetStatId(name, out int stat) || MathF.Abs(BattleUnitRegistry.PlayerStats.GetStat(stat) - value!.ToFloat()) > .001f)
                    wrong.Add($"{row.Desc}: {name} is {BattleUnitRegistry.PlayerStats.GetStat(stat)} instead of {value}");
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The enemies are only marked here; the two steps give the world time to remove them.
    /// </summary>
    static void Clear()
    {
        foreach (var enemy in BattleWorld.World.All.With<CEntityEnemy>()) BattleWorld.World.Get<CDestroy>(enemy).Destroy = true;
        Steps(2);
    }

    static void Surround()
    {
        Clear();
        // Five enemies stand at each of eight distances from 1.5 to 8.5, and the angle moves on by
        // 137.5 each time, so weapons of short and long reach both find somebody.
        for (int i = 0; i < 40; i++)
            EntityFactory.CreateEntity(Nightcap, EcsMath.GetDirection(i * 137.5f) * (1.5f + i % 8), EntitySpawnKind.EnemyStone);
    }
}
