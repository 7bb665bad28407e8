namespace Brimwold;

/// <summary>A pack of content as the catalogue knows it. Its fingerprint is only compared, never computed.</summary>
public sealed record BundleInfo(string BundleName, int Length, int HashCode)
{
    /// <exception cref="InvalidDataException">Its name leads out of the folder of all packs.</exception>
    internal static BundleInfo From(object record)
    {
        var data = (record as NrbfObject) ?? throw new InvalidDataException("a pack is none");
        string name = data.Get<string>("BundleName");
        if (name.Split('/', '\\').Any(static part => part is "" or "." or "..") || name.Contains(':')) throw new InvalidDataException($"{name} is no name for a pack");
        return new(name, data.Get<int>("Length"), data.Get<int>("HashCode"));
    }

    internal object ToRecord() => new NrbfObject(nameof(BundleInfo), ("BundleName", BundleName), ("Length", Length), ("HashCode", HashCode));

    /// <summary>As it stands in the list of what the device holds.</summary>
    internal object ToLocalRecord() => new NrbfObject("LocalBundleInfo", ("Length", Length), ("HashCode", HashCode), ("BundleName", BundleName));
}

/// <summary>Which pack carries an asset.</summary>
public sealed record AssetInfo(string AssetName, string BundleName, string[] DependencyAssets)
{
    internal static AssetInfo From(object record) => record is NrbfObject data
        ? new(data.Get<string>("AssetName"), data.Get<string>("BundleName"), data.Get<string[]>("DependencyAssets")) : throw new InvalidDataException("an asset is none");

    internal object ToRecord() =>
        new NrbfObject(nameof(AssetInfo), ("AssetName", AssetName), ("BundleName", BundleName), ("DependencyAssets", DependencyAssets));
}
