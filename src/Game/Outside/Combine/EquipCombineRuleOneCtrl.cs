namespace Brimwold;

/// <summary>What it takes to raise a piece from one quality to the next.</summary>
public sealed class EquipCombineRuleOneCtrl : Component
{
    const float MaterialScale = .75f;

    /// <summary>The piece; also the pattern of materials that must be the same.</summary>
    public RewardItemCtrl EquipItem = null!;

    /// <summary>The pattern of materials that may be any piece of the part.</summary>
    public RewardItemCtrl EquipItemChild = null!;
    public Node EquipChildBg = null!;

    public void Init(int equipId)
    {
        Show(EquipItem, equipId);
        foreach (var slot in EquipManager.GetMergeCostSlots(equipId, EquipItemDataUtils.GetQuality(equipId)).Skip(1))
        {
            bool isSame = slot.Owner == EquipOwner.Self;
            var material = (isSame ? EquipItem : EquipItemChild).Node.Copy(EquipChildBg);
            (material.LocalScale, material.Active) = (new(MaterialScale), true);
            var cell = material.Get<RewardItemCtrl>()!;
            Show(cell, equipId / 100 * 100 + slot.Quality);
            if (!isSame) cell.SetIcon(SpriteManager.GetEquipUI($"EquipUI_Type_{EquipItemDataUtils.GetWearType(equipId)}"));
        }
    }

    /// <summary>An example is never better than what the hero wears.</summary>
    static void Show(RewardItemCtrl cell, int equipId)
    {
        cell.SetData(equipId, 0);
        cell.ShowEquipBetter(false);
    }
}
