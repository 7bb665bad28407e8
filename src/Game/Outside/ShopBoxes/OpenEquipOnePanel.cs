namespace Brimwold;

/// <summary>Shows a single piece of equipment in the light of its quality.</summary>
public sealed class OpenEquipOnePanel : Component
{
    /// <summary>What a quality looks and sounds like.</summary>
    readonly record struct Show(int Light, int Sound, bool IsSuper = false);

    static readonly Show Grand = new(3, Const.Sound.UICommon_QualityPurple, IsSuper: true);

    static readonly Dictionary<int, Show> Shows = new()
    {
        [1] = new(0, Const.Sound.UICommon_QualityGreen),
        [2] = new(1, Const.Sound.UICommon_QualityGreen),
        [3] = new(2, Const.Sound.UICommon_QualityBlue),
        [4] = Grand, [5] = Grand, [6] = Grand,
    };

    public Node PanelRoot = null!;
    public RewardItemCtrl RewardItem = null!;

    /// <summary>The light of each kind; some may have none.</summary>
    public List<Node?> RewardEffects = [];

    /// <summary>Comes with the best.</summary>
    public Node? SuperRewardEffect;

    public void ShowEquipOne(DropItemData item)
    {
        if (!EquipItemDataUtils.IsEquip(item.DropId))
        {
            GLog.LogError("Show Equip One not Equip!!!!{0}", item);
            return;
        }
        ShowRoot(true);
        GameTools.SetActiveSafe(SuperRewardEffect, false);
        if (Shows.TryGetValue(EquipItemDataUtils.GetQuality(item.DropId), out var show))
        {
            GameTools.SetActiveSafe(SuperRewardEffect, show.IsSuper);
            for (int i = 0; i < RewardEffects.Count; i++) GameTools.SetActiveSafe(RewardEffects[i], i == show.Light);
            QevGame.Sound?.PlayUI(show.Sound, 1);
        }
        RewardItem.SetData(new DropItemData(item.DropId, 1));
    }

    public void ShowRoot(bool show) => PanelRoot.Active = show;
}
