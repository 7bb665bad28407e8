namespace Brimwold;

/// <summary>What the hero has learned in this run, with free places for more: his weapons or his supplies.</summary>
public sealed class SkillGroup : Component
{
    public List<SkillItem> GroupItems = [];

    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    public void ShowPlayerWeaponSkills()
    {
        Tweens.Kill(this);
        foreach (var item in GroupItems) item.ImageIcon!.Node.LocalScale = new(1);
        Show(Skills.GetLearnedWeaponIds(), static (item, id) => item.ShowWeapon(id));
    }

    public void ShowPlayerSupplies() => Show(Skills.GetLearnedSupplyIds(), static (item, id) => item.ShowSupply(id));

    /// <summary>Weapons that one of the offered supplies lets evolve beat once.</summary>
    public void ShowWeaponSkillHint(List<int> offer)
    {
        foreach (var item in GroupItems)
            if (Skills.CanEvolveWeapon(item.SkillId, offer)) SkillLearnItemHintCtrl.Pulse(this, item.ImageIcon!.Node);
    }

    void Show(List<int> ids, Action<SkillItem, int> show)
    {
        for (int i = 0; i < GroupItems.Count; i++) show(GroupItems[i], i < ids.Count ? ids[i] : -1);
    }
}
