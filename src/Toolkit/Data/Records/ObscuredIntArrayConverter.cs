/*
 * Turns an int array into one comma-separated JSON string and back, where null is written as an
 * empty text and an empty text is read as an empty array.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimwold;

/// <summary>Keeps whole numbers in JSON as one text, such as "1,2,3".</summary>
public sealed class ObscuredIntArrayConverter : JsonConverter<int[]>
{
    /// <summary>
    /// Sends null through Write and Read too; otherwise the serializer would handle it alone, and a
    /// JSON null would come back as a null array.
    /// </summary>
    public override bool HandleNull => true;

    public override void Write(Utf8JsonWriter writer, int[]? value, JsonSerializerOptions options) => writer.WriteStringValue(GetString(value));
    public override int[] Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => GetArray(JsonElement.ParseValue(ref reader).ToString());

    static string GetString(int[]? values) => string.Join(',', (values ?? []).Select(static value => value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>What is no number becomes 0.</summary>
    static int[] GetArray(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        return [.. text.Split(',').Select(part =>
        {
            // A failed parse leaves value at 0, so "1,x,3" gives 1, 0, 3 and one logged error.
            if (!int.TryParse(part, CultureInfo.InvariantCulture, out int value)) GLog.LogError("PauseError:{0}", text);
            return value;
        })];
    }
}
