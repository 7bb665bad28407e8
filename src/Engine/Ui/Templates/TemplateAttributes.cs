namespace Brimwold.Engine;

/// <summary>How attributes of styles, nested templates and elements replace each other.</summary>
static class TemplateAttributes
{
    // Each of a pair ends the other.
    static readonly (string, string)[] Rivals = [("w", "fill-x"), ("h", "fill-y"), ("text", "key"), ("sample", "sample-key")];

    /// <summary>The attributes of both; the strong ones win.</summary>
    public static OrderedDictionary<string, string> Merge(OrderedDictionary<string, string> weak, OrderedDictionary<string, string> strong)
    {
        var all = new OrderedDictionary<string, string>(weak);
        foreach (var (a, b) in Rivals)
        {
            if (strong.ContainsKey(a)) all.Remove(b);
            if (strong.ContainsKey(b)) all.Remove(a);
        }
        foreach (var (name, value) in strong) all[name] = value;
        return all;
    }

    /// <summary>One entry for each axis in place of "size" and "fill".</summary>
    public static OrderedDictionary<string, string> Split(IEnumerable<KeyValuePair<string, string>> attributes)
    {
        var all = new OrderedDictionary<string, string>();
        foreach (var (name, value) in attributes)
        {
            var words = Words(value);
            if (name == "size" && words.Length > 0) (all["w"], all["h"]) = (words[0], words[^1]);
            if (name != "fill") continue;
            // One margin for all sides; sides, top and bottom; or left, top, right, bottom.
            if (words.Length == 4) (all["fill-x"], all["fill-y"]) = ($"{words[0]} {words[2]}", $"{words[1]} {words[3]}");
            else if (words.Length > 0) (all["fill-x"], all["fill-y"]) = (words[0], words[^1]);
        }
        foreach (var (name, value) in attributes)
        {
            if (name == "w") all.Remove("fill-x");
            if (name == "h") all.Remove("fill-y");
            if (name is not ("size" or "fill")) all[name] = value;
        }
        return all;
    }

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
