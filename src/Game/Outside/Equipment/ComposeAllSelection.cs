namespace Brimwold;

/// <summary>Finds all merges of equal pieces, also of those that earlier ones make. What is worn rises, and is never used up.</summary>
sealed class ComposeAllSelection
{
    /// <summary>Of the pieces that are merged.</summary>
    public const int HighestQuality = (int)EquipQualityType.eBlue;

    /// <summary>Pieces for one merge.</summary>
    readonly int _group = EquipQualityRules.GetMergeGroup();

    readonly List<ulong> _result = [], _run = [];
    readonly List<(int EquipId, List<ulong> RowIds)> _made = [];
    int _runCount = 1, _lastSource;

    /// <param name="equips">In the order of <see cref="EquipManager.GetAllMergeEquipsByQuality"/>; read from its end.</param>
    public static List<ulong> Choose(IReadOnlyList<EquipItemData> equips)
    {
        var selection = new ComposeAllSelection();
        for (int i = equips.Count - 1; i >= 0 && GetQuality(equips[i].EquipID) <= HighestQuality; i--)
            selection.Read(equips[i], isFirst: i == equips.Count - 1 || equips[i + 1].EquipID != equips[i].EquipID, i > 0 ? equips[i - 1] : null);
        selection.MergeWhatWasMade();
        return selection._result;
    }

    static int GetQuality(int equipId) => equipId % 100;

    /// <param name="isFirst">Of those with its id.</param>
    void Read(EquipItemData equip, bool isFirst, EquipItemData? next)
    {
        if (isFirst)
        {
            _run.Add(equip.RowID);
            JoinWhatWasMade(equip);
        }
        while (_runCount >= _group) Merge(equip.EquipID);
        if (next?.EquipID != equip.EquipID)
        {
            _run.Clear();
            _runCount = 1;
            return;
        }
        _run.Add(next.RowID);
        if (++_runCount == _group) Merge(equip.EquipID);
    }

    /// <summary>Pieces that have become like this one count with it. What can meet no other any more is merged by itself, or left.</summary>
    void JoinWhatWasMade(EquipItemData equip)
    {
        for (int i = 0; i < _made.Count;)
        {
            var (id, rowIds) = _made[i];
            if (id == equip.EquipID)
            {
                _run.InsertRange(equip.IsWearing() ? 1 : 0, rowIds);
                _runCount += rowIds.Count;
                _made.RemoveAt(i);
                return;
            }
            if (GetQuality(id) >= GetQuality(equip.EquipID)) i++;
            else if (rowIds.Count >= _group) MergeMade(i);
            else
            {
                _made.RemoveAt(i);
                return;
            }
        }
    }

    void Merge(int equipId)
    {
        if (_lastSource != equipId) _made.Add((equipId + 1, []));
        _lastSource = equipId;
        _made[^1].RowIds.Add(_run[0]);
        _result.AddRange(_run[.._group]);
        _run.RemoveRange(0, _group);
        _runCount -= _group;
    }

    void MergeMade(int index)
    {
        var (id, rowIds) = _made[index];
        var groups = rowIds.Chunk(_group).Where(group => group.Length == _group).ToList();
        _result.AddRange(groups.SelectMany(group => group));
        _made.Add((id + 1, [.. groups.Select(group => group[0])]));
        _made.RemoveAt(index);
    }

    void MergeWhatWasMade()
    {
        for (int i = 0; i < _made.Count && GetQuality(_made[i].EquipId) <= HighestQuality;)
            if (_made[i].RowIds.Count >= _group) MergeMade(i);
            else i++;
    }
}
