using Google.Protobuf.Collections;
using Proto.Common;

namespace Brimwold.Server;

/// <summary>What a request gave and took, for the game to show and to count. The goods themselves stand in the player's state.</summary>
sealed class Shown
{
    public RepeatedField<RewardDto> Rewards { get; } = [];
    public RepeatedField<RewardDto> LevelRewards { get; } = [];
    public MapField<uint, uint> Costs { get; } = [];
}
