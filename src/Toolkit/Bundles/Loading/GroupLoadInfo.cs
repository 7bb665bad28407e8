namespace Brimwold;

/// <summary>Opens the packs of one group, one after the other.</summary>
sealed class GroupLoadInfo(ResourceBundles resourceManager, ResourceLoadHelper loadHelper, string GroupName, OnLoadGroup? onUserLoadGroup)
{
    readonly List<string> _bundleLoadList = [];

    public void LoadAllAsync()
    {
        var group = resourceManager.GetBundleGroup(GroupName);
        if (!group.IsReady)
        {
            Report(true, -1);
            return;
        }
        foreach (string name in group.GetAllRemoteBundleInfos().Keys)
        {
            if (loadHelper.IsOpen(name)) loadHelper.OnLoadBundleComplete(name, null);
            else _bundleLoadList.Add(name);
        }
        if (resourceManager.versionInfo!.IfEncryption) GLog.Log("GroupLoadInfo == encrypted:{0}", GroupName);
        Open(0);
    }

    void Open(int index)
    {
        if (index == _bundleLoadList.Count)
        {
            Report(true, 1);
            return;
        }
        if (index > 0) Report(false, (float)index / _bundleLoadList.Count);
        string name = _bundleLoadList[index], path = ResourceBundles.FileOf(resourceManager.CurrentResMode, name, resourceManager);
        int offset = resourceManager.versionInfo!.IfEncryption ? 1 : 0;
        Task.Run(() =>
        {
            var bundle = AssetBundle.Open(name, path, offset);
            App.Post(() => Take(index, bundle));
        });
    }

    void Take(int index, AssetBundle? bundle)
    {
        if (bundle != null)
        {
            loadHelper.OnLoadBundleComplete(bundle.Name, bundle);
            Open(index + 1);
            return;
        }
        GLog.LogError("LoadError");
        while (index > 0) loadHelper.GiveBack(_bundleLoadList[--index]);
        Report(true, -1);
    }

    void Report(bool ifFinish, float percent)
    {
        loadHelper.OnLoadingGroup(GroupName, ifFinish, percent);
        onUserLoadGroup?.Invoke(GroupName, ifFinish, percent);
    }
}
