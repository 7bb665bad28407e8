/*
 * Each node gets its final attributes here: outside previews the example entries fall away, and in
 * previews those that count for the mode replace the plain ones.
 */
namespace Brimwold.Engine;

/// <summary>Attributes that count in previews only.</summary>
static class SampleAttributes
{
    /// <summary>The attributes of one copy, with the examples for it in place of the others.</summary>
    public static OrderedDictionary<string, string> Choose(OrderedDictionary<string, string> written, Samples samples, int index)
    {
        var plain = new OrderedDictionary<string, string>();
        var examples = new OrderedDictionary<string, string>();
        foreach (var (name, value) in written)
            if (name is "count" or "sample-count") { }
            else if (name != "sample" && !name.StartsWith("sample-", StringComparison.Ordinal) && !name.StartsWith("empty-", StringComparison.Ordinal)) plain.Add(name, value);
            else if (samples != Samples.None && Counts(written, name, samples))
            {
                var values = value.Split('|');
                // Copies take the examples in turn: with "a|b|c", copy 4 gets 4 % 3 = 1, so "b". A
                // bare "sample" stands for "text".
                examples[name == "sample" ? "text" : name[(name.IndexOf('-') + 1)..]] = values[index % values.Length];
            }
        // What the code copies is hidden itself.
        if (samples != Samples.None && written.ContainsKey("sample-count")) plain.Remove("active");
        // Split comes first, so that an example for "size" replaces "w" and "h"; Merge also lets
        // an example text oust a written "key".
        return TemplateAttributes.Merge(plain, TemplateAttributes.Split(examples));
    }

    static bool Counts(OrderedDictionary<string, string> written, string name, Samples samples)
    {
        if (name is "sample" or "sample-key") return true;
        bool isEmpty = name.StartsWith("empty-", StringComparison.Ordinal);
        if (samples == Samples.Full) return !isEmpty;
        // For empty lists, "sample-text" gives way once "empty-text" is written.
        return isEmpty || name != "sample-active" && !written.ContainsKey("empty-" + name["sample-".Length..]);
    }
}
