namespace Brimwold;

/// <summary>Whether a piece of equipment can rise by a level, and if not, why. What is missing goes together, and says so by <see cref="Enum.HasFlag"/>.</summary>
[Flags]
public enum EquipLevelUpState { eCanLevelUp = 1, eMaxLevel = 2, eNotEnoughCoin = 3, eNotEnoughScroll = 4 }
