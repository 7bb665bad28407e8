namespace Brimwold;

/// <summary>Where queued windows wait for their turn.</summary>
public enum UILayerMode { eLogin, eMain, eBattle }
