/*
 * Reads a node by turning it back into text and parsing that, so a number and a quoted number take
 * the same path.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Reads numbers from the objects in cells, however they are written: 5, 5.0 or "5".</summary>
public static class JsonCells
{
    /// <summary>
    /// The fallback serves only a missing or null value; text that is no number gives 0.
    /// </summary>
    public static int GetInt(this JsonObject? json, string key, int otherwise = 0) => json?[key] is { } value ? value.ToInt() : otherwise;
    public static float GetFloat(this JsonObject? json, string key, float otherwise = 0) => json?[key] is { } value ? value.ToFloat() : otherwise;

    /// <summary>
    /// The cast drops the fraction: 5.9 gives 5.
    /// </summary>
    public static int ToInt(this JsonNode value) => (int)ToNumber(value);
    public static float ToFloat(this JsonNode value) => (float)ToNumber(value);

    static double ToNumber(JsonNode value) => double.TryParse(value.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : 0;
}
