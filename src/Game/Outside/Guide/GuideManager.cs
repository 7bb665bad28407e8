namespace Brimwold;

/// <summary>Leads new players by the hand.</summary>
public sealed partial class GuideManager : SingleClass<GuideManager>;
