namespace Brimwold;

/// <summary>
/// Gets a picture from the web and keeps a copy on this device: from then on only the copy is read, whatever becomes of the original.
/// </summary>
public class UrlLoader : Component
{
    const int UnknownSize = 100;

    public string urlPath = "";

    /// <summary>Where the copy lies.</summary>
    public string saveBasePath = "data/", fileName = "";

    HttpCall? _call;

    /// <summary>What it was loading before is not shown any more.</summary>
    public void Load()
    {
        _call?.Abort();
        string path = getPath();
        if (urlPath == "") OnLoadFailed();
        else if (FileUtils.IsExistFile(path))
        {
            GLog.Log("startDownload exist " + path);
            if (!Show(FileUtils.ReadFile(path, false) ?? [])) FileUtils.DeleteFile(FileUtils.GetFullPath(path));
        }
        else
        {
            GLog.Log($"startDownload loading {path} ------>>>>>> {urlPath}");
            _call = new HttpCall("GET", urlPath).Send(answer =>
            {
                if (Show(answer.Bytes)) Save(FileUtils.GetFullPath(path), answer.Bytes);
            });
        }
    }

    public string getPath() => $"{saveBasePath}/{fileName}";

    /// <summary>The size of the picture, for whoever has to know it before the picture is there.</summary>
    public int getLocalWidth() => Prefs.GetInt(getPath() + "_width", UnknownSize);
    public int getLocalHeight() => Prefs.GetInt(getPath() + "_height", UnknownSize);
    public void setLocalWidth(int width) => Prefs.SetInt(getPath() + "_width", width);
    public void setLocalHeight(int height) => Prefs.SetInt(getPath() + "_height", height);

    protected virtual void OnLoadFinish(Sprite picture) { }
    protected virtual void OnLoadFailed() { }

    /// <summary>Then nobody hears of the picture.</summary>
    protected override void OnDisable() => _call?.Abort();

    /// <summary>False when it is no picture.</summary>
    bool Show(byte[] bytes)
    {
        if (Sprites.Decode(bytes, fileName) is not { } picture)
        {
            GLog.Log("loadLocalTexture LoadImage failed.");
            OnLoadFailed();
            return false;
        }
        OnLoadFinish(picture);
        return true;
    }

    static void Save(string path, byte[] bytes) => Task.Run(() =>
    {
        try { SafeFile.Write(path, bytes); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{path} cannot be kept: {e.Message}"); }
    });
}
