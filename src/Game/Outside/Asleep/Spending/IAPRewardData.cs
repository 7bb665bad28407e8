/*
 * Describes the event that counts paid money. Total puts the amount, joined with its currency
 * sign, into a translated sentence. ActivityID picks the panel, the announcement and the icon, and
 * an id without a case falls back to the common ones. The three switches name the same seasons, so
 * a new season needs a case in each of them.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>Counts what is paid for.</summary>
public sealed class IAPRewardData : SpendingEvent
{
    public string PriceSignal { get; set; } = "$";

    /// <summary>The sign of the currency stands before the amount.</summary>
    public bool IfPriceForward { get; set; } = true;
    public float CurrentIap { get; set; }

    public string FakeLocalTotalIap
    {
        get
        {
            // At most two decimals, with a point in every language: 4.5 stays "4.5" and 5 has no
            // decimals, so that the defaults give "$ 4.5" and "$ 5".
            string amount = CurrentIap.ToString("0.##", CultureInfo.InvariantCulture);
            return IfPriceForward ? $"{PriceSignal} {amount}" : $"{amount} {PriceSignal}";
        }
    }

    public override string Total => MultiLanguageAssistant.GetLanguage("IAPReward_Payed", FakeLocalTotalIap);
    public override string ShopSection => ShopSectionData.PurchaseDiamond.Key;

    public override WindowID GetPanelWindowId() => ActivityID switch
    {
        Const.ActivityID.ChristmasIap => WindowID.ChristmasIAPRewardPanel,
        Const.ActivityID.SpringFestivalIap => WindowID.SpringFestivalIAPRewardPanel,
        Const.ActivityID.HydraIap => WindowID.HydraIAPRewardPanel,
        _ => WindowID.IAPRewardPanel,
    };

    /// <summary>Announces it.</summary>
    public WindowID GetAdPanelWindowId() => ActivityID switch
    {
        Const.ActivityID.ChristmasIap => WindowID.ChristmasIapRewardAdPanel,
        Const.ActivityID.SpringFestivalIap => WindowID.SpringFestivalIapRewardAdPanel,
        Const.ActivityID.HydraIap => WindowID.HydraIapRewardAdPanel,
        _ => WindowID.IapRewardAdPanel,
    };

    /// <summary>On the button that leads to it.</summary>
    public string Icon => ActivityID switch
    {
        Const.ActivityID.ChristmasIap => "ChristmasIapIcon",
        Const.ActivityID.SpringFestivalIap => "SpringFestivalIapIcon",
        Const.ActivityID.HydraIap => "HydraIapIcon",
        _ => "IapIcon",
    };
}
