using System.Text;

namespace Brimwold;

/// <summary>The catalogue of the packs that belong to one version of the game.</summary>
public sealed class VersionInfo : CatalogueFile<VersionInfo>, ICatalogueFile<VersionInfo>
{
    public bool IfUpdatable;

    /// <summary>Each pack begins one byte later.</summary>
    public bool IfEncryption;
    public byte EncrypationKey;
    public string GameVersion = "", ResourceVersion = "";
    public int GroupCounts, AssetCounts;
    public Dictionary<string, BundleGroup> BundleGroups = [];
    public Dictionary<string, AssetInfo> AssetInfos = [];
    public Dictionary<string, string[]> BundleDependencys = [];

    /// <summary>From now on the groups know what the device holds.</summary>
    internal void AppendLoadedData(ResourceBundles resMgr)
    {
        foreach (var group in BundleGroups.Values) group.SetAllBundleInfo(resMgr.bundleInfos);
    }

    public void Clear()
    {
        BundleGroups.Clear();
        AssetInfos.Clear();
    }

    /// <summary>For the log.</summary>
    public string GetAllInfo()
    {
        var text = new StringBuilder("[VersionInfo]:\n");
        text.Append($"[IfUpdatable]:{IfUpdatable}\n[GameVersion]:{GameVersion}\n[ResourceVersion]:{ResourceVersion}\n[GroupCounts]:{GroupCounts}\n[AssetCounts]:{AssetCounts}\n");
        if (BundleGroups.Count > 0) text.Append("[BundleGroups]:\n");
        foreach (var group in BundleGroups.Values)
        {
            text.Append($"[groupName]:{group.GroupName}\n");
            foreach (var bundle in group.GetAllRemoteBundleInfos().Values) text.Append($"[bundleName]:{bundle.BundleName},[size]:{bundle.Length},[hashCode]:{bundle.HashCode} \n");
        }
        if (AssetInfos.Count > 0) text.Append("[AssetInfos]:\n");
        foreach (var asset in AssetInfos.Values) text.Append($"[bundleName]:{asset.BundleName} ===> [assetName]:{asset.AssetName}\n");
        if (BundleDependencys.Count > 0) text.Append("[BundleDependencys]:\n");
        foreach (var (bundle, needed) in BundleDependencys)
        {
            text.Append($"[bundleName]:{bundle},[dependency count]:{needed.Length}\n");
            for (int i = 0; i < needed.Length; i++) text.Append($"[dependency]:{i + 1}/{needed.Length} == {needed[i]}\n");
        }
        return text.ToString();
    }

    private protected override void BeforeWriting() => (GroupCounts, AssetCounts) = (BundleGroups.Count, AssetInfos.Count);

    static VersionInfo ICatalogueFile<VersionInfo>.From(NrbfObject record) => new()
    {
        IfUpdatable = record.Get<bool>("IfUpdatable"), IfEncryption = record.Get<bool>("IfEncryption"), EncrypationKey = record.Get<byte>("EncrypationKey"),
        GameVersion = record.Get<string>("GameVersion"), ResourceVersion = record.Get<string>("ResourceVersion"),
        GroupCounts = record.Get<int>("GroupCounts"), AssetCounts = record.Get<int>("AssetCounts"),
        BundleGroups = record.GetMap("BundleGroups", BundleGroup.From), AssetInfos = record.GetMap("AssetInfos", AssetInfo.From),
        BundleDependencys = record.GetMap("BundleDependencys", static names => names as string[] ?? throw new InvalidDataException("names are none")),
    };

    NrbfObject ICatalogueFile<VersionInfo>.ToRecord() => new(nameof(VersionInfo),
        ("IfUpdatable", IfUpdatable), ("IfEncryption", IfEncryption), ("EncrypationKey", EncrypationKey), ("GameVersion", GameVersion), ("ResourceVersion", ResourceVersion),
        ("GroupCounts", GroupCounts), ("AssetCounts", AssetCounts),
        ("BundleGroups", NrbfObject.Map(BundleGroups, static group => group.ToRecord())),
        ("AssetInfos", NrbfObject.Map(AssetInfos, static asset => asset.ToRecord())),
        ("BundleDependencys", NrbfObject.Map<object>(BundleDependencys.ToDictionary(static pair => pair.Key, static object (pair) => pair.Value), static names => names)));
}
