namespace Brimwold;

/// <summary>Which features the player has, and which of them are still to be announced.</summary>
public sealed class SystemUnlockStateInfo : JsonRecord<SystemUnlockStateInfo>
{
    /// <summary>By the number of the <see cref="FunctionId"/>.</summary>
    public Dictionary<int, UnlockState> UnlockStateDic { get; set; } = [];

    /// <summary>Null when there is no text.</summary>
    public static new SystemUnlockStateInfo? FromJson(string? text) => string.IsNullOrEmpty(text) ? null : JsonRecord<SystemUnlockStateInfo>.FromJson(text);

    /// <summary>With everything locked.</summary>
    public static SystemUnlockStateInfo CreateFromConditions(IEnumerable<int> functionIds) =>
        new() { UnlockStateDic = functionIds.ToDictionary(id => id, _ => UnlockState.eLocked) };

    public UnlockState GetUnlockState(int id) => UnlockStateDic.GetValueOrDefault(id, UnlockState.eLocked);
    public void SetUnlockState(int id, UnlockState state) => UnlockStateDic[id] = state;

    /// <summary>What the server has noted counts.</summary>
    public void ResetFromUnlockRules()
    {
        foreach (int id in UnlockStateDic.Keys)
            UnlockStateDic[id] = SystemUnlockManager.Instance.IsFunctionUnlocked((FunctionId)id) ? UnlockState.eUnlocked : UnlockState.eLocked;
    }
}
