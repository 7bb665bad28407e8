namespace Quarn.CNUser.Net;

/// <summary>Signs in; what is null does not belong to the way that is taken.</summary>
public sealed record LoginRequest(string accountType)
{
    public string? token { get; init; }
    public string? socialId { get; init; }
    public string? thirdpartyCode { get; init; }
    public string? openid { get; init; }
}
