using System.Text.Json.Nodes;

namespace Brimwold;

public sealed partial class AttributeSet
{
    /// <summary>The attributes that a cell names, in its order. Names that stand for nothing can be told.</summary>
    public static List<AttributeValue> JObject2StatsItemList(JsonObject? json, bool logUnknown)
    {
        var values = new List<AttributeValue>();
        foreach (var (name, value) in json ?? [])
            if (TryGetStatId(name, out int id)) values.Add(new(id, value!.ToFloat()));
            else if (logUnknown && !OutsideNames.Contains(name)) GLog.LogError("JObject2StatsItemList has stats not register. Name: " + name);
        return values;
    }

    /// <summary>Adds what a cell names that is no attribute of a battle.</summary>
    public static Dictionary<string, float> AccumulateStats(Dictionary<string, float>? sums, JsonObject? json)
    {
        sums ??= [];
        foreach (var (name, value) in json ?? [])
            if (OutsideNames.Contains(name)) sums[name] = sums.GetValueOrDefault(name) + value!.ToFloat();
        return sums;
    }
}
