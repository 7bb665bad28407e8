namespace Brimwold;

/// <summary>Notices features that have become open, and announces them. The states are stored; every login brings them in line with the server.</summary>
public sealed class SystemUnlockStateManager : CInstance<SystemUnlockStateManager>
{
    readonly OrderedDictionary<int, SystemUnlockCondition> _conditions = [];
    SystemUnlockStateInfo? _info;

    /// <summary>When the tables are there. Everything is locked until the next refresh.</summary>
    public void InitUnlockEntries()
    {
        _info = SystemUnlockStateInfo.FromJson(PlayerPrefsManager.Instance.GetSystemUnlockServerConfig());
        _conditions.Clear();
        foreach (var row in CsvAssistant.GetFunctionCfgCsv().GetTable())
            if (row.id > 0) _conditions.Add(row.id, new(row));
    }

    /// <summary>What the server has noted counts.</summary>
    public void RefreshUnlockStates()
    {
        Info.ResetFromUnlockRules();
        foreach (var (id, condition) in _conditions) condition.State = Info.GetUnlockState(id);
        Save();
    }

    public void CheckUnlockConditions()
    {
        foreach (var (id, condition) in _conditions)
            if (Info.GetUnlockState(id) == UnlockState.eLocked && !SystemUnlockManager.Instance.IsFunctionUnlocked(condition.Id)) condition.CheckCondition();
    }

    /// <summary>How many windows will announce something.</summary>
    public int ProcessUnlocking()
    {
        int announced = _conditions.Values.Count(condition => condition.FinishUnlock());
        foreach (var (id, condition) in _conditions) Info.SetUnlockState(id, condition.State);
        Save();
        return announced;
    }

    /// <summary>Looks at one feature now.</summary>
    public void ChangeState(int id)
    {
        if (_conditions.TryGetValue(id, out var condition))
        {
            condition.CheckCondition();
            Info.SetUnlockState(id, condition.State);
        }
        Save();
    }

    SystemUnlockStateInfo Info => _info ??= SystemUnlockStateInfo.CreateFromConditions(_conditions.Keys);

    void Save() => PlayerPrefsManager.Instance.SetSystemUnlockServerConfig(Info.ToJson());
}
