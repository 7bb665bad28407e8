using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimwold.Server;

/// <summary>Reads requests in JSON, which may hold anything.</summary>
static class Asked
{
    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    /// <exception cref="JsonException">It is no JSON, or says one thing twice.</exception>
    public static JsonObject? Read(string json)
    {
        try { return JsonNode.Parse(json, documentOptions: Strict) as JsonObject; }
        catch (InvalidOperationException e) { throw new JsonException(e.Message, e); }
    }

    /// <summary>Empty when there is none, or none that can be read.</summary>
    public static string Text(JsonNode? value)
    {
        try { return value is JsonValue ? value.ToString() : ""; }
        // Half of a letter that takes two.
        catch (InvalidOperationException) { return ""; }
    }

    public static IEnumerable<string> Texts(JsonNode? list) => (list as JsonArray ?? []).Select(Text).Where(text => text != "");
}
