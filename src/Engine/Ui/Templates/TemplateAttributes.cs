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
        var axes = new OrderedDictionary<string, string>();
        var others = new OrderedDictionary<string, string>();
        foreach (var (name, value) in attributes)
        {
            if (name is not ("size" or "fill"))
            {
                others[name] = value;
                continue;
            }
            var words = Words(value);
            if (words.Length == 0) continue;
            if (name == "size") (axes["w"], axes["h"]) = (words[0], words[^1]);
            // One margin for all sides; sides, top and bottom; or left, top, right, bottom.
            else if (words.Length == 4) (axes["fill-x"], axes["fill-y"]) = ($"{words[0]} {words[2]}", $"{words[1]} {words[3]}");
            else (axes["fill-x"], axes["fill-y"]) = (words[0], words[^1]);
        }
        return Merge(axes, others);
    }

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
