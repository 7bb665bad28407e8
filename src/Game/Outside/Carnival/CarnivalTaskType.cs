namespace Brimwold;

/// <summary>What a task of the carnival is about; the numbers stand in its table.</summary>
public enum CarnivalTaskType
{
    eLoginDay = 1, eStageThrough, eLevelAchieve, eTalentLight, eBigTalentLight, eAnyEquipQuality, eAllEquipQuality, eAnyEquipLevel, eAllEquipLevel,
    eMonsterKill, eCoinCost, eDiamondCost, eDiamondBoxOpened,
}
