namespace Brimwold;

/// <summary>Fetches changed tables from the content server.</summary>
public sealed partial class S3SendMgr : CInstance<S3SendMgr>
{
    /// <summary>Version of the fetched content, "0" while there is none.</summary>
    public string GetVersion() => "0";
}
