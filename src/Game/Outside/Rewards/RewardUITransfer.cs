namespace Brimwold;

/// <summary>What <see cref="RewardUIPanel"/> lists.</summary>
public sealed record RewardUITransfer(RewardTitleType type, List<DropItemData> rewards);
