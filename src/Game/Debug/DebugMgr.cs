using System.Collections.Concurrent;
using Brimwold.UI;

namespace Brimwold;

/// <summary>The settings of the developers, and what the game has told last.</summary>
public sealed class DebugMgr : Component
{
    const int KeptLines = 40;

    readonly ConcurrentQueue<string> _lines = new();

    // Nobody asks for these yet: what switches something stands in the panel.
    public string DeviceID = "";
    public int EntityId;
    public bool StopFlush, PlayerInvicible, isCn, isUseCDN, OpenFxPreloadWatch;

    /// <summary>Null where the tools are not there.</summary>
    public static DebugMgr? Instance { get; private set; }

    public static ulong ServerUserID => GameDataHub.User.Account.UserId;

    /// <summary>The latest note on the progress of the start.</summary>
    public static string Info => ApplicationLifecycle.Progress;

    /// <summary>The end of the log.</summary>
    public IEnumerable<string> Lines => _lines;

    /// <summary>A button that leads from the window to the panel.</summary>
    public static void AddButton(UIBase window)
    {
        if (Add(window, "UI/Common/DebugButton")?.Get<ButtonCtrl>() is { } button) button.onClick = static () => QevGame.UI.OpenUI(WindowID.SettingDebugUIPanel);
    }

    /// <summary>Puts a template over the window; null where there are no tools.</summary>
    public static Node? Add(UIBase window, string template) =>
        FeatureSwitches.IsDebug ? Assets.Load<Template>(template)?.Create(window.Node.Children[0]) : null;

    protected override void Wake()
    {
        (Instance, Node.Persistent) = (this, true);
        Log.Written += Keep;
    }

    protected override void OnDestroy()
    {
        Log.Written -= Keep;
        Instance = null;
    }

    void Keep(LogEntry entry)
    {
        _lines.Enqueue(entry.Text);
        if (_lines.Count > KeptLines) _lines.TryDequeue(out _);
    }
}
