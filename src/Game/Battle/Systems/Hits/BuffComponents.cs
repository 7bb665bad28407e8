namespace Brimwold;

/// <summary>Loses <paramref name="Value"/> health in each interval.</summary>
/// <param name="WeaponId">Who gets the credit; 0 for nobody.</param>
public record struct CDebuffBleed(int WeaponId, float Interval, int Value);

/// <param name="Time">Seconds that are left.</param>
/// <param name="IntervalCounter">Seconds to the next loss.</param>
public record struct CDebuffBleedParam(float Time, float IntervalCounter);

/// <summary>Three ways to be slowed down, each with the seconds that are left.</summary>
public record struct CDebuffDeceleration(
    float ForceFiledTime, float ForceFiledRate, float PendantTime, float PendantRate, float BleedTime, float BleedRate)
{
    public readonly float GetForceFiledRate => ForceFiledTime > 0 ? ForceFiledRate : 1;
    public readonly float GetPendantRate => PendantTime > 0 ? PendantRate : 1;
    public readonly float GetBleedRate => BleedTime > 0 ? BleedRate : 1;
    public readonly float GetRate => GetForceFiledRate * GetPendantRate * GetBleedRate;
}

public record struct CBuffAcceleration(float Time, float Rate)
{
    public readonly float GetRate => Time > 0 ? Rate : 1;
}

/// <summary>Rushes ahead for a while, again and again.</summary>
public record struct CBuffIntermittentCharge(float CdTime, float DuringTime, float Rate);

public record struct CBuffIntermittentChargeParam(float CdTime);
