namespace Brimwold;

/// <summary>Shows how far the start has come, to developers only.</summary>
public sealed class DebugInfoTestCtrl : Component
{
    public Text? Text_Info;

    protected override void Start()
    {
        if (FeatureSwitches.IsDebug) return;
        if (Text_Info.Alive()) Text_Info.Value = "";
        Destroy();
    }

    protected override void Update()
    {
        if (Text_Info.Alive()) Text_Info.Value = ApplicationLifecycle.Progress;
    }
}
