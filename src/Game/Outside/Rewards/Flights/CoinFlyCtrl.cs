namespace Brimwold;

/// <summary>Gold, and whatever sounds like it.</summary>
public sealed class CoinFlyCtrl : ItemFlyCtrl
{
    protected override int StartSound => Const.Sound.Currency_Gold;
}
