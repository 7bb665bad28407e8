using System.Diagnostics;
using System.Numerics;
using Brimwold.Arena;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>
/// A frame of the arena at its fullest: 500 walkers, 1,000 shots, 200 floating numbers and 20 particle effects, all in sight. It must
/// leave no garbage, and leave time for the graphics card.
/// </summary>
static class CrowdedArena
{
    const int Walkers = 500, Shots = 1000, Numbers = 200, Sparks = 20, Warmup = 600, Rounds = 300;

    public static Figure MeasureGarbage() => new("arena garbage", Measure().Garbage, 0);
    public static Figure MeasureTime() => new("arena ms", Measure().Time, 16.6);

    static (double Garbage, double Time) Measure()
    {
        Offscreen.Start(new AppOptions { Content = FolderFiles.Find() });
        Rand.Seed(1);
        ArenaScene.Start();
        var battle = Scene.Roots[0].Get<Battle>()!;
        for (int i = 0; i < Sparks; i++)
            new Node("Sparks", battle.Node) { LocalPosition = battle.Hero.Node.Position + new Vector3(i % 5 * 4 - 8, 0, i / 5 * 8 - 12) }
                .Add(new Particles { Picture = "ConfettiScrap", Size = .4f, Speed = 3, Rate = 20, Order = (int)Layer.Above });
        var sent = new double[Rounds]; var up = new double[Rounds]; var (garbage, times) = (new double[Rounds], new double[Rounds]);
        Offscreen.Save("/tmp/arena/bench0.png", 1080, 1920);
        for (int i = -Warmup; i < Rounds; i++)
        {
            Fill(battle);
            long before = GC.GetAllocatedBytesForCurrentThread();
            var watch = Stopwatch.GetTimestamp();
            App.Step(Time.Step, () => { if (i>=0) up[i] = Stopwatch.GetElapsedTime(watch).TotalMilliseconds; Batch.Sent=Batch.Quads=Batch.Runs=0; Stage.Show(36, 64); if (i>=0) sent[i]=Batch.Sent; });
            if (i < 0) continue;
            times[i] = Stopwatch.GetElapsedTime(watch).TotalMilliseconds;
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Offscreen.Save("/tmp/arena/bench.png", 1080, 1920);
        Console.WriteLine(string.Join(" ", garbage.Take(130)));
        Console.WriteLine($"all {times.Min()} {Median(times)} sent {sent.Min()} {Median(sent)} quads {Batch.Quads} runs {Batch.Runs} update {up.Min()} {Median(up)}");
        App.Stop();
        return (Median(garbage), Median(times));
    }

    static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);

    static void Fill(Battle battle)
    {
        var (world, hero) = (battle.World, battle.Hero);
        hero.Heal(100);
        for (int missing = Walkers - battle.Monsters.Count; missing > 0; missing--)
        {
            var kind = missing % 3 == 0 ? MonsterKind.Curler : MonsterKind.Nightcap;
            world.Add(world.Create(), new Monster { Kind = kind, Body = battle.Bodies.Lend(kind, hero.Place + Rand.Disc() * 10), Health = float.MaxValue });
        }
        for (int missing = Shots - world.All.With<Shot>().Count; missing > 0; missing--)
        {
            var (sin, cos) = MathF.SinCos(Rand.Float(0, MathF.Tau));
            world.Add(world.Create(), new Shot { Start = hero.Place, Direction = new(cos, sin), Way = Rand.Float(0, Shot.Range), LastHit = float.MaxValue });
        }
        for (int missing = Numbers - world.All.With<Number>().Count; missing > 0; missing--)
            world.Add(world.Create(), new Number { Value = Rand.Int(10, 200), Place = hero.Place + Rand.Disc() * 10 });
    }
}
