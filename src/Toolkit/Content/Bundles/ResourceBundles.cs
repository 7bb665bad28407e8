/*
 * Holds the catalogue, the pack lists and the helpers that check, download and load by group.
 * CreateInstance replaces the current instance, fixes the mode, which decides the helpers, and
 * starts the check. The helpers share this object's state and fill it through the Update methods.
 * Requests for a group go on to the download or load helper, and finished downloads return through
 * OnGroupDownloadComplete to the one stored callback.
 */
namespace Brimwold;

/// <summary>
/// The value eDefault means that no mode is chosen yet. Checking exists in eLocal and eRemote,
/// downloading in eRemote alone, and eEditor has neither helper.
/// </summary>
public enum ResourceMode { eDefault, eEditor, eLocal, eRemote }

/// <summary>
/// Content that is published apart from the game, in packs that are fetched and loaded by groups. Nothing of it works before
/// <see cref="CreateInstance"/>; until then all comes with the game.
/// </summary>
public sealed partial class ResourceBundles
{
    internal const int DownloadRetryCount = 3;

    public const string BundleGroupTable = "table", MainMenu_HeroResource = "mainmenu_hero";

    internal readonly Dictionary<string, BundleInfo> bundleInfos = [];
    internal LocalResourceInfo localResourceInfo = new();
    internal ResourceDownloadHelper? resourceDownloadHelper;
    internal ResourceCheckHelper? resourceCheckHelper;
    internal readonly ResourceLoadHelper resourceLoadHelper;
    /// <summary>
    /// A single slot: a new request replaces the callback of the one before.
    /// </summary>
    Action<BundleGroup, bool>? _onDownloadBundleGroupComplete;

    ResourceBundles() => resourceLoadHelper = new(this);

    public static ResourceBundles? Instance { get; private set; }

    public static RelationMap relationManager => RelationMap.Instance;

    /// <summary>None when nobody could read it.</summary>
    public VersionInfo? versionInfo { get; internal set; }
    public ResourceMode CurrentResMode { get; private set; }
    public byte[] TableBytes { get; private set; } = [];

    /// <summary>
    /// Null without a catalogue, so lookups by group or asset have to allow for that; the counts
    /// below give 0.
    /// </summary>
    public IReadOnlyDictionary<string, BundleGroup>? bundleGroups => versionInfo?.BundleGroups;
    public IReadOnlyDictionary<string, AssetInfo>? assetInfos => versionInfo?.AssetInfos;
    public int GroupCount => bundleGroups?.Count ?? 0;
    public int AssetCount => assetInfos?.Count ?? 0;
    public int BundleCount => bundleInfos.Count;

    /// <summary>As they stand in paths.</summary>
    public string GameVersion => versionInfo?.GameVersion.Replace('.', '_') ?? "";
    /// <summary>
    /// A version 1.2.3 becomes 1_2_3.
    /// </summary>
    public string ResourceVersion => versionInfo?.ResourceVersion.Replace('.', '_') ?? "";

    public static ResourceBundles CreateInstance()
    {
        Instance?.DeInit();
        // Set before the check begins, so that whatever the check calls already finds this
        // instance.
        Instance = new();
        App.Stopped += static () => Instance = null;
        Instance.SetResourceMode(ResourceMode.eRemote);
        Instance.CheckResources();
        return Instance;
    }

    /// <summary>Only the first one counts.</summary>
    public void SetResourceMode(ResourceMode mode)
    {
        // CreateInstance has chosen eRemote by the time it returns, so a later call on that
        // instance changes nothing.
        if (CurrentResMode != ResourceMode.eDefault) return;
        CurrentResMode = mode;
        if (mode is ResourceMode.eRemote or ResourceMode.eLocal) resourceCheckHelper = new(this);
        if (mode != ResourceMode.eRemote) return;
        resourceDownloadHelper = new(this);
        // Only the end of a group is listened to; the other four callbacks stay empty.
        resourceDownloadHelper.RegisterCallBacks(OnGroupDownloadComplete, null, null, null, null);
    }

    public void CheckResources() => resourceCheckHelper?.InitAllCheckData();

    public void DeInit()
    {
        // What comes later would be written into an empty list.
        resourceDownloadHelper?.CancelAllDownload();
        bundleInfos.Clear();
        versionInfo?.Clear();
        versionInfo = null;
        localResourceInfo.Clear();
        resourceDownloadHelper?.DeInit();
        _onDownloadBundleGroupComplete = null;
    }

    /// <summary>An unknown one is empty.</summary>
    public BundleGroup GetBundleGroup(string groupName)
    {
        if (bundleGroups?.GetValueOrDefault(groupName) is { } group) return group;
        // Callers get a group in any case and need no null check. This one is not entered in the
        // catalogue, so IfHaveBundleGroup still says false and the next call makes another.
        group = new(groupName);
        group.SetAllBundleInfo(bundleInfos);
        return group;
    }

    public bool IfHaveBundleGroup(string groupName) => bundleGroups?.ContainsKey(groupName) == true;

    public bool OnLoadTableData(byte[]? bytes)
    {
        // Null is kept as an empty array, so TableBytes can be read without a check. An empty
        // table counts as not loaded.
        TableBytes = bytes ?? [];
        if (TableBytes.Length == 0) return false;
        GLog.Log("Resource == 加载远程资源表");
        return true;
    }

    public void DownloadBundleGroup(string groupName, Action<BundleGroup, bool>? downloadCallback)
    {
        // The callback is stored before the download starts, so that even an end within the call
        // reaches it. The group it receives tells which one has finished.
        _onDownloadBundleGroupComplete = downloadCallback;
        // Without a download helper, that is outside eRemote, nothing is fetched and the callback
        // is not called.
        resourceDownloadHelper?.DownloadBundleGroup(GetBundleGroup(groupName));
    }

    public void LoadBundleGroupAsyn(string groupName, OnLoadGroup? onUserLoadGroup) => resourceLoadHelper.LoadBundleGroup(groupName, onUserLoadGroup);
    public bool UnloadBundleGroup(string groupName) => resourceLoadHelper.UnloadBundleGroup(groupName);
    public void LoadAssetAsyn(string name, OnLoadAsset onLoadAsset) => resourceLoadHelper.LoadAssetTemp(name, onLoadAsset);

    /// <summary>
    /// The first entry of a name wins; a repeated one is ignored, even with another length or hash
    /// code.
    /// </summary>
    internal void UpdateBundleInfo(string bundleName, int length, int hashCode) => bundleInfos.TryAdd(bundleName, new(bundleName, length, hashCode));
    internal void UpdateLocalInfo(string bundleName, int length, int hashCode) => localResourceInfo.AddLocalInfo(bundleName, length, hashCode);

    internal void UpdateValidInfo(string bundleName, bool ifExist, int length, int hashCode)
    {
        // Sets the local half of the comparison in BundleState. With length 100 and hash code 7 on
        // both sides the pack is eValid; with hash code 8 here it is eInValid.
        if (resourceCheckHelper != null) resourceCheckHelper.GetValidInfo(bundleName).LocalInfo = new(ifExist, length, hashCode);
    }

    internal void SaveLocalResourceList()
    {
        // A failed write is logged and goes no further, so the running game keeps the list in
        // memory.
        try { LocalResourceInfo.WriteToFile(GetLocalResourceListFile(), localResourceInfo); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { GLog.LogError("The list of packs cannot be kept, the next start fetches them again: {0}", e.Message); }
    }

    void OnGroupDownloadComplete(BundleGroup group, bool ifSuccess, bool ifAll)
    {
        _onDownloadBundleGroupComplete?.Invoke(group, ifSuccess);
        if (ifAll) resourceDownloadHelper!.DeInit();
    }
}
