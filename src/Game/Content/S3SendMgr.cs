using System.Text;

namespace Brimwold;

/// <summary>
/// Fetches tables that have changed since the game was packed, before any table is loaded. The new ones count together or not at all;
/// until then everything stays as it was.
/// </summary>
public sealed class S3SendMgr : CInstance<S3SendMgr>
{
    const string DefaultVersion = "0", ListName = "excellist.txt", Folder = "excel";

    /// <summary>Milliseconds for all files together: the game waits for them.</summary>
    const int Longest = 20_000;

    readonly Dictionary<string, byte[]> _files = [];
    readonly Queue<string> _downloadList = [];
    string _excelListInfo = "";
    long _deadline;
    Action? _onFinish;

    /// <summary>Where the tables of this version of the game lie.</summary>
    public static string TablesFolder => $"{FileUtils.LocalPath}/{Folder}/{AppVersion}";

    static string AppVersion => PlatformHelper.GetAppVersionName();
    static PlayerPrefsManager.EncryptedStringPref Applied => PlayerPrefsManager.Instance.ExcelList;

    /// <summary>Of the tables that were fetched last, "0" while there are none.</summary>
    public string GetVersion()
    {
        string version = Applied.Value.Split('\n')[0].Trim();
        return int.TryParse(version.Split('.')[^1], out int last) ? $"{last}" : DefaultVersion;
    }

    /// <param name="onFinish">Called once, whatever came of it.</param>
    public void Send(Action onFinish)
    {
        _onFinish = onFinish;
        _deadline = Environment.TickCount64 + Longest;
        _files.Clear();
        Try(DeleteOtherVersions);
        Log("{0}.send_excel_list:{1} IsCDNTest:{2}", nameof(S3SendMgr), ListName, NetworkGlobalDefine.IsCDNTest);
        Fetch(ListName, OnList);
    }

    /// <summary>And what earlier runs could not use.</summary>
    void DeleteOtherVersions()
    {
        if (!FileUtils.IsExistDirectory(Folder)) return;
        foreach (var folder in Directory.GetDirectories($"{FileUtils.LocalPath}/{Folder}"))
        {
            if (Path.GetFileName(folder) == AppVersion) continue;
            Log("{0}. Send delete:{1}", nameof(S3SendMgr), folder);
            FileUtils.DeleteDir(folder);
        }
    }

    void OnList(byte[] list)
    {
        string old = FileUtils.GetFileString($"{TablesFolder}/{ListName}");
        _excelListInfo = list.Length > 0 ? Encoding.UTF8.GetString(list) : old;
        if (_excelListInfo == "") End("send_excel_list excellistInfo == null dont need to load excels");
        else if (_excelListInfo == Applied.Value && _excelListInfo == old) End("send_excel_list excellist same return");
        else
        {
            _downloadList.Clear();
            foreach (var name in Encoding.UTF8.GetString(list).Split('\n').Skip(1)) _downloadList.Enqueue(name.Trim());
            // A name is no way to other folders.
            if (_downloadList.FirstOrDefault(name => name.AsSpan().ContainsAny('/', '\\') || name == "..") is { } wrong) End($"{ListName} names {wrong}");
            else FetchNext();
        }
    }

    void FetchNext()
    {
        if (_downloadList.TryDequeue(out var name))
        {
            Fetch(name, _ => FetchNext());
            return;
        }
        Try(TakeOver);
        End("send_current_excel load finish");
    }

    /// <param name="next">Called when the file is there; otherwise all ends here.</param>
    void Fetch(string name, Action<byte[]> next)
    {
        string server = NetworkGlobalDefine.IsCDNTest ? BuildSettings.TablesTestUrl : BuildSettings.TablesUrl;
        new HttpCall("GET", $"{server}/{Folder}/{AppVersion}/{name}") { Timeout = Math.Max(_deadline - Environment.TickCount64, 0) / 1000f }.Send(answer =>
        {
            // A page that answers everything, such as that of a hotel, does not tell when it changed.
            if (answer.Result != HttpResult.Success || answer.LastModified == null) End($"{name} cannot be had: {answer.Error}");
            else
            {
                if (answer.Bytes.Length > 0) _files[name] = answer.Bytes;
                next(answer.Bytes);
            }
        });
    }

    /// <summary>Puts the new tables to those of earlier changes, and all of them in their place when they fit together.</summary>
    void TakeOver()
    {
        string fresh = TablesFolder + ".new";
        SafeFile.MakeFolder(fresh);
        if (Directory.Exists(TablesFolder))
            foreach (var file in Directory.GetFiles(TablesFolder)) File.Copy(file, $"{fresh}/{Path.GetFileName(file)}");
        foreach (var (name, bytes) in _files) SafeFile.Write($"{fresh}/{name}", bytes);
        if (!DownloadedTables.Fit(fresh)) return;
        FileUtils.DeleteDir(TablesFolder);
        Directory.Move(fresh, TablesFolder);
        // Last: whatever goes wrong before, the next start begins again.
        Applied.SetValue(_excelListInfo).Save();
    }

    void End(string reason)
    {
        Log(reason);
        _files.Clear();
        _onFinish?.Invoke();
    }

    /// <summary>The game starts whatever the disk says.</summary>
    static void Try(Action action)
    {
        try { action(); }
        catch (Exception e) { GLog.LogError("[eS3] {0}", e.Message); }
    }

    static void Log(string value, params object?[] args) => GLog.Log("[eS3] " + value, args);
}
