namespace Brimwold;

/// <summary>Events that no screen of this edition raises.</summary>
public static class EventIds
{
    extension(EventType)
    {
        public static int Tips_BuyGoldSureUI => 1004;
        public static int MainLimitGiftIconUpdate => 1029;
        public static int ThanksGiving_RedeNode_Refresh => 1040;

        public static int Guide_Base => 12000;
        public static int UIMain_ResumeGame => 100011;
        public static int UIMain_UpdateGuideUI => 100017;
        public static int UIShop_UpdateWishButton => 100022;
        public static int LevelInvest_TryOpen => 100030;

        /// <summary>bool: show it; the control of the item; its place.</summary>
        public static int RewardItemInfo => 100049;
    }
}
