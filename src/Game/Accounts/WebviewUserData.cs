namespace Quarn.CNUser;

/// <summary>An account that the sign-in page offers.</summary>
/// <param name="logintime">As a file time.</param>
public sealed record WebviewUserData(string name, string id, string type, long logintime);
