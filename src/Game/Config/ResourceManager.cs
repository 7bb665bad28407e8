namespace Brimwold;

/// <summary>Loads packaged resources by their path.</summary>
public static partial class ResourceManager
{
    /// <summary>Null when there is none of that type.</summary>
    public static T? Load<T>(string path) where T : class, IAsset<T> => Assets.Load<T>(path);
}
