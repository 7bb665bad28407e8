namespace Brimwold;

/// <summary>Marks by names of tables; nothing reads them.</summary>
public sealed class ExcelDownloadMgr : CInstance<ExcelDownloadMgr>
{
    readonly Dictionary<string, bool> _marks = [];

    public void SetDownload(string name, bool value) => _marks[name] = value;
    public bool GetDownload(string name) => _marks.GetValueOrDefault(name);
}
