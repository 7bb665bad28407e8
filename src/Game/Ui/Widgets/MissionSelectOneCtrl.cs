namespace Brimwold;

/// <summary>A chapter in the list of chapters.</summary>
public sealed partial class MissionSelectOneCtrl : Component;
