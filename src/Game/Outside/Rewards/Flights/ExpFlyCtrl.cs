/*
 * Flies as ItemFlyCtrl does, starting with the gold sound.
 */
namespace Brimwold;

/// <summary>Experience.</summary>
public sealed class ExpFlyCtrl : ItemFlyCtrl
{
    protected override int StartSound => Const.Sound.Currency_Gold;
}
