namespace Brimwold;

/// <summary>The chapters to choose from.</summary>
public sealed class ScrollIntMissionSelectCtrl : ScrollIntCtrl<MissionSelectOneCtrl>;
