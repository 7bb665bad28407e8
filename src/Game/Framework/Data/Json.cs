using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimwold;

/// <summary>How JSON is written and read everywhere in the game.</summary>
public static class Json
{
    /// <summary>
    /// Fields count like properties, names match in any case, numbers may be texts, and lists that an object has already are filled.
    /// </summary>
    public static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Leaves out what is null.</summary>
    public static readonly JsonSerializerOptions WithoutNulls = new(Format) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };
}
