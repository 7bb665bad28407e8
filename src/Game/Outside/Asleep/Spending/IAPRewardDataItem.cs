namespace Brimwold;

/// <summary>A price to be reached.</summary>
public sealed class IAPRewardDataItem : SpendingTier
{
    // With the sign of the currency.
    public string TargetPriceString { get; set; } = "";
    public string RestPriceString { get; set; } = "";

    public override string Target => TargetPriceString;
    public override string Rest => ItemState == SpendingTierState.eLocked && RestPriceString != "" ? MultiLanguageAssistant.GetLanguage("IAPReward_RestDesc", RestPriceString) : "";
}
