namespace Brimwold;

/// <summary>The boxes of the chapters.</summary>
public sealed class ScrollIntLayerBoxCtrl : ScrollIntCtrl<MissionBoxOneCtrl>;
