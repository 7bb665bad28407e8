namespace Quarn.CNUser;

/// <summary>A stretch of play, in universal time.</summary>
public readonly record struct UserOnlieSegment(string startAt, string endAt);
