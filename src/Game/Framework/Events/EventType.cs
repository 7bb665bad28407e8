namespace Brimwold;

/// <summary>The events of <see cref="EventDispatcher"/>. What is told here are their arguments; the others have none.</summary>
public static class EventType
{
    public const int Global_LanguageUpdate = 0;
    /// <summary>bool.</summary>
    public const int ADVERTISEMENT_ID_INIT_CALLBACK = 1;
    /// <summary>bool: paused.</summary>
    public const int ApplicationPause = 2;

    public const int PUB_TIMESTAMP_UPDATEUI = 1001;
    public const int CurrencyUpdate = 1003;
    public const int EquipUI_Refresh = 1013;
    /// <summary>The icon of the equipment.</summary>
    public const int EquipUI_Wear = 1014;
    /// <summary>Text: the section of the shop.</summary>
    public const int GotoShop = 1015;
    /// <summary>int: the amount to show.</summary>
    public const int Main_Currency_SetGold = 1016;
    /// <summary>int: the amount to show.</summary>
    public const int Main_Currency_SetDiamond = 1017;
    /// <summary>CurrencyType.</summary>
    public const int Main_Currency_FlyOneEnd = 1018;
    public const int Purchase_InitFinish = 1019;
    public const int MainTaskIcon_RefreshRedDot = 1020;
    public const int MainUIIcon_Refresh = 1021;
    /// <summary>Text: the section of the shop.</summary>
    public const int UIMain_GotoShop_Shop = 1022;
    public const int Network_TryLogin = 1023;
    public const int MainMail_Update = 1024;
    public const int BuyRebronResetTime = 1025;
    public const int MainTalentInfoClose = 1027;
    /// <summary>Nobody sends it yet.</summary>
    public const int MainTalentItemRefresh = 1028;
    public const int MainLimitGiftCheck = 1030;
    /// <summary>int: 0 stamina, 1 talent stones.</summary>
    public const int CurrencyShowType = 1031;
    /// <summary>int: the amount to show.</summary>
    public const int Main_Currency_SetVitality = 1032;
    /// <summary>CurrencyType.</summary>
    public const int Main_Currency_FlyAllEnd = 1033;
    /// <summary>Nobody hears it yet.</summary>
    public const int MainUI_CarnivalIcon_RefreshRedNode = 1036;
    public const int CarnivalData_Refresh = 1037;
    /// <summary>bool: the server shows a red dot.</summary>
    public const int CarnivalData_RedeNode_Refresh = 1038;
    public const int MainBattle_MissionBox_Update = 1050;
    public const int MainFirstPayRewardIconUpdate = 1051;
    /// <summary>The server has begun a new day, and its plays, offers and limits have been fetched.</summary>
    public const int NewDay = 1060;

    /// <summary>int: the level. Nobody hears it yet.</summary>
    public const int UILevelup_Close = 2011;
    /// <summary>The view of the pack of diamonds that was bought.</summary>
    public const int PurchaseSuccess = 2032;
    /// <summary>int: the total; bool: at once, also when it is missing.</summary>
    public const int Main_Currency_SetExp = 2033;
    /// <summary>int: the amount to show.</summary>
    public const int Main_Currency_SetTalentStone = 2034;
    public const int Main_Currency_UpdateKeyAndTime = 2035;
    /// <summary>int: the kind of the trigger; text: what it is about.</summary>
    public const int Guide_Trigger = 12001;
    public const int Guide_RefreshUI = 12002;
    /// <summary>int: group; int: step.</summary>
    public const int Guide_HangGuideUI = 12003;
    /// <summary>Nobody sends it yet.</summary>
    public const int Guide_CloseGuideUI = 12004;
    /// <summary>int: step. Nobody hears it yet.</summary>
    public const int Guide_GuideUIActive = 12005;
    /// <summary>int: group; int: step; bool: the player skips the group.</summary>
    public const int Guide_GuideOver = 12006;
    /// <summary>int: group; int: step.</summary>
    public const int Guide_Special_CompleteStep = 12007;

    public const int UIMainRefresh = 100002;
    /// <summary>ETips, to be read as an object.</summary>
    public const int Tips_ShowEnum = 100005;
    /// <summary>Text.</summary>
    public const int Tips_ShowString = 100006;
    /// <summary>ushort: the message; int: the error code.</summary>
    public const int Tips_ShowNetError = 100007;
    /// <summary>An object. Nobody sends it yet.</summary>
    public const int Tips_ShowObject = 100008;
    /// <summary>Nobody sends it yet.</summary>
    public const int Tips_SetParent = 100009;
    public const int UIMain_UpdateRedNode = 100012;
    /// <summary>FunctionId: the feature that is open now.</summary>
    public const int UIMain_UpdateSystemUnlock = 100013;
    public const int UIMain_UpdateShowSystemUnlock = 100014;
    public const int UIMain_UpdateShopUI = 100015;
    public const int UIMain_ShopChapterDataChanged = 100016;
    /// <summary>GameTaskType. Nobody sends it yet.</summary>
    public const int UI_UpdateAchievement = 100018;
    /// <summary>int: the page.</summary>
    public const int UIMain_JumpToIndex = 100019;
    public const int UIMain_PageUpdate_Shop = 100020;
    public const int UIShop_UpdateDiamondBoxAll = 100021;
    /// <summary>int: the page; int: the chapter, if any.</summary>
    public const int UIMain_DeepLinkJumpToIndex = 100023;
    /// <summary>Nobody sends it yet.</summary>
    public const int MainUI_JumpUpBoxAd = 100024;
    public const int CarnivalPanel_RefreshTasks = 100025;
    public const int CarnivalMarK_RefreshRedNode = 100026;
    public const int CarnivalPanel_RefreshActiveBar = 100027;
    public const int CarnivalPanel_RefreshActiveItemState = 100028;
    public const int LevelInvest_RefreshTasks = 100029;
    public const int QuickEarnings_Refresh = 100031;
    /// <summary>int: the amount spent.</summary>
    public const int Currency_ConsumeVitality = 100032;
    /// <summary>Nobody hears it yet.</summary>
    public const int UnLockDailyChallenge = 100036;
    /// <summary>Nobody hears it yet.</summary>
    public const int DailyChapterTipRedNodeRefresh = 100037;
    /// <summary>Daily missions were fetched again, or the battle page shows another mode: whoever refreshes must not fetch them anew.</summary>
    public const int UIMainRefreshMode = 100038;
    public const int UI_UpdatePersonalSettings = 100042;
    /// <summary>Nobody hears it yet.</summary>
    public const int MainWorldBossIconUpdate = 100045;
    public const int RefreshMonthGiftPackagePanel = 100047;
    public const int RefreshMonthGiftPackageRedDto = 100048;
    public const int UIMain_TalentUnlock = 100050;
    public const int UIMain_OfflineEarnsButton_Update = 100051;
    public const int LoginActivityQueuePop = 100052;
    public const int LoginActivityClosePop = 100053;
    /// <summary>int: how many items wait for a choice.</summary>
    public const int RefreshMainUIKnapsackRedNode = 100055;
    public const int ShowGamePause = 100060;
    public const int UIShopPageUnlock = 100061;
}
