using System.Text.Json.Nodes;

namespace Brimwold;

public class TalentCsvPlus : TalentCsv
{
    /// <summary>The value of an attribute as players see it; <paramref name="type"/> and <paramref name="showPercent"/> are those of its row in the table of attributes.</summary>
    public static object ToObjectString(int type, bool showPercent, JsonNode token) => (type, showPercent) switch
    {
        (2, true) => $"{token.ToFloat() * 100:G7}%",
        (2, false) => $"{token.ToFloat():G7}",
        (1, true) => $"{token.ToInt() * 100}%",
        (1, false) => $"{token.ToInt()}",
        _ => (object)token,
    };
}
