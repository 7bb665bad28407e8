namespace Brimwold;

/// <summary>Why a piece of equipment cannot rise by a level.</summary>
[Flags]
public enum EquipLevelUpState { eCanLevelUp = 0, eMaxLevel = 1, eNotEnoughCoin = 2, eNotEnoughScroll = 4 }
