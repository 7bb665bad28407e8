namespace Brimwold;

/// <summary>A pack that shall be fetched.</summary>
public sealed class DownloadInfo(string bundleName, string url, string path, int length, int hashCode, int zipLength, int zipHashCode)
{
    public string BundleName { get; } = bundleName;
    public string Url { get; } = url;

    /// <summary>Where it stands at last.</summary>
    public string Path { get; } = path;

    /// <summary>Where it waits until somebody has looked at it.</summary>
    internal string NewPath => Path + ".new";
    public int Length { get; } = length;
    public int HashCode { get; } = hashCode;
    public int ZipLength { get; } = zipLength;
    public int ZipHashCode { get; } = zipHashCode;
    public int RetryTimes { get; internal set; }
    public int CurrentDownloadSize { get; private set; }

    public void AddRetryTime() => RetryTimes++;
    public void RestRetyTimes() => RetryTimes = 0;
    public void SetDownloadedSize(int size) => CurrentDownloadSize = size;
    public override string ToString() => BundleName;
}
