/*
 * Moves 5000 entities along x in an EntityWorld apart from others. TestEntity.Start makes the
 * world, adds TestSystem and gives each entity the three components that the system's query asks
 * for; OnDestroy closes the world. The sign of mMoveSpeed is the direction, so it has to change
 * together with Rotation.
 */
using System.Numerics;

namespace Brimwold;

public record struct TestComponent(float mMoveSpeed);
public record struct Rotation(Quaternion Value);

/// <summary>Lets its entities swim from one side to the other, and turn there.</summary>
public sealed class TestSystem(EntityWorld world) : IEntitySystem
{
    const float Side = 30;

    /// <summary>
    /// Turns about the y axis by the same angle in opposite directions, as only the sign of y
    /// differs.
    /// </summary>
    internal static readonly Quaternion ToTheRight = new(0, -.82682866f, 0, -.56245387f), ToTheLeft = new(0, .82682866f, 0, -.56245387f);

    readonly Query _all = world.All.With<TestComponent, Translation, Rotation>();

    public void Update(float seconds)
    {
        foreach (var entity in _all)
        {
            // These are references, so the assignments below change the stored components and not
            // copies.
            ref var fish = ref world.Get<TestComponent>(entity);
            ref var place = ref world.Get<Translation>(entity);
            place.Value += Vector3.UnitX * fish.mMoveSpeed * seconds;
            if (MathF.Abs(place.Value.X) <= Side) continue;
            bool isRight = place.Value.X > 0;
            world.Get<Rotation>(entity).Value = isRight ? ToTheLeft : ToTheRight;
            // The side sets the sign; merely flipping it could trap a fish. At 30.1 speed 5
            // becomes -5, and it stays -5 if a short frame only brings it to 30.05.
            fish.mMoveSpeed = isRight ? -MathF.Abs(fish.mMoveSpeed) : MathF.Abs(fish.mMoveSpeed);
        }
    }
}

/// <summary>A crowd of them in a world of their own, to see what that costs.</summary>
public sealed class TestEntity : Component
{
    const int Count = 5000;

    public static EntityWorld? newWorld { get; private set; }

    protected override void Start()
    {
        var world = newWorld = new("CustomWorld");
        world.Add(new TestSystem(world));
        for (int i = 0; i < Count; i++)
        {
            var entity = world.Create();
            world.Add<TestComponent>(entity, new(Rand.Int(3, 10)));
            world.Add<Translation>(entity, new(new(Rand.Int(-20, 20), Rand.Int(-15, 15), Rand.Int(5, 100))));
            world.Add<Rotation>(entity, new(TestSystem.ToTheRight));
        }
    }

    protected override void OnDestroy()
    {
        newWorld?.Close();
        newWorld = null;
    }
}
