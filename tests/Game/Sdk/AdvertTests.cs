/*
 * Plays adverts through the view that a player would see, and checks what the game hears and pays.
 * The constructor sets up templates, modules, the advert slots and a login, and Show waits for an
 * advert, opens it and hands back its AdvertView. The tests then press the buttons of that view
 * and step the game before they read _heard or the vitality.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AdvertTests : NetTest
{
    readonly List<string> _heard = [];

    public AdvertTests()
    {
        GameTemplates.Register();
        ModuleManager.Instance.Init(2);
        AdsRequestHelper.Init();
        LogIn();
    }

    [Fact]
    public void WhoeverWatchesToTheEndIsRewardedAndTheNextAdvertComes()
    {
        var advert = Show();
        Assert.True(GameModules.IsPaused);
        StepUntil(() => advert.Done.Active);
        // The advert has run to its end, yet the reward waits for the press on Finish.
        Assert.Equal(["show"], _heard);
        advert.Finish.onClick!();
        // Nobody can ask for the next one before he has heard how this one ended.
        Assert.False(AdsPlatformHelper.TryShow(AdPlacement.eRevive, null, null, null, null));
        Steps(5);
        Assert.Equal(["show", "reward", "close"], _heard);
        Assert.Equal((false, 1), (GameModules.IsPaused, PlayerPrefsManager.Instance.GetAdjustTrackCount("RV")));
        Show();
    }

    [Fact]
    public void WhoeverLeavesEarlyIsAskedAndGetsNothing()
    {
        var advert = Show();
        string? left = advert.Left.Key;
        BackKey.Press();
        Steps(300);
        // The count stands still while the question is open, for 300 steps here, and goes on after
        // Stay.
        Assert.Equal((true, left), (advert.Early.Active, advert.Left.Key));
        advert.Stay.onClick!();
        Steps(120);
        Assert.NotEqual(left, advert.Left.Key);
        advert.Close.onClick!();
        advert.Leave.onClick!();
        Steps(5);
        Assert.Equal(["show", "close"], _heard);
    }

    [Fact]
    public void TheStatusTellsWhyThereIsNone()
    {
        Steps(120);
        Device.SimulateOffline = true;
        // There is one in each slot.
        for (int i = 0; i < 3; i++)
        {
            // Each advert that is left empties a slot, and without a network none comes back, so
            // the request after the third finds nothing.
            Show().Leave.onClick!();
            Steps(90);
        }
        _heard.Clear();
        Assert.False(AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out var status));
        Assert.Equal(AdShowStatus.eAdsNotLoaded, status);
        Assert.False(AdsPlatformHelper.TryShow(AdPlacement.ePowerBuy, null, null, () => _heard.Add("reward"), null));
        Device.SimulateOffline = false;
        StepUntil(() => AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out _));
        // With the count of shows set to 3 the status is eShowOff, although an advert is there
        // again.
        AdsPlatformHelper.SetAdsShowTimes(AdPlacement.ePowerBuy, 3);
        AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out status);
        Assert.Equal((AdShowStatus.eShowOff, 0), (status, _heard.Count));
    }

    /// <summary>The window that offered it may be closed by then, by a new day or a lost session.</summary>
    [Fact]
    public void WhatWasWatchedIsPaidAlsoWhenNobodyWaitsForItAnyMore()
    {
        StepUntil(() => AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out _));
        QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy));
        QevGame.UI.TryGetUI(WindowID.PowerBuyPanel, out var window);
        ((PowerBuyUICtrl)window!).Button_Ads.onClick!();
        var advert = Assert.IsType<AdvertView>(SdkDialog.Current);
        // From here no window is left to take the reward, so the vitality must come without it.
        QevGame.UI.CloseUI(WindowID.PowerBuyPanel);
        StepUntil(() => advert.Done.Active);
        int before = Currency.GetVitality();
        Logged = [];
        advert.Finish.onClick!();
        StepUntil(() => Currency.GetVitality() == before + Constant.VitalityAdGetCount);
        Steps(120);
        Assert.DoesNotContain(Logged, static entry => entry.Kind >= LogKind.Error);
    }

    AdvertView Show()
    {
        _heard.Clear();
        // Offline this gets through only while a slot still holds an advert.
        StepUntil(() => AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out _));
        Assert.True(AdsPlatformHelper.TryShow(AdPlacement.ePowerBuy, () => _heard.Add("show"), null, () => _heard.Add("reward"), () => _heard.Add("close")));
        return Assert.IsType<AdvertView>(SdkDialog.Current);
    }
}
