/*
 * Gives each of its two heads a throw state made by the base class, and answers every request for
 * the next attack with a weighted draw between them.
 */
namespace Brimwold;

/// <summary>King Nod, Wide Awake: stomps, or throws one of its two heads.</summary>
public sealed class MonoEntityController30026 : HeadThrowingBoss
{
    const int ACTION_THROWHEAD2 = 11, SpareHead = 30027, FavouriteHead = 30028;

    readonly WeightRandomCount _throws = new(2);

    protected override float RestTime => 2;
    protected override float DashSpeed => 3.5f;
    protected override float JumpSpeed => 1.2f;

    protected override void OnInit()
    {
        base.OnInit();
        CreateThrowState(ACTION_THROWHEAD, SpareHead);
        CreateThrowState(ACTION_THROWHEAD2, FavouriteHead);
        // Whatever is drawn here needs a state, so a new entry also needs its own
        // CreateThrowState.
        _throws.Add(ACTION_THROWHEAD, 10);
        _throws.Add(ACTION_THROWHEAD2, 10);
    }

    protected override int NextAttack() => _throws.GetRandom();
}
