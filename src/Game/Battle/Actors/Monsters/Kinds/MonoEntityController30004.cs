namespace Brimwold;

/// <summary>King Nod: stomps, punches, or throws its own head.</summary>
public sealed class MonoEntityController30004 : HeadThrowingBoss
{
    const int Head = 30005;

    protected override void OnInit()
    {
        base.OnInit();
        CreateThrowState(ACTION_THROWHEAD, Head);
    }

    protected override int NextAttack() => Rand.Chance(.5f) ? ACTION_THROWHEAD : ACTION_PUNCH_PRE;
}
