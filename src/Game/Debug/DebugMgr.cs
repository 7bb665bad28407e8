namespace Brimwold;

/// <summary>The tools of the developers.</summary>
public sealed partial class DebugMgr : Component
{
    static DebugMgr? _instance;

    /// <summary>The latest note on the progress of the start.</summary>
    public string Info { get; private set; } = "";

    /// <summary>Does nothing while the tools are not there.</summary>
    public static void SetInfo(string text)
    {
        if (_instance.Alive()) _instance.Info = text;
    }

    protected override void Wake() => _instance = this;
}
