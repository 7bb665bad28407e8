using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>
/// A battle at its fullest: 1,000 monsters, 1,000 bullets, 500 drops and as many numbers as there may be, all in sight. It leaves no
/// garbage, and a frame time enough for the graphics card. A crowd as the game has them needs no graphics card.
/// </summary>
static class CrowdedBattle
{
    const int Most = 1000, Usual = 150, Coin = 110, Nightcap = 11001, Curler = 11002, Pellet = 100111, Scattergun = 10011;

    static readonly Lazy<(double Bytes, double Step, double Frame, double UsualFrame)> Costs = new(Measure);

    public static Figure MeasureGarbage() => new("battle-garbage", Costs.Value.Bytes, 0);
    public static Figure MeasureStep() => new("battle-step", Costs.Value.Step, 6);
    public static Figure MeasureFrame() => new("battle-frame", Costs.Value.Frame, 4);

    /// <summary>How many steps of plain arrays take as long.</summary>
    public static Figure MeasureUsualFrame() => new("battle-frame with sending, 150 monsters", Costs.Value.UsualFrame, 4.5);

    static (double, double, double, double) Measure()
    {
        MainScreen.Enter("""
            wait 2
            tap ButtonStart
            wait for ButtonPause
            wait 2
            """);
        // Nobody offers a skill, which would stop the battle.
        BattleManager.WaveManager!.SetStopFlushState(true);
        ItemWorld.World.Clear();
        double usual = Frames.MeasureAll(static () => Fill(Usual));
        var (bytes, frame) = Frames.Measure(static () => Fill(Most));
        double step = Frames.Measure(static () => Fill(Most), draws: false).Milliseconds;
        App.Stop();
        return (bytes, step, frame, usual);
    }

    /// <summary>Replaces whatever is over, and keeps everybody on his feet.</summary>
    /// <param name="crowd">As many monsters and bullets, half as many drops.</param>
    static void Fill(int crowd)
    {
        var world = BattleWorld.World;
        BattleManager.PlayerState!.SetInvincible(1);
        for (int missing = crowd - GoManager.EnemyCount; missing > 0; missing--)
        {
            var monster = EntityFactory.CreateEntity(missing % 3 == 0 ? Curler : Nightcap, Somewhere(), EntitySpawnKind.EnemyFollow)!;
            world.Get<CHp>(monster.Entity).Value = long.MaxValue / 2;
        }
        for (int missing = crowd - world.All.With<CBulletHero>().Count; missing > 0; missing--)
        {
            var direction = Maths.Direction(Rand.Float(0, 360));
            EntityFactory.CreateBullet(Pellet, AttributeSet.BuildPlayerWeaponStats(Scattergun), Somewhere(), true, new BulletParam_Straight(new(direction.X, 0, direction.Y)), 0);
        }
        for (int missing = crowd / 2 - ItemWorld.World.All.Count; missing > 0; missing--) EntityFactory.CreateItem(Somewhere(), Coin);
        for (int i = 0; i < 3; i++) BattleManager.CreateFloatingText(Somewhere(), Rand.Int(10, 200), FloatingTextType.DamageCrit);
    }

    static Vector3 Somewhere()
    {
        var away = Rand.Disc() * 10;
        return BattleManager.PlayerState!.Position + new Vector3(away.X, 0, away.Y);
    }
}
