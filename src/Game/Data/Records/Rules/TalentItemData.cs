namespace Brimwold;

/// <summary>One talent. Its states follow from the last talents that the player has unlocked, whenever they are asked for.</summary>
public sealed class TalentItemData(TalentRow row)
{
    /// <summary>Big talents have greater numbers.</summary>
    public const int BigTalentIds = 2000;

    public TalentRow Row { get; } = row;

    /// <summary>Its place in its line, from 0 on.</summary>
    public int Index { get; private set; }

    public int DnaCost { get; } = row.NeedItem == Constant.ItemDNAId ? row.ItemNum : 0;

    public void SetIndex(int index) => Index = index;

    public int GetId() => Row.Id;
    public bool IsNormalTalent() => Row.Id is > 1000 and < BigTalentIds;
    public bool IsBigTalent() => Row.Id > BigTalentIds;
    public int GetLevelLimit() => Row.LevelLimit;
    public int GetGoldCost() => Row.NeedItem == Constant.ItemGoldId ? Row.ItemNum : 0;

    /// <summary>Whatever it is paid with.</summary>
    public int GetCostCount() => Row.ItemNum;

    public TalentLockState GetLockState()
    {
        if (!IsNormalTalent() && !IsBigTalent()) return TalentLockState.Unlock;
        int ahead = Row.Id - TalentRules.GetCurrentIdOfLine(Row.Id);
        return ahead > 1 ? TalentLockState.Invalid : ahead == 1 ? TalentLockState.Lock : TalentLockState.Unlock;
    }

    /// <summary>The server unlocks it next in its line. In an empty line that is the first.</summary>
    public bool IsNext() => GetLockState() switch
    {
        TalentLockState.Lock => true,
        TalentLockState.Invalid => Row.Id == TalentRules.FirstNormalTalentId || Row.Id == TalentRules.FirstBigTalentId,
        _ => false,
    };

    public TalentBuyState GetBuyState() =>
        IsNext() && TalentRules.GetUnlockStateById(Row.Id) == TalentUnlockState.CanUnlock ? TalentBuyState.eCanBuy : TalentBuyState.eNone;
}
