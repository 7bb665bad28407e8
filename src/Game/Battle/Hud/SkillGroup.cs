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
        for (int i = 0; i < GroupItems.Count; i++)
            if (Skills.CanEvolveWeapon(GroupItems[i].SkillId, offer)) ShowWeaponSkillHint(i);
    }

    /// <param name="index">Of its place; beyond the last one nothing beats.</param>
    public void ShowWeaponSkillHint(int index)
    {
        if (index >= 0 && index < GroupItems.Count) SkillLearnItemHintCtrl.Pulse(this, GroupItems[index].ImageIcon!.Node);
    }

    void Show(List<int> ids, Action<SkillItem, int> show)
    {
        for (int i = 0; i < GroupItems.Count; i++) show(GroupItems[i], i < ids.Count ? ids[i] : -1);
    }
}
