using System.Text.Json.Serialization;
using Quarn.Tool;

namespace Brimwold;

/// <summary>The features that the server has unlocked, as text: a bit for each.</summary>
public sealed class UserInfoCache
{
    public long SystemMask;

    [JsonIgnore]
    public bool IfEmpty => SystemMask == 0;

    public void SetSystemMask(int mask) => SystemMask = mask;

    public void Clear() => SystemMask = 0;

    public string? ToJson() => DataConvert.ToJson(this);

    /// <summary>Always gives a record; an empty one for an empty text.</summary>
    public static UserInfoCache FromJson(string? text) => DataConvert.FromJson<UserInfoCache>(text) ?? new();
}
