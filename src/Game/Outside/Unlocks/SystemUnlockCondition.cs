namespace Brimwold;

/// <summary>Follows one feature from the moment it opens until the player knows it.</summary>
public sealed class SystemUnlockCondition(FunctionCfgRow row)
{
    /// <summary>Nobody is told of tasks, not even the server.</summary>
    readonly bool _silent = row.id == (int)FunctionId.Task;

    public FunctionId Id { get; } = (FunctionId)row.id;
    public UnlockState State { get; set; }

    public void CheckCondition()
    {
        if (State == UnlockState.eLocked && SystemUnlockManager.Instance.IsFunctionOpen(Id)) State = UnlockState.eUnlocking;
    }

    /// <summary>True when a window will announce it, which then notes it as well.</summary>
    public bool FinishUnlock()
    {
        if (State != UnlockState.eUnlocking) return false;
        State = UnlockState.eUnlocked;
        if (_silent) return false;
        if (row.unlock_show == 1)
        {
            QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.SystemUnlockUIPanel, Id);
            return true;
        }
        SystemUnlockManager.Instance.MarkFunctionUnlocked(Id);
        return false;
    }
}
