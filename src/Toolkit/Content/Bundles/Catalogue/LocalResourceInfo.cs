namespace Brimwold;

/// <summary>Which packs the device holds.</summary>
public sealed class LocalResourceInfo : CatalogueFile<LocalResourceInfo>, ICatalogueFile<LocalResourceInfo>
{
    public Dictionary<string, BundleInfo> LocalResources = [];

    public int LocalResourceCount => LocalResources.Count;

    public void AddLocalInfo(string name, int length, int hashCode) => LocalResources[name] = new(name, length, hashCode);
    public void Clear() => LocalResources.Clear();

    public string GetAllInfo() =>
        "[LocalResourceInfo]:\n" + string.Concat(LocalResources.Values.Select(static bundle => $"[bundleName]:{bundle.BundleName},[length]:{bundle.Length},[hashcode]:{bundle.HashCode} \n"));

    static LocalResourceInfo ICatalogueFile<LocalResourceInfo>.From(NrbfObject record) => new() { LocalResources = record.GetMap("LocalResources", BundleInfo.From) };
    NrbfObject ICatalogueFile<LocalResourceInfo>.ToRecord() => new(nameof(LocalResourceInfo), ("LocalResources", NrbfObject.Map(LocalResources, static bundle => bundle.ToLocalRecord())));
}
