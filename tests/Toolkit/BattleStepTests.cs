/*
 * Enters a battle and checks single rules of it: hints on skills, the spread of shots, directions,
 * bullets per frame and where crates may appear. Enter must come before the battle's managers are
 * used. Time passes only through Steps, so counts per frame are exact.
 */
using System.Numerics;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class BattleStepTests : BattleTest
{
    [Fact]
    public void A_supply_that_serves_two_weapons_hints_at_the_one_in_hand()
    {
        const int coffee = 11011, socks = 11031;
        Enter();
        var skills = BattleManager.SkillLearn!;
        Assert.Equal([(0, 1)], skills.GetEvolveLinks([socks, coffee]));
        skills.LearnSkill(coffee);
        Assert.Empty(skills.GetEvolveLinks([coffee + 1]));
    }

    [Fact]
    public void The_shots_of_a_volley_part()
    {
        Enter();
        // Three shots must give three different sets of parameters; equal ones would fly as one.
        Assert.Equal(3, EntityFactory.GetLauncherCreator(10011).GetLauncherParams(3, default).Distinct().Count());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(200)]
    public void Directions_and_turns_agree(float angle)
    {
        var (way, place) = (EcsMath.GetDirection(angle), new Vector3(4, 0, -7));
        Assert.InRange(Vector3.Distance(way, Vector3.Transform(Vector3.UnitZ, EcsMath.RotateToDirection(way))), 0, .001f);
        // The matrix leads into a space whose origin is the place and whose X axis is the way, so
        // a point 3 ahead lands at 3 on X.
        Assert.InRange(Vector3.Distance(3 * Vector3.UnitX, Vector3.Transform(place + 3 * way, EcsMath.GetMatrix(way, place))), 0, .001f);
    }

    /// <summary>A burst of forty comes in three frames, and none of it after the battle.</summary>
    [Fact]
    public void Many_volleys_are_spread_over_some_frames()
    {
        Enter();
        Steps(2);
        var weapon = AttributeSet.BuildPlayerWeaponStats(10011);
        int bullet = CsvAssistant.GetWeaponCsv().GetRowByKey(10011)!.BulletID;
        for (int i = 0; i < 40; i++) FlushHostManager.Instance.AddHostBullet(1, bullet, new(30, 0, 30), weapon, isPlayerFire: true);
        List<int> flying = [Flying];
        for (int i = 0; i < 4; i++)
        {
            Steps(1);
            flying.Add(Flying);
        }
        // Differences between neighbouring counts give the new bullets of each frame: 15, 15 and
        // 10 make the 40, and the fourth frame adds none.
        Assert.Equal([15, 15, 10, 0], flying.Zip(flying.Skip(1), static (before, after) => after - before));
    }

    [Fact]
    public void Crates_could_stand_near_the_hero_but_not_before_his_eyes()
    {
        Enter();
        BattleManager.PlayerState!.SetPosition(new(130, 0, -20));
        var (eyes, places) = (InGameCameraCtrl.Instance!, BattleManager.WaveManager!.GetFlushPos());
        Assert.NotEmpty(places);
        Assert.All(places, place =>
        {
            // The hero stands at X 130 and Z -20. On both axes a crate is at least half the
            // visible size away from him, which puts it out of view, and at most 50.
            Assert.InRange(Math.Abs(place.X - 130), eyes.BoundaryWidth / 2, 50);
            Assert.InRange(Math.Abs(place.Z + 20), eyes.BoundaryHeight / 2, 50);
        });
    }

    /// <summary>
    /// Counts bullets in the whole world, whoever fired them.
    /// </summary>
    static int Flying => BattleWorld.World.All.With<CBulletShapeData>().Count;

    [Fact]
    public void The_frame_counter_settles()
    {
        var counter = new Node("Frames").Add<FPSDisplay>();
        Steps(120);
        // At 60 frames a second one frame lasts 1000 / 60, or 16.7 ms.
        Assert.Equal("16.7 ms (60 fps)", counter.Value);
        counter.Node.Destroy();
    }
}
