/*
 * Flies as ItemFlyCtrl does, with the diamond sound at the start.
 */
namespace Brimwold;

/// <summary>Diamonds.</summary>
public sealed class DiamondFlyCtrl : ItemFlyCtrl
{
    protected override int StartSound => Const.Sound.Currency_Diamond;
}
