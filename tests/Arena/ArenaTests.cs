/*
 * Plays the whole arena battle headlessly: input is fed in as a player's fingers and keys would
 * give it, steps are counted, and the state of the battle is read back. The constructor and the
 * determinism test go through Begin, which starts the app, seeds chance and starts the scene. Log
 * entries above Info gather in a list from construction on, and Dispose fails the test if there
 * are any, so a test can fail although its own checks held.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena.Tests;

/// <summary>The battle from its first moment on, with the real content, but without a picture.</summary>
public sealed class ArenaTests : IDisposable
{
    readonly List<LogEntry> _errors = [];

    public ArenaTests()
    {
        Log.Output = TextWriter.Null;
        Log.Written += Note;
        Begin();
    }

    /// <summary>
    /// Looked up afresh on each use, so after a restart it gives the new battle. A test that needs
    /// the old one must keep it in a variable.
    /// </summary>
    static Battle Battle => Scene.Roots.Select(root => root.Get<Battle>()).First(battle => battle != null)!;

    [Fact]
    public void Hero_goes_where_the_player_steers_and_stops_when_he_lets_go()
    {
        Input.KeyDown(Key.D);
        AssertMoves(new(5, 0));
        Input.KeyUp(Key.D);
        AssertMoves(default);

        Input.PointerDown(1, new(700, 500));
        Input.PointerMove(1, new(700, 700));
        AssertMoves(new(0, 5));
        // The stick came along, so a short way back is enough to turn round.
        Input.PointerMove(1, new(700, 580));
        // The finger is still 80 below where it was first put down, so a stick with a fixed centre
        // would keep the hero going towards positive y.
        AssertMoves(new(0, -5));
        Input.PointerUp(1, new(700, 580));
        AssertMoves(default);
    }

    [Fact]
    public void Same_chance_and_same_hands_make_the_same_battle()
    {
        var courses = new string[2];
        // The ref makes += write into the array itself; both entries start as null, which +=
        // treats as empty text.
        foreach (ref var course in courses.AsSpan())
        {
            Begin();
            Input.PointerDown(1, new(540, 400));
            for (int i = 0; i < 1800; i++)
            {
                // The finger circles at radius 90. 1800 steps reach an angle of 20 radians, a
                // little over three turns, so the hero is steered in all directions.
                var (sin, cos) = MathF.SinCos(i / 90f);
                Input.PointerMove(1, new Vector2(540, 400) + new Vector2(cos, sin) * 90);
                App.Step();
            }
            foreach (var monster in Battle.Monsters) course += Battle.World.Get<Monster>(monster).Body.Place;
            course += $"{Battle.Hero.Place} {Battle.Hero.Health} {Battle.Score.Kills} {Battle.Score.Experience}";
        }
        // Without a kill, two equal courses would say little about the fighting.
        Assert.NotEqual(0, Battle.Score.Kills);
        Assert.Equal(courses[0], courses[1]);
    }

    [Fact]
    public void Pellet_hits_as_many_as_it_can_go_through_and_nobody_twice()
    {
        // ToArray lets the three monsters enter once; a lazy query would let new ones in whenever
        // it is read.
        var row = new[] { 2f, 3, 4 }.Select(x => Monster.Enter(Battle, MonsterKind.Bruiser, Battle.Hero.Place + new Vector2(x, 8))).ToArray();
        Battle.World.Add(Battle.World.Create(), new Shot { Start = Battle.Hero.Place + new Vector2(0, 8), Direction = Vector2.UnitX, Harm = 100, Hits = 2 });
        Steps(40);
        var lost = row.Select(monster => MonsterKind.Bruiser.Health - Battle.World.Get<Monster>(monster).Health).ToArray();
        // If the pellet struck the first monster twice, both its hits would be used up and the
        // second would have lost 0, below the 90 asked for.
        Assert.InRange(lost[0], 90, 220);
        Assert.InRange(lost[1], 90, 220);
        Assert.Equal(0, lost[2]);
    }

    [Fact]
    public void One_number_at_a_time_tells_of_all_harm()
    {
        // Out of the reach of the gun, which goes on shooting at others.
        var monster = Monster.Enter(Battle, MonsterKind.Bruiser, Battle.Hero.Place + new Vector2(0, 16));
        var told = new List<int>();
        var numbers = Battle.World.All.With<Number>();
        for (int i = 0; i < 60; i++)
        {
            // For half a second, ten times 7.
            if (i < 30 && i % 3 == 0) Battle.World.Get<Monster>(monster).Harm += 7;
            App.Step();
            foreach (var number in numbers)
                if (Battle.World.Get<Number>(number) is { Age: 0 } fresh && fresh.Place.Y > Battle.Hero.Place.Y + Shot.Range + 3) told.Add(fresh.Value);
        }
        // The sum is the full 70. The hit at step 0 shows at once as 7, the six at steps 3 to 18
        // are gathered into 42, and those at 21, 24 and 27 into 21.
        Assert.Equal([7, 42, 21], told);
    }

    [Fact]
    public void What_lies_near_flies_to_the_hero()
    {
        Loot.Drop(Battle.World, LootKind.Coin, Battle.Hero.Place + new Vector2(2, 0));
        Loot.Drop(Battle.World, LootKind.Green, Battle.Hero.Place + new Vector2(0, 2));
        Loot.Drop(Battle.World, LootKind.Coin, Battle.Hero.Place + new Vector2(8, 0));
        Steps(90);
        // The coin 8 away must stay where it lies, or there would be more gold than the 5 of the
        // near one.
        Assert.Equal((5, 2, 1), (Battle.Score.Gold, Battle.Score.Level, Battle.Score.Experience));
    }

    [Fact]
    public void When_the_hero_falls_asleep_his_shift_begins_anew()
    {
        var first = Battle;
        Steps(300);
        first.Hero.Hurt(1000);
        Steps(360);
        Assert.NotSame(first, Battle);
        Assert.Equal(0, first.World.All.Count);
        Assert.False(Battle.Hero.IsDown);
        Assert.InRange(Battle.Clock, 0, 5);
    }

    /// <summary>
    /// The app stops while Note still listens, so errors during the stop count too. The check comes
    /// last because it may throw.
    /// </summary>
    public void Dispose()
    {
        App.Stop();
        Log.Written -= Note;
        Assert.Empty(_errors);
    }

    static void Begin()
    {
        App.Start(new AppOptions { Content = FolderFiles.Find() });
        // Seeded before the scene starts, so that whatever the scene draws while starting is
        // repeatable as well.
        Rand.Seed(1);
        ArenaScene.Start();
        App.Step();
    }

    /// <summary>
    /// One step passes unmeasured so that new input can take hold. The six after it are a tenth of
    /// a second, so a speed of 5 must move him .5, within .01.
    /// </summary>
    static void AssertMoves(Vector2 speed)
    {
        App.Step();
        var from = Battle.Hero.Place;
        Steps(6);
        Assert.Equal(0, Vector2.Distance(speed / 10, Battle.Hero.Place - from), .01f);
    }

    static void Steps(int count)
    {
        for (int i = 0; i < count; i++) App.Step();
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind > LogKind.Info) _errors.Add(entry);
    }
}
