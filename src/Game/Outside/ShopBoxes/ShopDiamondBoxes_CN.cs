namespace Brimwold.UI;

// The boxes as China has them. The small one has no odds where the law does not ask for them either.
public sealed class ShopDiamondBoxSmallCtrl_CN : ShopDiamondBoxSmallCtrl
{
    protected override object Odds => new RatePanelArgs(Box.Row);
    protected override bool HidesAdvert => true;
}

public sealed class ShopDiamondBoxLargeCtrl_CN : ShopDiamondBoxLargeCtrl
{
    protected override object Odds => new RatePanelArgs(Box.Row);
    protected override bool TellsOdds => true;
    protected override bool HidesAdvert => true;
}

public sealed class ShopDiamondBoxTenCtrl_CN : ShopDiamondBoxTenCtrl
{
    protected override object Odds => new RatePanelArgs(Box.Row);
    protected override bool TellsOdds => true;
}
