namespace Brimwold;

/// <summary>A place for a piece that a merge needs. While it is empty, it shows what belongs there.</summary>
public sealed class EquipCombineChooseOne : Component
{
    public EquipCombineOneCtrl Ctrl = null!;
    public Node Mask = null!;
    public ButtonCtrl ChooseButton = null!;

    EquipMergeCostSlot _slot = null!;

    /// <summary>What lies here.</summary>
    [NotKept] public EquipCombineEntry? Entry { get; private set; }

    public void Init(EquipMergeCostSlot slot, Action onClick)
    {
        _slot = slot;
        ChooseButton.onClick = onClick;
        Put(null);
    }

    /// <param name="entry">Null takes away what lies here.</param>
    public void Put(EquipCombineEntry? entry)
    {
        Entry = entry;
        _slot.Filled = entry != null;
        Ctrl.Show(entry ?? GetWanted());
        Ctrl.CombineButton.Enabled = false;
        Ctrl.Icon?.HideWear();
        Ctrl.Icon?.ShowLevel(entry != null);
        Mask.Active = entry == null;
        if (entry != null) return;
        Ctrl.Icon?.SetRank(0);
        if (_slot.Owner == EquipOwner.Other) Ctrl.Icon?.SetIcon(Ctrl.Entry!.GetPart());
    }

    /// <summary>It fits here, beside the piece that rises.</summary>
    public bool Takes(EquipCombineEntry main, EquipCombineEntry entry) => EquipManager.Instance.CanBeMergeMaterial(main, entry, [_slot]);

    /// <summary>Any piece of the part and the quality will do where the one that rises need not be the same.</summary>
    public bool TakesOthers => _slot.Owner == EquipOwner.Other;

    EquipCombineEntry GetWanted()
    {
        int id = _slot.EquipID / 100 * 100 + _slot.Quality;
        return new(id, 0, 1, new(new EquipOneInfo { EquipID = id }));
    }
}
