namespace Brimwold;

/// <summary>What the button of a talent offers.</summary>
public enum TalentBuyState { eNone, eCanBuy, eNotEnoughCoinOrNotEnoughStone }
