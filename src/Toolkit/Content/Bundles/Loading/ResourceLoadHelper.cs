/*
 * Keeps track of which groups are loaded, which packs are open and how many groups hold each pack.
 * LoadBundleGroup hands the work to a GroupLoadInfo, which reports back through
 * OnLoadBundleComplete, GiveBack and OnLoadingGroup. UnloadBundleGroup lowers the counts again,
 * and LoadAssetTemp reads from packs that are open.
 */
namespace Brimwold;

/// <param name="percent">Of its packs; at the end 1, or -1 for a failure.</param>
public delegate void OnLoadGroup(string groupName, bool ifFinish, float percent);
/// <summary>
/// The asset is null when ifSuccess is false.
/// </summary>
public delegate void OnLoadAsset(string assetName, bool ifSuccess, byte[]? asset);

/// <summary>Opens the packs of a group. One that several groups use goes with the last of them.</summary>
public sealed class ResourceLoadHelper(ResourceBundles resourceManager)
{
    readonly HashSet<string> _bundleGroupNames = [], _loadingGroups = [];
    readonly Dictionary<string, AssetBundle> _bundlesDictionary = [];
    readonly Dictionary<string, int> _bundlesReference = [];

    /// <summary>While it is being loaded, nobody else hears of it.</summary>
    public void LoadBundleGroup(string groupName, OnLoadGroup? onUserLoadGroup)
    {
        if (_bundleGroupNames.Contains(groupName)) onUserLoadGroup?.Invoke(groupName, true, 1);
        else if (_loadingGroups.Contains(groupName)) return;
        else if (!resourceManager.IfHaveBundleGroup(groupName)) onUserLoadGroup?.Invoke(groupName, true, -1);
        else
        {
            // Entered before the load starts, because that may end within the call. Added
            // afterwards, the name would stay and block later loads.
            _loadingGroups.Add(groupName);
            new GroupLoadInfo(resourceManager, this, groupName, onUserLoadGroup).LoadAllAsync();
        }
    }

    public bool UnloadBundleGroup(string groupName)
    {
        // A group that is still loading is not in this set, so it cannot be unloaded yet.
        if (!_bundleGroupNames.Remove(groupName)) return false;
        foreach (string name in resourceManager.GetBundleGroup(groupName).GetAllRemoteBundleInfos().Keys)
        {
            // A pack held by two groups goes from 2 to 1 and stays open; the second unload brings
            // it to 0 and closes it.
            if (!_bundlesReference.ContainsKey(name) || --_bundlesReference[name] > 0) continue;
            GLog.Log("UnloadBundleGroup == [{0}]=>{1}", groupName, name);
            _bundlesReference.Remove(name);
            if (_bundlesDictionary.Remove(name, out var bundle)) bundle.Dispose();
        }
        return true;
    }

    public void LoadAssetTemp(string assetName, OnLoadAsset onLoadAsset)
    {
        if (resourceManager.assetInfos?.GetValueOrDefault(assetName) is not { } info || !_bundlesDictionary.TryGetValue(info.BundleName, out var bundle))
        {
            onLoadAsset(assetName, false, null);
            return;
        }
        Task.Run(() =>
        {
            // The pack may be closed while the task waits; Load then gives null, which is reported
            // as a failure.
            byte[]? asset = bundle.Load(assetName);
            App.Post(() => onLoadAsset(assetName, asset != null, asset));
        });
    }

    public bool IfHaveAsset(string assetName) => resourceManager.assetInfos?.ContainsKey(assetName) == true;

    internal bool IsOpen(string bundleName) => _bundlesDictionary.ContainsKey(bundleName);

    /// <param name="bundle">None for one that is open already.</param>
    internal void OnLoadBundleComplete(string bundleName, AssetBundle? bundle)
    {
        _bundlesReference[bundleName] = _bundlesReference.GetValueOrDefault(bundleName) + 1;
        // Two groups may open the same pack at once. The first copy stays and the second is
        // closed, but both are counted.
        if (bundle != null && !_bundlesDictionary.TryAdd(bundleName, bundle)) bundle.Dispose();
    }

    /// <summary>
    /// Lowers the count without closing the pack, so the next try finds it open and just counts it.
    /// </summary>
    internal void GiveBack(string bundleName) => _bundlesReference[bundleName]--;

    internal void OnLoadingGroup(string groupName, bool ifFinish, float percent)
    {
        if (!ifFinish) return;
        _loadingGroups.Remove(groupName);
        // After a failure the name is in neither set, so the group can be loaded again.
        if (percent > 0) _bundleGroupNames.Add(groupName);
    }
}
