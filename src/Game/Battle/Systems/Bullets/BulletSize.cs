namespace Brimwold;

/// <summary>How large a bullet is while it grows or shrinks.</summary>
static class BulletSize
{
    /// <summary>A monster's reaches no further than it is seen. The hero's own fire burns to its end: nobody minds that.</summary>
    /// <param name="part">Of its whole size, 0 to 1.</param>
    public static void Resize(this EntityWorld world, Entity entity, float part)
    {
        var stats = world.Get<CBulletPropertyData>(entity).BulletStats;
        world.Get<CBulletTransformData>(entity).Scale = stats.ShapeRate * part;
        if (world.Get<CCamp>(entity).Value == Camp.Monster) world.Get<CBulletShapeData>(entity).CircleRadius = stats.ShapeRadius * part;
    }
}
