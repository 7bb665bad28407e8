/*
 * Names the shop's panels by string, together with one numeric shop type. The strings are looked
 * up by their text, so renaming a constant here is harmless, while changing its value breaks the
 * match with whatever bears that name.
 */
namespace Brimwold;

public static partial class Const
{
    /// <summary>Panels of the shop.</summary>
    public static class Shop
    {
        public const int ShopTypeDailyCharge = 7;
        public const string String_ShopPurchaseDiamondPanel = "ShopPurchaseDiamondPanel";
        public const string String_ShopDiamondToCoinPanel = "ShopDiamondToCoinPanel";
        public const string String_ShopDiamondBoxPanel = "ShopDiamondBoxPanel";
        public const string String_ShopDiamondBoxPanel_CN = "ShopDiamondBoxPanel_CN";
        public const string String_ShopDailyStorePanel = "ShopDailyStorePanel";
        /// <summary>
        /// The one panel name here without the String_ prefix; its value follows the same pattern
        /// as the others.
        /// </summary>
        public const string ShopChapterBoxPanel = "ShopChapterBoxPanel";
        public const string String_ShopEquipUpBoxPanel = "ShopEquipUpBoxPanel";
        public const string String_ShopChristmasEquipUpPanel = "ShopChristmasEquipUpPanel";
        /// <summary>
        /// The value says EquipUpBox where the constant says UpBox, so the string cannot be derived
        /// from the constant's name as it can for the others.
        /// </summary>
        public const string String_ShopMonthlyUpBoxPanel = "ShopMonthlyEquipUpBoxPanel";
        public const string String_ShopDiamondPetBoxPanel = "ShopDiamondPetBoxPanel";
        public const string String_ShopPetUpBoxPanel = "ShopPetUpBoxPanel";
        public const string String_ShopNormalPetUpBoxPanel = "ShopNormalPetUpBoxPanel";
        public const string String_ShopPetHydraBoxPanel = "ShopPetHydraBoxPanel";
        public const string String_ShopTimeLimitSEquipUpBoxPanel = "ShopTimeLimitSEquipUpBoxPanel";
    }
}
