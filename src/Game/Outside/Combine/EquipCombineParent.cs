namespace Brimwold;

/// <summary>The places of a merge: the first for the piece that rises, the others for what it uses up.</summary>
public sealed class EquipCombineParent : Component
{
    /// <summary>What is seen for a merge of two, and of three.</summary>
    public Node CombineChild2 = null!, CombineChild3 = null!;
    public List<Node> CombineBg2 = [], CombineBg3 = [];

    /// <summary>The pattern of a place.</summary>
    public EquipCombineChooseOne CopyCombineChoose = null!;

    /// <summary>A place was tapped.</summary>
    public Action<int>? OnCombineDown;

    /// <summary>None while nothing is to rise.</summary>
    public List<EquipCombineChooseOne> ChooseList { get; } = [];

    /// <summary>The piece that rises.</summary>
    public EquipCombineEntry? Main => ChooseList is [var first, ..] ? first.Entry : null;

    public bool IsFull => ChooseList.Count > 0 && ChooseList.TrueForAll(place => place.Entry != null);

    /// <summary>In the order of their places.</summary>
    public List<EquipCombineEntry> GetPieces() => [.. ChooseList.Select(place => place.Entry).OfType<EquipCombineEntry>()];

    /// <summary>Something rare would be used up.</summary>
    public bool IsEquipBetter() => GetPieces().Skip(1).Any(entry => entry.Equip.HasRank());

    /// <summary>-1 when it lies in none.</summary>
    public int GetChooseIndex(EquipCombineEntry entry) => ChooseList.FindIndex(place => place.Entry?.RowId == entry.RowId);

    /// <summary>Shows the places for a piece that is to rise. All are still empty.</summary>
    public void Init(EquipCombineEntry main)
    {
        Clear();
        var slots = EquipManager.GetMergeCostSlots(main.EquipId, main.GetQuality());
        bool isPair = slots.Count == 2;
        (CombineChild2.Active, CombineChild3.Active) = (isPair, !isPair);
        foreach (var (slot, holder) in slots.Zip(isPair ? CombineBg2 : CombineBg3))
        {
            int index = ChooseList.Count;
            var place = CopyCombineChoose.Node.Copy(holder).Get<EquipCombineChooseOne>()!;
            place.Node.Active = true;
            place.Init(slot, () => OnCombineDown?.Invoke(index));
            ChooseList.Add(place);
        }
        Node.Box!.RebuildNow();
    }

    /// <summary>Where a material goes: -1 for nowhere. Places for any piece are filled from the last one on.</summary>
    public int FindPlace(EquipCombineEntry entry)
    {
        if (Main is not { } main) return -1;
        int same = ChooseList.FindIndex(place => !place.TakesOthers && place.Takes(main, entry));
        return same >= 0 ? same : ChooseList.FindLastIndex(place => place.Takes(main, entry));
    }

    public void Clear()
    {
        foreach (var place in ChooseList) place.Node.DestroyNow();
        ChooseList.Clear();
        CombineChild2.Active = CombineChild3.Active = false;
    }
}
