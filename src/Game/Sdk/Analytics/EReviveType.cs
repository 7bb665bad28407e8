namespace Brimwold;

/// <summary>What brought the hero back.</summary>
public enum EReviveType { Ad = 1, Diamond, EQUIP, RebornCoin }
