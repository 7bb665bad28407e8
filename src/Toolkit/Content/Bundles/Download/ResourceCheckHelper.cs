namespace Brimwold;

/// <summary>Compares what the catalogue lists with what the device holds, and has the rest fetched when somebody asks for it.</summary>
public sealed class ResourceCheckHelper(ResourceBundles resourceManager)
{
    readonly Dictionary<string, ValidInfo> _validDictionary = [];

    public ValidInfo GetValidInfo(string bundleName) =>
        _validDictionary.TryGetValue(bundleName, out var info) ? info : _validDictionary[bundleName] = new(bundleName);

    public void InitAllCheckData()
    {
        ReadVersion();
        ReadLocalList();
        var (game, resource) = (resourceManager.GameVersion, resourceManager.ResourceVersion);
        foreach (var info in Check(_validDictionary.Values, ifUpdate: true))
        {
            var (name, wanted) = (info.BundleName, info.RemoteInfo);
            resourceManager.resourceDownloadHelper?.AddAllToDownload(
                name, ResourceBundles.GetRemoteDataPath(name, game, resource), ResourceBundles.GetLocalDataPath(name), wanted.Length, wanted.HashCode, wanted.Length, wanted.HashCode);
        }
    }

    /// <param name="onCheckFinish">Gets true, how many are missing, their size, and their names if they are wanted.</param>
    public void CheckAllResources(bool ifUpdate, bool ifGetList, Action<bool, int, int, List<string>?> onCheckFinish)
    {
        var missing = Check(_validDictionary.Values, ifUpdate);
        onCheckFinish(true, missing.Count, missing.Sum(static info => info.RemoteInfo.Length), ifGetList ? [.. missing.Select(static info => info.BundleName)] : null);
    }

    /// <param name="onCheckFinish">Gets the group, whether there is one, how many are missing, and their size.</param>
    public void CheckGroupResources(string groupName, bool ifUpdate, bool ifGetList, Action<string, bool, int, int, List<string>?> onCheckFinish)
    {
        if (!resourceManager.IfHaveBundleGroup(groupName))
        {
            onCheckFinish(groupName, false, 0, 0, null);
            return;
        }
        var missing = Check(resourceManager.GetBundleGroup(groupName).GetAllRemoteBundleInfos().Keys.Select(GetValidInfo), ifUpdate);
        onCheckFinish(groupName, true, missing.Count, missing.Sum(static info => info.RemoteInfo.Length), null);
    }

    List<ValidInfo> Check(IEnumerable<ValidInfo> all, bool ifUpdate)
    {
        var missing = new List<ValidInfo>();
        foreach (var info in all)
        {
            if (info.BundleState is ValidState.eInValid or ValidState.eNotExist) missing.Add(info);
            else if (ifUpdate && info.BundleState == ValidState.eValid) resourceManager.UpdateBundleInfo(info.BundleName, info.RemoteInfo.Length, info.RemoteInfo.HashCode);
        }
        return missing;
    }

    /// <summary>The copy that was fetched counts if it is for this version of the game.</summary>
    void ReadVersion()
    {
        bool packaged = VersionInfo.ReadFromBytes(ResourceBundles.PackagedVersion, out var version);
        GLog.Log("ResourceManager == 读取本地 Version.inf:{0}", packaged ? "成功" : "失败");
        string file = ResourceBundles.GetLocalVersionFile();
        if (File.Exists(file))
        {
            GLog.Log("ResourceManager == 读取下载的 Version.inf:{0}", file);
            if (VersionInfo.ReadFromFile(file, out var fetched) && fetched.GameVersion == version?.GameVersion)
            {
                version = fetched;
                GLog.Log("Resource == 读取下载VersionInfo成功:{0}", version.GetAllInfo());
            }
        }
        if (version == null)
        {
            GLog.Log("ResourceManager == 读取Version失败");
            return;
        }
        resourceManager.versionInfo = version;
        version.AppendLoadedData(resourceManager);
        foreach (var bundle in version.BundleGroups.Values.SelectMany(static group => group.GetAllRemoteBundleInfos().Values))
        {
            GetValidInfo(bundle.BundleName).RemoteInfo = new(true, bundle.Length, bundle.HashCode);
        }
    }

    void ReadLocalList()
    {
        LocalResourceInfo? list = null;
        if (resourceManager.CurrentResMode == ResourceMode.eLocal) LocalResourceInfo.ReadFromBytes(ResourceBundles.PackagedList, out list);
        else if (resourceManager.CurrentResMode == ResourceMode.eRemote) LocalResourceInfo.ReadFromFile(ResourceBundles.GetLocalResourceListFile(), out list);
        if (list == null) return;
        resourceManager.localResourceInfo = list;
        foreach (var bundle in list.LocalResources.Values) GetValidInfo(bundle.BundleName).LocalInfo = new(true, bundle.Length, bundle.HashCode);
    }
}
