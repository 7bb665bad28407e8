namespace Quarn.Tool.Http.Cache;

/// <summary>What an address answered, and what tells whether it still holds.</summary>
public sealed record HttpCacheObject(string Url, string ETag, string LastModified, string responseData);
