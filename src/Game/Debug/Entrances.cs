namespace Brimwold;

// Ways to the tools, in windows that players see without them.
public partial class SettingPanelCtrl
{
    partial void PrepareDebug() => DebugMgr.AddButton(this);
}

public sealed partial class PauseUICtrl
{
    partial void PrepareDebug() => DebugMgr.AddButton(this);
}

public sealed partial class BattleUICtrl
{
    partial void PrepareDebug() => DebugMgr.Add(this, "UI/Common/DebugBattle");
}

public static partial class FirstScene
{
    static partial void AddTools() => new Node("DebugMgr").Add<DebugMgr>();
}
