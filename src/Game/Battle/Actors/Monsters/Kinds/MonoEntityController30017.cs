namespace Brimwold;

/// <summary>Stomps and punches, and no more.</summary>
public sealed class MonoEntityController30017 : StompingBoss;
