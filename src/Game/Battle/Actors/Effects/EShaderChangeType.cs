namespace Brimwold;

/// <summary>How the picture of somebody changes for a moment.</summary>
public enum EShaderChangeType { Glow, Red, CurrentIndex, PlayerDead }
