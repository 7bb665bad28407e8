namespace Brimwold;

/// <summary>Headmaster Hush: walks, spits a ring, and takes a breath.</summary>
public sealed class MonoEntityController30030 : HomingBoss
{
    const int STATE_IDLE = 20;
    const float RestTime = 1;

    protected override void OnInit()
    {
        base.OnInit();
        ShootFrom("muzzle");
        CreateWalk(STATE_ROUNDFIRE);
        CreateRing(STATE_IDLE);
        CreatePause(STATE_IDLE, RestTime, STATE_MOVE);
    }
}
