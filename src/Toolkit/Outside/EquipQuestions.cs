using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>Questions about equipment and its materials: where it is worn, what it shows, how far it rises.</summary>
public static class EquipQuestions
{
    extension(EquipManager store)
    {
        public static List<int> GetWearPosListByPart(int part) => [.. EquipManager.WearPosParts.Where(one => one.Value == part).Select(static one => one.Key)];

        /// <summary>The first that takes the part; false, and -1, when none is free.</summary>
        public bool TryGetEmptyWearPos(int part, out int wearPos) =>
            (wearPos = EquipManager.GetWearPosListByPart(part).Where(store.WearInfo.IfEmptyByPos).DefaultIfEmpty(-1).First()) >= 0;

        /// <summary>The look of what is worn there, or else that of a hero without it; 0 for a part without a look.</summary>
        public int GetPartShowId(int part)
        {
            if (EquipManager.GetWearCountByType(part, out int wearPos) > 0 && store.TryGetWornEquip(wearPos, out var worn) && worn.Cfg is { show_id: > 0 } row) return row.show_id;
            return part switch { 1 => Const.Equip.DefaultWeaponId, 2 => Const.Equip.DefaultPlayerId, _ => 0 };
        }

        public int GetHeroShowId() => store.GetPartShowId(2);

        public static bool TryGetLevelLimit(int equipId, out int levelLimit) => (levelLimit = EquipItemDataUtils.GetLevelLimit(equipId)) >= 0;

        public bool TryGetScrollInfo(int scrollItemId, [NotNullWhen(true)] out EquipScrollOneInfo? scroll) => store.ScrollInfo.EquipScrollDic.TryGetValue(scrollItemId, out scroll);
        public List<EquipScrollOneInfo> GetAllEquipScrolls() => [.. store.ScrollInfo.EquipScrollDic.Values.OrderBy(static one => one.EquipScrollID)];
    }

    extension(EquipItemData item)
    {
        /// <summary>One number for quality, level and part.</summary>
        public int GetEquipLevelId() => item.GetQuality() * 1_000_000 + item.Level * 1000 + item.GetPart() * 10;
    }

    extension(EquipItemDataExpand)
    {
        public static EquipCfgRow? GetEquipCfgRow(int equipId) => CsvAssistant.GetEquipCfgCsv().GetRowByKey(equipId);
        public static ItemRow? GetItemRow(int itemId) => CsvAssistant.GetItemCsv().GetRowByKey(itemId);
        public static int GetLevelByLevelId(int equipLevelId) => equipLevelId % 1_000_000 / 1000;
    }

    extension(EquipItemDataUtils)
    {
        public static ColorQualityRow? GetColorQualityRow(int quality) => CsvAssistant.GetColorQualityCsv().GetRowByKey(quality);
    }
}
