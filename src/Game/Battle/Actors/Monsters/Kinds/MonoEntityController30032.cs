namespace Brimwold;

/// <summary>The Sandman: walks, and then dashes, spits a ring or calls others. Now and then a slow moon leaves it that never loses the hero.</summary>
public sealed class MonoEntityController30032 : HomingBoss
{
    const int STATE_CALL = 13;

    /// <summary>In seconds, and degrees a second.</summary>
    const float CallTime = 1, MoonPause = 20, FirstMoon = 5, MoonTurn = 90;

    WeaponData _moon = null!;
    float _moonWait = FirstMoon;

    protected override void OnInit()
    {
        base.OnInit();
        ShootFrom("glass");
        _moon = GetWeaponData("WeaponId4");
        foreach (int action in (int[])[STATE_SPIRIT_START, STATE_ROUNDFIRE, STATE_CALL]) Actions.Add(action, 10);
        CreateWalk(STATE_RANDOM);
        CreateDash(STATE_MOVE);
        CreateRing(STATE_MOVE);
        CreateCallState(STATE_CALL, CallTime, STATE_MOVE);
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Also while it is still coming.
        _moonWait -= deltaTime;
        if (!IsAwake) return;
        WindUp(_moonWait);
        if (_moonWait > 0) return;
        _moonWait += MoonPause;
        var (from, ahead) = Aim();
        _moon.Shoot(from, new BulletParam_TrackPlayer(0, MoonTurn, float.MaxValue, ahead));
    }
}
