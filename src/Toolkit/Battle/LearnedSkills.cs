namespace Brimwold;

/// <summary>What the hero has learned, and what an offer would let evolve.</summary>
public static class LearnedSkills
{
    extension(SkillLearnManager skills)
    {
        /// <summary>2 a weapon, 1 a supply, −1 neither.</summary>
        public int GetSkillKind(int id) => skills.GetWeaponGroupOf(id) != null ? 2 : skills.GetSupplyGroupOf(id) != null ? 1 : -1;

        /// <summary>Which offered supply lets which weapon evolve: the place of the weapon among the learned ones, and that of the supply in the offer.</summary>
        public List<(int WeaponSlot, int OfferIndex)> GetEvolveLinks(List<int> offer)
        {
            var weapons = skills.GetLearnedWeaponIds();
            List<(int, int)> links = [];
            for (int i = 0; i < offer.Count; i++)
            {
                if (skills.GetSupplyGroupOf(offer[i]) is not { IsHeld: false }) continue;
                // Some supplies serve more than one weapon.
                for (int slot = 0; slot < weapons.Count; slot++)
                    if (skills.CanEvolveWeapon(weapons[slot], [offer[i]])) links.Add((slot, i));
            }
            return links;
        }
    }

    extension(WeaponManager weapons)
    {
        public string GetWeaponString() => string.Concat(weapons.GetIds.Select(static id => id + "   "));
    }

    extension(SupplyManager supplies)
    {
        public void RemoveSupply(int id)
        {
            if (!supplies.Forget(id)) GLog.LogError("Can't find supply {0}, make sure you had register it.", id);
            else BattleUnitRegistry.RefreshPlayerStats();
        }
    }

    extension(LotteryUISlotTrainItem cell)
    {
        /// <summary>It brings a higher level than the one that it shows.</summary>
        public bool GetIsNeedUpgrade() => cell._skillId != cell._learnId;

        public void Hide() => cell.ImageSelect.Node.Active = false;
    }
}
