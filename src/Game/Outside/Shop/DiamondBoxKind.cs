namespace Brimwold;

/// <summary>The boxes of the shop that are opened for diamonds.</summary>
public enum DiamondBoxKind { eInvalid = -1, eLargeBox, eTenBox, eSmallBox, eSUpEquip, eSUpEquipTen }
