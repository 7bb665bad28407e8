/*
 * Gives a tier its texts in diamonds; Rest goes by NeedGems alone, not by ItemState, and is empty
 * at 0 or below.
 */
namespace Brimwold;

/// <summary>A number of diamonds to be spent.</summary>
public sealed class AccumulateGemsDataItem : SpendingTier
{
    public int TargetGemsValue { get; set; }
    public int NeedGems { get; set; }

    public override string Target => $"{TargetGemsValue}";
    public override string Rest => NeedGems > 0 ? MultiLanguageAssistant.GetLanguage("AccumulateGems_NeedGemsDesc", NeedGems) : "";
}
