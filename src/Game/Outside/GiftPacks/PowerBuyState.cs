namespace Brimwold;

/// <summary>Why stamina is offered: the player asked for it, or something that he began needs more than he has.</summary>
public enum PowerBuyState { eBuy, eNotEnought }
