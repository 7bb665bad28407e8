namespace Brimwold;

/// <summary>What a piece of equipment can do in a merge.</summary>
[Flags]
public enum EquipMergeState { eNone = 0, eCanMergeMain = 1, eCanMergeRelate = 2 }

public static class EquipMergeStates
{
    extension(EquipManager store)
    {
        /// <param name="main">The piece that is to rise; null while none is chosen.</param>
        public EquipMergeState GetMergeState(EquipCombineEntry? entry, EquipItemData? main) => entry == null ? EquipMergeState.eNone :
            (entry.CanMerge() ? EquipMergeState.eCanMergeMain : EquipMergeState.eNone) | (store.CanEquipMergeAsRelated(main, entry) ? EquipMergeState.eCanMergeRelate : EquipMergeState.eNone);
    }

    extension(EquipCombineEntry entry)
    {
        /// <inheritdoc cref="GetMergeState"/>
        public bool TryGetMergeState(out EquipMergeState state, EquipItemData? main) => (state = EquipManager.Instance.GetMergeState(entry, main)) != EquipMergeState.eNone;
    }
}
