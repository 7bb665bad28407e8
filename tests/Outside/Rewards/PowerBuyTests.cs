/*
 * Tests the window that sells stamina for diamonds or an advert. Open hands it a callback that
 * counts closings in _closed, so a test can tell whether a click closed it. Missing diamonds lead
 * on to the window for missing material and from there to the shop.
 */
namespace Brimwold.Game.Tests;

public sealed class PowerBuyTests : RewardTest
{
    int _closed;

    /// <summary>
    /// The price follows the number already bought: 100 for the first, 300 for the third. After
    /// three the diamond part is hidden.
    /// </summary>
    [Theory]
    [InlineData(0, true, "x100")]
    [InlineData(2, true, "x300")]
    [InlineData(3, false, "x99999999")]
    public void It_is_dearer_each_time_until_there_is_no_more(int bought, bool isSold, string price)
    {
        User.Info.SetBuyLifeValueCount(bought);
        var window = Open();
        Assert.Equal((isSold, price), (window.diamondNode.Active, window.TextBtnOKCost.Text.Value));
    }

    [Fact]
    public void Who_has_too_few_diamonds_learns_how_many_are_missing()
    {
        User.SetDiamond(30);
        Click(Open().Button_Diamond);
        Assert.Equal(1, _closed);
        // The price is 100 and 30 are there, so 70 are missing.
        Assert.Equal(70, ((PopMaterialNeededPanelCtrl.MaterialNeededData)Find<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel)!.TransferData!).lackCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_way_to_the_diamonds_closes_the_window_that_would_hide_them()
    {
        // Sets all 63 bits below the sign, so no locked feature stands in the way of the jump.
        User.SetSystemUnlockMask(long.MaxValue);
        // Lies open beneath the purchase window and has to be closed by the jump as well.
        Windows.OpenUI(WindowID.OfflineEarningsUIPanel);
        Click(Open().Button_Diamond);
        Click(Find<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel)!.JumpCellParent.AllBelow<JumpCellCtrl>().First().JumpBtn);
        Assert.Empty(Windows.GetOpenIds());
    }

    [Theory]
    [InlineData(0, ETips.Tips_AdNotReady)]
    [InlineData(3, ETips.Tips_AdsCountEmpty)]
    public void Without_an_advert_it_tells_why_and_stays(int watched, ETips reason)
    {
        object? tip = null;
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, evt => tip = evt.GetObject(0));
        // Three adverts are allowed: with none watched the reason is that no advert is ready, with
        // three that the count is used up.
        PlayerPrefsManager.Instance.ApplyAdConfig(new() { VitalityAdTimes = 3 });
        PlayerPrefsManager.Instance.SetAdShowedCount(AdPlacement.ePowerBuy, watched);
        Click(Open().Button_Ads);
        Assert.Equal(reason, tip);
        Assert.Equal(0, _closed);
    }

    PowerBuyUICtrl Open() => Open<PowerBuyUICtrl>(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy, () => _closed++));
}
