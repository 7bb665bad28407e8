namespace Brimwold.Game.Tests;

/// <summary>The records of a player in a folder of their own, as they lie there from run to run.</summary>
public abstract class RecordTest : GameTest
{
    protected readonly string Folder;

    protected RecordTest(string? folder = null)
    {
        Folder = folder ?? Directory.CreateTempSubdirectory("brimwold-").FullName;
        Open();
    }

    protected static GameDataUser User => GameDataHub.User;
    protected static GameDataBattle Battle => GameDataHub.Battle;

    protected IEnumerable<string> Errors => Logged.Where(entry => entry.Kind >= LogKind.Error).Select(entry => entry.Text);

    /// <summary>None, for tests that fill their tables themselves.</summary>
    protected virtual IFileSource? Content => null;

    /// <summary>As the game does at its start.</summary>
    /// <param name="headless">Off: all that is only to be seen is there, too, though nothing draws it.</param>
    protected void Open(bool headless = true)
    {
        App.Start(new AppOptions { DataFolder = Folder, Content = Content, Headless = headless });
        ModuleManager.Instance.Awake();
        ModuleManager.Instance.Init(1);
        FillTables();
        DataCenter.Instance.LoadAll();
        App.Update += static () => ModuleManager.Instance.OnUpdate(Time.Delta);
    }

    /// <summary>As it does at its end.</summary>
    protected static void Close() => ModuleManager.Instance.Destroy();

    protected void Restart()
    {
        Close();
        Logged = [];
        Open();
    }

    /// <summary>What the tables hold before the records are loaded.</summary>
    protected virtual void FillTables() { }

    /// <param name="rows">Objects with the columns that matter; the others are empty.</param>
    protected static void Fill(BasicCsv table, params IEnumerable<object> rows)
    {
        var description = TableList.Find(table.GetType().Name.Split("Csv")[0])!;
        var cells = rows.Select(row => description.Columns.Select(column => $"{row.GetType().GetProperty(column.Name)?.GetValue(row)}"));
        table.AnalysisCsv([.. PackedTable.Write(description, cells).Split('\n').Skip(3)], null);
    }

    protected string FileOf(string record) => Path.Combine(Folder, "Save", FileUtils.GetEncrpytPath($"data/{record}", true));

    public override void Dispose()
    {
        Close();
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
