/*
 * Starts the engine again with the real content, loads the tables and then empties the log, so
 * Errors tells only of what comes later.
 */
namespace Brimwold.Game.Tests;

/// <summary>The real content with its tables.</summary>
public abstract class ContentTest : GameTest
{
    protected ContentTest()
    {
        App.Start(new AppOptions { Content = FolderFiles.Find() });
        TableManager.Instance.Awake();
        SourceTables.Open();
        TableManager.Instance.Init();
        Logged = [];
    }

    protected IEnumerable<string> Errors => Logged.Where(entry => entry.Kind >= LogKind.Error).Select(entry => entry.Text);
}
