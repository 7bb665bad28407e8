namespace Brimwold;

/// <summary>Sleeper Train: walks, dashes or spits a ring. Each walk ends in a dash.</summary>
public sealed class MonoEntityController30031 : HomingBoss
{
    protected override int GetDefaultStateID() => STATE_RANDOM;

    protected override void OnInit()
    {
        base.OnInit();
        ShootFrom("mouth");
        foreach (int action in (int[])[STATE_MOVE, STATE_SPIRIT_START, STATE_ROUNDFIRE]) Actions.Add(action, 10);
        CreateWalk(STATE_SPIRIT_START);
        CreateDash(STATE_RANDOM);
        CreateRing(STATE_RANDOM);
    }
}
