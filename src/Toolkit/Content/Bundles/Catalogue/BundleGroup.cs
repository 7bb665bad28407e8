namespace Brimwold;

/// <summary>Packs that are fetched and loaded together.</summary>
public sealed class BundleGroup(string groupName)
{
    readonly Dictionary<string, BundleInfo> _remoteBundleInfos = [];
    IReadOnlyDictionary<string, BundleInfo> _allBundleInfos = new Dictionary<string, BundleInfo>();

    public string GroupName { get; } = groupName;
    public long TotalLength { get; private set; }
    public long TotalZipLength { get; private set; }

    public int TotalCount => _remoteBundleInfos.Count;
    public int ReadyCount => Ready.Count();
    public bool IsReady => ReadyCount == TotalCount;
    public long ReadyLength => Ready.Sum(static bundle => (long)bundle.Length);
    public float Progress => TotalLength < 1 ? 1 : (float)ReadyLength / TotalLength;

    IEnumerable<BundleInfo> Ready => _remoteBundleInfos.Keys.Select(name => _allBundleInfos.GetValueOrDefault(name)).OfType<BundleInfo>();

    public bool HasBundleInGroup(string name) => _remoteBundleInfos.ContainsKey(name);
    public IReadOnlyDictionary<string, BundleInfo> GetAllRemoteBundleInfos() => _remoteBundleInfos;

    /// <summary>What the device holds.</summary>
    public void SetAllBundleInfo(IReadOnlyDictionary<string, BundleInfo> map) => _allBundleInfos = map;

    /// <summary>For those who make catalogues.</summary>
    /// <exception cref="ArgumentException">It is there already.</exception>
    public void AddRemoteBundleInfo(string name, int length, int hashCode, int zipLength, int zipHashCode)
    {
        _remoteBundleInfos.Add(name, new(name, length, hashCode));
        TotalLength += length;
        TotalZipLength += zipLength;
    }

    internal static BundleGroup From(object record)
    {
        if (record is not NrbfObject data) throw new InvalidDataException("a group is none");
        var group = new BundleGroup(data.Get<string>("GroupName")) { TotalLength = data.Get<long>("TotalLength"), TotalZipLength = data.Get<long>("TotalZipLength") };
        foreach (var (name, bundle) in data.GetMap("RemoteBundleInfos", BundleInfo.From)) group._remoteBundleInfos[name] = bundle;
        return group;
    }

    internal object ToRecord() => new NrbfObject(nameof(BundleGroup),
        ("GroupName", GroupName),
        ("RemoteBundleInfos", NrbfObject.Map(_remoteBundleInfos, static bundle => bundle.ToRecord())),
        ("AllBundleInfos", NrbfObject.Map(_allBundleInfos, static bundle => bundle.ToRecord())),
        ("TotalLength", TotalLength), ("TotalZipLength", TotalZipLength));
}
