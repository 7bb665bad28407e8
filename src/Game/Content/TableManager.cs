using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>Loads all tables.</summary>
public sealed class TableManager : SingleClass<TableManager>
{
    /// <summary>Only tells where tables come from: the game server needs some of them long before the game.</summary>
    public override void Awake()
    {
        DataLog.OnInfo = GLog.Log;
        DataLog.OnError = GLog.LogError;
        if (Assets.Files is { } files) TableTexts.Open(files);
        App.Stopped += CsvAssistant.Clear;
    }

    /// <summary>Fills all tables. Not the module's own initialisation: downloaded tables arrive after it.</summary>
    public void Init()
    {
        CsvReader.Source = new(S3SendMgr.TablesFolder);
        CsvAssistant.Step(null);
    }
}
