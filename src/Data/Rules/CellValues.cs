using System.Text.Json.Nodes;
using Pellack.Customer;

namespace Brimwold;

/// <summary>What stands in a cell, taken apart: groups of values, each with its place in the group or its key in the object.</summary>
static class CellValues
{
    public static IReadOnlyList<(string Part, string Value)[]> Split(string type, string cell)
    {
        if (type == "JObject") return [Split(CustomerGenCsv.ToJObject(cell))];
        if (type == "JObject[]") return Array.ConvertAll(CustomerGenCsv.ToJObjects(cell), Split);
        if (!type.Contains('[')) return [Number([cell])];
        if (cell.Length == 0) return [];
        bool flat = type is "int[]" or "float[]" or "bool[]";
        return flat ? [Number(cell.Split('|'))] : Array.ConvertAll(cell.Split('|'), group => Number(group.Split(',')));
    }

    static (string, string)[] Split(JsonObject json) => [.. json.Select(entry => (entry.Key, entry.Value?.ToString() ?? ""))];
    static (string, string)[] Number(string[] values) => [.. values.Select((value, i) => ($"{i}", value))];
}
