namespace Brimwold;

/// <summary>What <see cref="EquipCombineUpUIPanelCtrl"/> shows.</summary>
/// <param name="Pieces">As they were before the merge, the one that rises first.</param>
public sealed record EquipCombineUpParam(IReadOnlyList<EquipCombineEntry> Pieces, Action? OnClose);

/// <summary>What <see cref="EquipAllCombineUpUIPanelCtrl"/> shows.</summary>
/// <param name="Equips">All that the merges have made.</param>
public sealed record EquipAllCombineUpParam(IReadOnlyList<EquipItemData> Equips, Action? OnClose);
