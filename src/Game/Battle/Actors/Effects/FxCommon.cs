namespace Brimwold;

/// <summary>An effect that plays and ends.</summary>
public sealed class FxCommon : FxBase;
