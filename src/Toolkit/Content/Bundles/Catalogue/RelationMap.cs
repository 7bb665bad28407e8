namespace Brimwold;

/// <summary>Other paths by which assets are known.</summary>
public sealed class RelationMap
{
    public static RelationMap Instance { get; } = new();

    public Dictionary<string, string> RelationInfos = [];

    public bool TryGetAssetPath(string path, out string assetPath)
    {
        bool known = RelationInfos.TryGetValue(path, out string? found);
        assetPath = known ? ResourceBundles.GetLocalRelationDataPath(found!) : "";
        return known;
    }

    public string ToJson() => Quarn.Tool.DataConvert.ToJson(this) ?? "";
}
