/*
 * Enters a chapter, puts the hero on a chosen spot and checks how its walls bear on the camera, on
 * him and on monsters. Stand does the common part: it stops the waves and moves the hero once the
 * map has run for two steps. The tests then step on and compare places.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MapTests : BattleTest
{
    /// <summary>
    /// In chapter 1 the camera goes wherever the hero goes, in chapter 4 it is held sideways only,
    /// and in chapter 8 both ways. There the limits above and below differ: 9 and -11.2.
    /// </summary>
    [Theory]
    [InlineData(1, 100, -100, 100, -100)]
    [InlineData(4, 13, -100, 4.75f, -100)]
    [InlineData(8, 15, 18, 6.75f, 9)]
    [InlineData(8, -15, -18, -6.75f, -11.200001f)]
    public void The_camera_follows_the_hero_up_to_the_walls(int chapter, float x, float z, float cameraX, float cameraZ)
    {
        Stand(chapter, x, z);
        InGameCameraCtrl.Instance!.SetSizeImmediately(20);
        Steps(2);
        Assert.Equal(new(cameraX, cameraZ), InGameCameraCtrl.Instance.Node.Ground);
    }

    [Fact]
    public void Whom_one_fights_is_in_sight_before_he_comes()
    {
        Stand(7, 0, 0);
        var camera = InGameCameraCtrl.Instance!;
        camera.SetSizeImmediately(21);
        var boiler = EntityFactory.CreateEntity(30036, new(0, 0, 7), EntitySpawnKind.EnemyFollow)!;
        Steps(100);
        // This is how far the boss's top lies above the middle of the view. The camera may rise
        // for it, but by no more than half its height from the hero at 0, and it must sink back
        // once the boss is gone.
        float above = BattleManager.BossFight.Covered()!.Value.Top - camera.Node.Ground.Y;
        Assert.InRange(above, 0, .65f * camera.BoundaryHeight);
        Assert.InRange(-camera.Node.Ground.Y, -camera.BoundaryHeight / 2, 0);

        Go2Ecs.DestroyEntityByGoIndex(boiler.Index);
        Steps(400);
        Assert.Equal(0, camera.Node.Ground.Y, .1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-3)]
    public void Nobody_walks_through_a_stall_however_far_from_home(int tile)
    {
        const float middle = 9, front = 11.8f;
        // The map is expected to repeat every 40 units, so tile -3 begins at -120 and has its
        // stall at the same place within.
        float street = 40 * tile;
        Stand(2, street + middle, street + front - 4);
        BattleManager.PlayerState!.SetMoveDirection(Vector3.UnitZ);
        Steps(180);
        Assert.InRange(BattleManager.PlayerState.Position.Z, street + front - 2, street + front);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_left_behind_does_not_turn_up_in_a_wall()
    {
        Stand(12, 0, 26);
        var monster = EntityFactory.CreateEntity(11001, new(0, 0, -26), EntitySpawnKind.EnemyFollow)!;
        Steps(2);
        // The monster is 52 away from the hero and may walk a little, but must not be carried to
        // his other side, where this chapter could have a wall.
        Assert.InRange(monster.Root.Position.Z, -26, -25);
    }

    static void Stand(int chapter, float x, float z)
    {
        Enter(chapter);
        Steps(2);
        BattleManager.WaveManager!.SetStopFlushState(true);
        GoManager.PlayerData!.Root.Position = new(x, 0, z);
        Steps(2);
    }
}
