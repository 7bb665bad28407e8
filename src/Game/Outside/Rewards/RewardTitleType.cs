namespace Brimwold;

/// <summary>What a list of rewards is called: each name ends the key of a text.</summary>
public enum RewardTitleType { eInvalid = 0, eCommon = 112001, eCombine = 112002 }
