namespace Brimwold;

/// <summary>What counts as money; the numbers are those of the items.</summary>
public enum CurrencyType
{
    Diamond = 1, Gold = 2, Power = 4, Exp = 5, SmallKey = 6, LargeKey = 7, SevenDayMedal = 8,
    WorldBossTicket = 1050004, PetBoxKey_Fire = 1050005, PetBoxKey_Ice = 1050006, PetBoxKey_Thunder = 1050007, PetBoxKey_Jungle = 1050008, TowerCoin = 1050010,
}
