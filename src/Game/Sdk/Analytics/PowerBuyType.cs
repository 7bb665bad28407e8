namespace Brimwold;

/// <summary>What stamina is bought with.</summary>
public enum PowerBuyType { AD, DIAMOND }
