namespace Brimwold;

/// <summary>Which tier of a limited offer the player is shown.</summary>
/// <param name="index">Its place in the list of tiers.</param>
public sealed record LimitGiftExtraInfo(int LimitGiftPackId, int index, string ProductId);
