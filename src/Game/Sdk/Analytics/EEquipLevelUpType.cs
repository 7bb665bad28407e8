namespace Brimwold;

/// <summary>One level, or as many as the player can pay.</summary>
public enum EEquipLevelUpType { NORMAL, QUICK }
