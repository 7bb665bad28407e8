namespace Brimwold;

/// <summary>A row of the <see cref="EquipCombineUIPageCtrl">list</see>.</summary>
public sealed class EquipOneCellCtrl : Component
{
    public List<EquipCombineOneCtrl> oneCtrlList = [];
}
