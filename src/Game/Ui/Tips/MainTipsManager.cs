namespace Brimwold;

/// <summary>Those of the main screen.</summary>
public sealed class MainTipsManager : TipsManagerBase;
