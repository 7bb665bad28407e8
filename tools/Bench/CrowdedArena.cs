using System.Numerics;
using Brimwold.Arena;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>
/// A frame of the arena at its fullest: 500 walkers, 1,000 shots, 200 floating numbers and 20 particle effects, all in sight. It leaves
/// no garbage, and time enough for the graphics card.
/// </summary>
static class CrowdedArena
{
    const int Walkers = 500, Shots = 1000, Numbers = 200, Sparks = 20;

    static readonly Lazy<(double Bytes, double Milliseconds)> Frame = new(Measure);

    public static Figure MeasureGarbage() => new("arena-garbage", Frame.Value.Bytes, 0);
    public static Figure MeasureTime() => new("arena-frame", Frame.Value.Milliseconds, 16.6);

    static (double, double) Measure()
    {
        Offscreen.Start(new AppOptions { Content = FolderFiles.Find() });
        Rand.Seed(1);
        ArenaScene.Start();
        var battle = Scene.Roots[0].Get<Battle>()!;
        for (int i = 0; i < Sparks; i++)
            new Node("Sparks", battle.Node) { LocalPosition = battle.Hero.Node.Position + new Vector3(i % 5 * 4 - 8, 0, i / 5 * 8 - 12) }
                .Add(new Particles { Picture = "ConfettiScrap", Size = .4f, Speed = 3, Rate = 20, Order = (int)Layer.Above });

        var frame = Frames.Measure(() => Fill(battle));
        App.Stop();
        return frame;
    }

    /// <summary>Replaces whatever is over, and keeps everybody on his feet.</summary>
    static void Fill(Battle battle)
    {
        var (world, hero) = (battle.World, battle.Hero);
        hero.Heal(float.MaxValue);
        for (int missing = Walkers - battle.Monsters.Count; missing > 0; missing--)
            Monster.Enter(battle, missing % 3 == 0 ? MonsterKind.Curler : MonsterKind.Nightcap, hero.Place + Rand.Disc() * 10, strength: 1e9f);
        for (int missing = Shots - world.All.With<Shot>().Count; missing > 0; missing--)
            world.Add(world.Create(), new Shot { Start = hero.Place, Direction = Maths.Direction(Rand.Float(0, 360)), Way = Rand.Float(0, Shot.Range), LastHit = float.MaxValue });
        for (int missing = Numbers - world.All.With<Number>().Count; missing > 0; missing--)
            world.Add(world.Create(), new Number { Value = Rand.Int(10, 200), Place = hero.Place + Rand.Disc() * 10 });
    }
}
