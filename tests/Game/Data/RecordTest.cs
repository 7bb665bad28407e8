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

    /// <summary>As the modules of the game do at its start.</summary>
    protected void Open()
    {
        App.Start(new AppOptions { DataFolder = Folder });
        FileMgr.Instance.Awake();
        DataCenter.Instance.Init(1);
        DataCenter.Instance.LoadAll();
        App.Update += static () => DataCenter.Instance.OnUpdate(Time.Delta);
    }

    /// <summary>As they do at its end.</summary>
    protected static void Close()
    {
        DataCenter.Instance.Destroy();
        FileMgr.Instance.Destroy();
    }

    protected void Restart()
    {
        Close();
        Logged.Clear();
        Open();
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
