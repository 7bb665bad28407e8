namespace Brimwold;

/// <summary>One merge, or all that are possible.</summary>
public enum EEquipMergeType { NORMAL, QUICK }
