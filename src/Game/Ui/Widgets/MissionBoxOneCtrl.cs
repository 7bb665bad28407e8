namespace Brimwold;

/// <summary>A box in the list of boxes.</summary>
public sealed partial class MissionBoxOneCtrl : Component;
