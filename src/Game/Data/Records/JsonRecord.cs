using Quarn.Tool;

namespace Brimwold;

/// <summary>A small record that is kept as a text in the stored settings.</summary>
public abstract class JsonRecord<T> where T : JsonRecord<T>, new()
{
    /// <summary>An empty record when there is no text, or it cannot be read.</summary>
    public static T FromJson(string? text) => DataConvert.FromJson<T>(text) ?? new();

    public virtual string ToJson() => DataConvert.ToJson(this) ?? "";
}
