namespace Brimwold.Server;

/// <summary>Stamina grows with time up to its maximum. The game counts by the same rule.</summary>
static class Stamina
{
    public static void Refill(Visit visit)
    {
        var life = visit.Player.Life;
        // The computer's clock may have been put back.
        life.LifeTimestamp = Math.Min(life.LifeTimestamp, visit.Now);
        if (life.Value >= life.MaxValue) return;
        ulong points = (visit.Now - life.LifeTimestamp) / Constant.VitalityRecoveryDuration;
        life.Value = (uint)Math.Min(life.Value + points, life.MaxValue);
        life.LifeTimestamp += points * Constant.VitalityRecoveryDuration;
    }

    public static void Set(Visit visit, uint value)
    {
        var life = visit.Player.Life;
        // From full on, time counts anew.
        if (life.Value >= life.MaxValue) life.LifeTimestamp = visit.Now;
        life.Value = value;
    }
}
