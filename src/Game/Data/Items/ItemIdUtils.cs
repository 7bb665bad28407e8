namespace Brimwold;

/// <summary>Items that are told by their numbers alone.</summary>
public static class ItemIdUtils
{
    /// <summary>Portraits and their frames.</summary>
    public static bool IsPortraitId(int id) => id is >= 5_000_000 and <= 5_999_999;

    /// <summary>A frame that shines.</summary>
    public static bool IsEffectPortrait(int id) => id == Const.Portrait.PortraitFrameTopOneId;

    public static bool IsEquipSoulId(int id) => id is >= Const.Equip.EquipSoulStartId and <= Const.Equip.EquipSoulEndId;
}
