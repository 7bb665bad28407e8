namespace Brimwold;

/// <summary>Mayor Snoozer: stomps and punches, and no more.</summary>
public sealed class MonoEntityController30017 : StompingBoss;
