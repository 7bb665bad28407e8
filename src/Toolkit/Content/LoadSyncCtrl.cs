namespace Brimwold;

/// <summary>Loads in the background.</summary>
public static class LoadSyncCtrl
{
    /// <param name="complete">Hears what lies there, or null; without it nothing is loaded.</param>
    public static void Load<T>(string path, Action<T?>? complete) where T : class, IAsset<T>
    {
        if (complete != null) Assets.LoadAsync(path, complete);
    }
}
