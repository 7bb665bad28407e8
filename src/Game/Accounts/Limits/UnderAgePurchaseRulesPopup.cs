namespace Brimwold;

/// <summary>How much the young may spend.</summary>
public sealed class UnderAgePurchaseRulesPopup : QuarnAntiAddictionPopupObject;
