/*
 * Checks the ray, sphere, box and capsule queries of QevPhysics, and the capsule's movement,
 * against a wall and a ball. The constructor sets up both before each test, on layers 1 and 2, so
 * that a mask of 1 << layer picks one of them and -1 picks both. Results are rounded before they
 * are compared.
 */
using System.Numerics;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class PhysicsTests : GameTest
{
    /// <summary>A wall whose front stands at x = 5, and a ball behind it.</summary>
    public PhysicsTests()
    {
        Add(new(6, 0, 0), new(1, 10, 10), 0, layer: 1);
        // No half size and a radius of 2 make a ball, whose near side is at 20 - 2 = 18.
        Add(new(20, 0, 0), default, 2, layer: 2);
    }

    [Fact]
    public void Each_query_meets_the_surface()
    {
        var right = Vector3.UnitX;
        Assert.Equal([5f, 18f], QevPhysics.RaycastAll(default, right, 100, -1).Select(static hit => Round(hit.Point).X));
        // The NaN in the start counts as 0, and the mask leaves out the wall, so the ray reaches
        // the ball.
        Assert.True(QevPhysics.Raycast(new(0, float.NaN, 0), right, float.PositiveInfinity, 1 << 2, out var ball));
        Assert.Equal((new Vector3(18, 0, 0), -right), (Round(ball.Point), Round(ball.Normal)));
        // The wall is 5 away, out of reach for a length of 4.
        Assert.False(QevPhysics.Raycast(default, right, 4, -1, out _));
        Assert.False(QevPhysics.Raycast(default, -right, 100, -1, out _));

        Assert.True(QevPhysics.SphereCast(new(0, 3, 0), 1.5f, right, out var sphere, 100, 1 << 1));
        // The centre stops one radius before the wall, at 5 - 1.5 = 3.5, while the point lies on
        // the wall itself.
        Assert.Equal((new Vector3(5, 3, 0), 3.5f), (Round(sphere.Point), Round(sphere.Distance)));
        Assert.Equal(3, Round(QevPhysics.BoxCastAll(default, new(2), right, Quaternion.Identity, 100, -1)[0].Distance));
        // Turned by 45 degrees, the box leads with its edge, √(2² + 2²) ≈ 2.828 from the centre,
        // so it gets only about 2.172 far.
        float diagonal = MathF.Sqrt(8);
        Assert.Equal(Round(5 - diagonal), Round(QevPhysics.BoxCastAll(default, new(2), right, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 4), 100, -1)[0].Distance));
        // The capsule reaches from 0 to 2 and its radius adds 1, so 5 - 3 = 2 are left.
        Assert.Equal(2, Round(QevPhysics.CapsuleCastAll(default, new(2, 0, 0), 1, right, 100, -1)[0].Distance));
    }

    /// <summary>
    /// The move keeps the height of its start and ignores that of its goal. The lift at the ball
    /// follows from the contact: the centres are then 1 + 2 = 3 apart and differ by 1 in height, so
    /// the normal rises by 1/3, and 1 becomes 1.333.
    /// </summary>
    [Fact]
    public void A_capsule_stops_or_slides_at_its_height()
    {
        Assert.Equal(new(-3, 1, 2), QevPhysics.CapsuleMove(new(0, 1, 0), new(-3, 9, 2), 2, 1, -1, false, null, 0));
        var hits = new List<RayHit>();
        // With true the capsule stops: 5 less the radius of 1 is 4, and a gap of .005 keeps it off
        // the wall.
        Assert.Equal(new(3.995f, 1, 0), Round(QevPhysics.CapsuleMove(new(0, 1, 0), new(9, 1, 0), 2, 1, -1, true, hits, .1f)));
        Assert.Single(hits);
        // Where the ball leans, it lifts what stops at it.
        Assert.Equal(1.333f, Round(QevPhysics.CapsuleMove(new(10, 1, 0), new(20, 1, 0), 0, 1, 1 << 2, true, null, 0).Y));
        // With false it slides: x is held at the wall while z still comes to about 4.
        var slid = QevPhysics.CapsuleMove(new(0, 1, 0), new(8, 1, 4), 2, 1, -1, false, hits, .1f);
        Assert.InRange(slid.X, 3.9f, 4);
        Assert.InRange(slid.Z, 3.9f, 4.1f);

        // A corner that it is driven into.
        Add(new(0, 0, 6), new(10, 10, 1), 0, layer: 1);
        // The second wall has its front at z = 5, so both ways end near 4. Sliding along one wall
        // must not push the capsule into the other.
        var cornered = QevPhysics.CapsuleMove(new(0, 1, 0), new(8, 1, 9), 2, 1, -1, false, null, .1f);
        Assert.True(cornered is { X: < 4.01f, Y: 1, Z: < 4.01f }, $"{cornered}");
    }

    static void Add(Vector3 at, Vector3 half, float radius, int layer) =>
        new Node("solid") { Position = at, Layer = layer }.Add(new Collider { HalfSize = half, Radius = radius });

    static Vector3 Round(Vector3 value) => new(Round(value.X), Round(value.Y), Round(value.Z));
    /// <summary>
    /// Adding 0 turns a rounded -0 into 0.
    /// </summary>
    static float Round(float value) => MathF.Round(value, 3) + 0;
}
