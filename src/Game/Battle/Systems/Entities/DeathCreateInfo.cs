namespace Brimwold;

/// <summary>Who comes when somebody dies, and how many.</summary>
public readonly record struct DeathCreateInfo(int EntityId, int Count);
