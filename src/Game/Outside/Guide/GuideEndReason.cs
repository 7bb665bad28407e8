namespace Brimwold;

/// <summary>Why a step is not shown any more.</summary>
public enum GuideEndReason { None, GuideComplete, TargetOutOfScreen, TargetLost, UserSkip = 90, AdditionalUIDestroy = 99 }
