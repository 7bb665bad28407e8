namespace Brimwold;

/// <summary>Brings the log files of earlier runs to a storage, one after the other. The one of this run stays.</summary>
/// <param name="storage">Where the files are put; who may do that is part of the address.</param>
/// <param name="deleteLocalAfterUpload">Otherwise they are brought again in the next run.</param>
public sealed class QuarnLogUpload(string storage, bool deleteLocalAfterUpload)
{
    readonly Queue<string> _files = new();

    public bool IsUploading { get; private set; }

    /// <summary>Part of the name that each file gets there.</summary>
    public string UserId { get; set; } = "unknownuser";

    public void UploadLogFiles(string folder)
    {
        if (IsUploading || !Directory.Exists(folder)) return;
        foreach (string file in GetExistLogFiles(folder)) _files.Enqueue(file);
        IsUploading = true;
        UploadNext();
    }

    /// <summary>Those of earlier runs.</summary>
    public static IEnumerable<string> GetExistLogFiles(string folder) => Directory.GetFiles(folder, "*.log").Order().SkipLast(1);

    /// <summary>What a file is called in the storage.</summary>
    public string CreateLogFileName(string file) =>
        $"{nameof(Brimwold)}/{PlatformHelper.GetPlatformID()}/{BuildSettings.AppVersion}_{UserId}_{Path.GetFileName(file)}";

    void UploadNext()
    {
        if (!_files.TryDequeue(out string? file))
        {
            IsUploading = false;
            GLog.Log("----------Log files upload end----------");
            return;
        }
        // Not on the main thread: they may be large.
        Task.Run(() => File.ReadAllBytes(file)).ContinueWith(read => App.Post(() => Upload(file, read)), TaskScheduler.Default);
    }

    void Upload(string file, Task<byte[]> read)
    {
        if (!read.IsCompletedSuccessfully)
        {
            GLog.LogError("{0} cannot be uploaded: {1}", file, read.Exception?.InnerException?.Message);
            UploadNext();
            return;
        }
        string name = CreateLogFileName(file);
        new HttpCall("PUT", $"{storage}/{Uri.EscapeDataString(name)}") { Body = read.Result }.Send(call =>
        {
            if (call.Result != HttpResult.Success) GLog.LogError("Upload {0} failed with error info: {1}", name, call.Error);
            else if (deleteLocalAfterUpload) File.Delete(file);
            UploadNext();
        });
    }
}
