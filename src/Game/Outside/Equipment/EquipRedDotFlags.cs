namespace Brimwold;

/// <summary>Why the player should look at a piece of equipment.</summary>
[Flags]
public enum EquipRedDotFlags { eNone = 0, eCanWear = 1, eBetter = 2, eWearCanLevelUp = 4, eWearCanMerge = 8, eShouldWear = eCanWear | eBetter }
