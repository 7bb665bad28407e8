namespace Brimwold;

/// <summary>What the window of rewards is headed with.</summary>
public enum CommonRewardTitleType { eInvalid, eCommon, eItemBack, eGooglePoint, eTower }
