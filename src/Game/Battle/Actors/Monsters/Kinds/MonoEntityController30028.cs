namespace Brimwold;

/// <summary>Favourite Head: bites whom it meets on its way, and no more.</summary>
public sealed class MonoEntityController30028 : ReturningHead
{
    protected override string Flight => "Bullet_01";
}
