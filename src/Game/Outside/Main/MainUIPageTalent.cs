namespace Brimwold;

/// <summary>The tree of talents.</summary>
public sealed class MainUIPageTalent : MainUIPageBase;
