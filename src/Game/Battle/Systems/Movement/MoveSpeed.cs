namespace Brimwold;

static class MoveSpeed
{
    /// <summary>How fast a monster goes at present, in units a second.</summary>
    public static float SpeedOf(this EntityWorld world, Entity entity)
    {
        ref readonly var property = ref world.Get<CEntityProperty>(entity);
        float speed = property.EntityStats.MoveSpeed * world.Get<CDebuffDeceleration>(entity).GetRate * world.Get<CBuffAcceleration>(entity).GetRate;
        return speed > property.MoveSpeedLimit ? property.MoveSpeedLimit : speed;
    }
}
