/*
 * Takes a group from closed to loaded in a chain of steps. LoadAllAsync counts the packs that are
 * open already and lists the rest; then Open and Take call each other until the list ends or a
 * pack fails. Files are read in a task, while counting and the next step come back through
 * App.Post. An instance serves one load, since its lists are not emptied.
 */
namespace Brimwold;

/// <summary>Opens the packs of one group, one after the other.</summary>
sealed class GroupLoadInfo(ResourceBundles resourceManager, ResourceLoadHelper loadHelper, string GroupName, OnLoadGroup? onUserLoadGroup)
{
    readonly List<string> _bundleLoadList = [], _counted = [];

    // The catalogue may go while packs are opened.
    readonly int _offset = resourceManager.versionInfo is { IfEncryption: true } ? 1 : 0;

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
            if (loadHelper.IsOpen(name)) Count(name, null);
            else _bundleLoadList.Add(name);
        }
        if (_offset > 0) GLog.Log("GroupLoadInfo == encrypted:{0}", GroupName);
        Open(0);
    }

    void Open(int index)
    {
        // An empty list ends here at once with success, as when other groups have opened all the
        // packs.
        if (index == _bundleLoadList.Count)
        {
            Report(true, 1);
            return;
        }
        // Covers just the packs that had to be opened: with four, 0.25, 0.5 and 0.75 come before
        // the closing 1.
        if (index > 0) Report(false, (float)index / _bundleLoadList.Count);
        string name = _bundleLoadList[index], path = resourceManager.FileOf(name);
        Task.Run(() =>
        {
            var bundle = AssetBundle.Open(name, path, _offset);
            App.Post(() => Take(index, bundle));
        });
    }

    void Take(int index, AssetBundle? bundle)
    {
        if (bundle != null)
        {
            Count(bundle.Name, bundle);
            Open(index + 1);
            return;
        }
        GLog.LogError("LoadError");
        // They stay open for the next try, until a group that uses them goes.
        _counted.ForEach(loadHelper.GiveBack);
        Report(true, -1);
    }

    void Count(string name, AssetBundle? bundle)
    {
        loadHelper.OnLoadBundleComplete(name, bundle);
        _counted.Add(name);
    }

    void Report(bool ifFinish, float percent)
    {
        // The helper comes first, so that the group already counts as loaded when the user's
        // callback unloads it or asks for its assets.
        loadHelper.OnLoadingGroup(GroupName, ifFinish, percent);
        onUserLoadGroup?.Invoke(GroupName, ifFinish, percent);
    }
}
