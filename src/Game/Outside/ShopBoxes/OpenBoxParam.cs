namespace Brimwold;

/// <summary>What <see cref="OpenRewardBoxPanel"/> shows.</summary>
/// <param name="drops">The equipment that was drawn, in the order in which it appears.</param>
public sealed record OpenBoxParam(OpenBoxKind kind, List<DropItemData> drops);
