namespace Brimwold;

/// <summary>The mark on a piece of equipment that the hero wears.</summary>
public sealed class EquipWearCtrl : Component
{
    public Text TextWear = null!;
}
