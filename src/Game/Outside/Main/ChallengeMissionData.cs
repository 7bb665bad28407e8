namespace Brimwold;

/// <summary>The challenges of a chapter.</summary>
public sealed record ChallengeMissionData(int MissionId, IReadOnlyList<int> ChallengeIds);
