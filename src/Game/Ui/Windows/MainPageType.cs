namespace Brimwold;

/// <summary>The pages of the main screen, in the order of its tabs.</summary>
public enum MainPageType { eShop, eEquip, eBattle, eChallenge, eTalent, eEnd }
