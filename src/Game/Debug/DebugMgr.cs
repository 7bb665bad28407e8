namespace Brimwold;

/// <summary>The settings of the developers, and how far the start has come.</summary>
public sealed class DebugMgr : Component
{
    public string DeviceID = "";
    public ulong ServerUserID;
    public int EntityId;
    public bool StopFlush, PlayerInvicible, isCn, isUseCDN, OpenFxPreloadWatch;

    /// <summary>Null where the tools are not there.</summary>
    public static DebugMgr? Instance { get; private set; }

    /// <summary>The latest note on the progress of the start.</summary>
    public string Info { get; private set; } = "";

    /// <summary>Does nothing while the tools are not there.</summary>
    public static void SetInfo(string text)
    {
        if (Instance != null) Instance.Info = text;
    }

    protected override void Wake()
    {
        Instance = this;
        Main.isCn = isCn;
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
