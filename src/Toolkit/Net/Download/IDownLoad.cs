/*
 * Gives the polling contract of a download: StartAsync begins it, Update brings it to IsDone.
 */
namespace Quarn.DownLoad;

public enum DownloadState { normal = 1, downloading, finished }

public interface IDownLoad
{
    string Key { get; }

    /// <summary>Its end has been told.</summary>
    bool IsDone { get; }
    bool IsCompleteDownLoad { get; }
    void StartAsync();
    void Update();
}
