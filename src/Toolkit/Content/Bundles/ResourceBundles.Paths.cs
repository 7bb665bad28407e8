/*
 * Builds the addresses and paths of the version file, the resource list and the packs. They fall
 * into four places: the remote server, the writable local folder, the folder of the program, and
 * the game's own assets, whose paths are relative. FileOf picks between two of these by mode, and
 * the Packaged properties read the last. Most methods just join strings and do not look whether a
 * file exists.
 */
namespace Brimwold;

public sealed partial class ResourceBundles
{
    internal const string PlatformType = "Android";
    const string RootDir = "ABS";
    const string VersionInfoFile = "version.inf", ResourceInfoFile = "resources.inf", RelationInfoFile = "relations.txt", RelationPathDir = "Assets/_Resources";

    /// <summary>With a slash at its end.</summary>
    public static string CDNUrl => NetworkGlobalDefine.CDN_URL;

    static string persistentDataPath => FileUtils.LocalPath;
    /// <summary>
    /// The base directory ends with a separator, and the paths below add their own slash.
    /// </summary>
    static string streamingAssetsPath => Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);

    /// <summary>
    /// No slash follows CDNUrl here, so the address depends on the one at its end.
    /// </summary>
    public static string GetRemoteVersionFile(string gameVersion) => $"{CDNUrl}{RootDir}/{PlatformType}/{gameVersion}/{VersionInfoFile}";
    public static string GetLocalVersionFile() => $"{persistentDataPath}/{RootDir}/{VersionInfoFile}";
    public static string GetBuildInVersionFile(string platformType) => $"{streamingAssetsPath}/{RootDir}/{platformType}/{VersionInfoFile}";
    /// <summary>
    /// Replace turns version.inf into version.bytes, which gives ABS/Android/version.bytes for
    /// Android.
    /// </summary>
    public static string GetResourceVersionFile(string platformType) => $"{RootDir}/{platformType}/{VersionInfoFile.Replace("inf", "bytes")}";

    public static string GetRemoteDataPath(string bundleName, string gameVersion, string resourceVersion) =>
        $"{CDNUrl}{RootDir}/{PlatformType}/{gameVersion}/{resourceVersion}/{bundleName}.dat";

    /// <summary>
    /// The path carries no version, so a newer pack of the same name takes the same place, and the
    /// path cannot tell which one is there.
    /// </summary>
    public static string GetLocalDataPath(string bundleName) => $"{persistentDataPath}/{RootDir}/{bundleName}.dat";

    public static string GetBuildInDataPath(string platformVersion, string gameVersion, string resourceVersion, string bundleName) =>
        $"{streamingAssetsPath}/{RootDir}/{platformVersion}/{gameVersion}/{resourceVersion}/{bundleName}.dat";

    public static string GetLocalResourceListFile() => $"{persistentDataPath}/{RootDir}/{ResourceInfoFile}";

    public static string GetBuildInResourceListFile(string platformType, string gameVersion, string resourceVersion) =>
        $"{streamingAssetsPath}/{RootDir}/{platformType}/{gameVersion}/{resourceVersion}/{ResourceInfoFile}";

    public static string GetResourceResourceListFile(string platformType) => $"{RootDir}/{platformType}/{ResourceInfoFile.Replace("inf", "bytes")}";
    public static string GetLocalRelationPath() => $"{RelationPathDir}/{RelationInfoFile}";
    public static string GetLocalRelationDataPath(string assetPath) => $"{RelationPathDir}/{assetPath}";
    public static string GetStorageCachePath() => $"{persistentDataPath}/{RootDir}/temp.dat";
    public static string GetLevelAssetListPath(string levelName) => $"assets/_resources/level/{levelName}/{levelName}.txt";

    /// <summary>
    /// Only eLocal reads packs from the program's folder. It needs the catalogue, since without one
    /// both versions are empty and so are their folders in the path.
    /// </summary>
    internal string FileOf(string bundleName) =>
        CurrentResMode == ResourceMode.eLocal ? GetBuildInDataPath(PlatformType, GameVersion, ResourceVersion, bundleName) : GetLocalDataPath(bundleName);

    /// <summary>The copies that came with the game.</summary>
    internal static byte[]? PackagedVersion => Assets.Files?.ReadBytes(GetResourceVersionFile(PlatformType));
    /// <summary>
    /// Null also when the game's assets are not there, as with the version.
    /// </summary>
    internal static byte[]? PackagedList => Assets.Files?.ReadBytes(GetResourceResourceListFile(PlatformType));
}

public static class NetworkContent
{
    /// <summary>
    /// Adds CDN_URL to NetworkGlobalDefine as a static property. The switch is asked at each read,
    /// not stored.
    /// </summary>
    extension(NetworkGlobalDefine)
    {
        public static string CDN_URL => FeatureSwitches.IsDebug ? BuildSettings.ContentTestUrl : BuildSettings.ContentUrl;
    }
}
