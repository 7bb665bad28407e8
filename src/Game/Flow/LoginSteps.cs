using Proto.Activity;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>
/// Who takes what from the answer to a login, in the order in which it must happen. A feature that wants something of it has its line here.
/// </summary>
static class LoginSteps
{
    /// <summary>Before anybody else hears of the login.</summary>
    public static readonly (string Name, Action<LoginAnswer> Take)[] Records =
    [
        ("last account", ForgetLastAccount),
        ("account", TakeAccount),
        ("currencies", TakeCurrencies),
        ("spending", TakeSpending),
        ("masks and adverts", TakeMasks),
        ("chapters", TakeChapters),
        ("talents", static login => TalentRules.OnLoginUpdate(login.Player)),
        ("items", static login => ItemInventory.OnLoginUpdate(login.Player.Items)),
        ("equipment", TakeEquipment),
        ("time", static login => GameUtils.TimeMgr.SynTimestamp((long)login.Player.Timestamp)),
        ("daily missions", static login => DailyMissionManager.Instance.UpdateMissionDataList(login.Player.DailyPlays)),
    ];

    /// <summary>After whoever asked for the login.</summary>
    public static readonly (string Name, Action<LoginAnswer> Take)[] Features =
    [
        ("analytics", TellAnalytics),
        ("guide", TakeGuide),
        ("unlocked systems", static _ => SystemUnlockStateManager.Instance.RefreshUnlockStates()),
        ("battle cut off", static _ => BrimwoldNetwork.DoCutOffGameEnd()),
        ("worn equipment", static _ => EquipManager.Instance.TellUnheardWear()),
        ("waiting requests", static _ => HttpNetManager.Instance.TrySyncAllCache()),
        ("shop", static _ => ShopDataManager.Instance.RequestShopGetInfo(null, null, GameLogicManager.Instance.GetCurrentStrategyType() == GameLogicState.StartLoading)),
        ("mail", static _ => QuarnMailManager.Instance.RequestMailList()),
        ("purchases", static _ => QevGame.Purchase?.FinishOrders()),
        ("platform", static _ => PlatformHelper.Platform.LoginSendData()),
        ("town", ShowTown),
    ];

    /// <summary>When the list of activities has come.</summary>
    public static readonly (string Name, Action<ActivityGetListResponse> Take)[] Activities =
    [
        ("level invest", static list => LevelInvestManager.Instance.UpdateByDto(list.GrowthFundDto)),
        ("carnival", static list => CarnivalManager.Instance.SetSevenDayData(list.SevenDayDto)),
        ("idle earnings", static list => HangUpManager.Instance.OnLoginHangUpData(list.HangUpDto)),
        ("super equipment", static list => ShopDataManager.Instance.SetSuperEquipData(list.SuperEquipDto)),
        ("login activities", static list => LoginActivityManager.Instance.UpdateSuperEquipActivity(list.SuperEquipDto)),
        ("gift packs", static list => MonthGiftPackManager.Instance.UpdateServerData(list.DailyGiftPackDto)),
    ];

    /// <summary>A step that fails costs only itself.</summary>
    public static void Run<T>((string Name, Action<T> Take)[] steps, T answer)
    {
        foreach (var (name, take) in steps) Do(name, () => take(answer));
    }

    public static void Do(string name, Action take)
    {
        try { take(); }
        catch (Exception e)
        {
            GLog.LogError("[Login] step {0} failed", name);
            Log.Exception(e);
        }
    }

    static void ForgetLastAccount(LoginAnswer login)
    {
        if (!login.IsOtherAccount) return;
        GLog.Log("[Login][ChangeAccount] userId:{0} -> {1}", GameDataHub.User.Account.UserId, login.Player.UserId);
        // His first login may come in the middle of his first battle. Whoever played before him was forgotten when he signed in.
        if (!GameModules.IsInBattle) AccountSteps.ForgetPlayer();
        // What he has reached elsewhere is no news.
        if (login.Player.UserLevel is { } level) GameDataHub.User.Info.SetLevel((int)level.Level);
    }

    static void TakeAccount(LoginAnswer login)
    {
        var (user, player) = (GameDataHub.User, login.Player);
        user.Info.IsNewUser = player.IsNewUser;
        user.Account.DeviceId = PlatformHelper.GetUUID();
        user.Account.AccountId = PlatformHelper.Platform.channelUniqId;
        user.Account.UserId = player.UserId;
        user.Account.RegisterTime = player.RegisterTimestamp;
        user.Account.SetTransId(player.TransId);
        user.Account.LastAnswer = player.AnswerNumber;
        user.Info.SetBuyLifeValueCount((int)player.BuyLifeValueCount);
        user.SetLoginTotalDays((int)player.LoginDays);
        GLog.Log("Login:\nuserID:{0}", player.UserId);
    }

    static void TakeCurrencies(LoginAnswer login)
    {
        var (user, player) = (GameDataHub.User, login.Player);
        GameUtils.HandelResponse.HandleResponse_UserCurrency(player.UserCurrency);
        GameUtils.HandelResponse.HandleResponse_UserLevel(player.UserLevel);
        user.SetTotalRechargeAmount(player.TotalRechargeAmount);
        GameUtils.HandelResponse.TakeUserLife(player.UserLifeValue);
        QevGame.Event.PushEvent(EventType.CurrencyUpdate);
    }

    /// <summary>There are limits for the young. The account counts hundredths of a yuan.</summary>
    static void TakeSpending(LoginAnswer login)
    {
        if (UserAccoutManager.Instance.CurrentAccount is not { } account) return;
        var spent = account.IAP ??= new();
        spent.Refresh();
        (spent.Monthly, spent.Total) = (login.Player.MonthRechargeAmount * 100, login.Player.TotalRechargeAmount * 100);
    }

    static void TakeMasks(LoginAnswer login)
    {
        var (user, player, settings) = (GameDataHub.User, login.Player, PlayerPrefsManager.Instance);
        settings.SetSystemMask((long)player.SystemMask);
        if (player.AdData != null) settings.UpdateAdsShowData(player.AdData);
        if (player.AdConfigDto != null) settings.ApplyAdConfig(player.AdConfigDto);
        user.SetSystemUnlockMask((long)player.SystemMask);
        user.SetGuideMask(player.GuideMask);
    }

    static void TakeChapters(LoginAnswer login)
    {
        var chapter = GameDataHub.User.Chapter;
        chapter.SetFromUserMission(login.Player.UserMission);
        int current = chapter.GetCurrentChapterId();
        if (login.IsOtherAccount || current < chapter.GetSelectedMission()) chapter.SetSelectedMission(current);
    }

    static void TakeEquipment(LoginAnswer login)
    {
        var (equipment, player) = (EquipManager.Instance, login.Player);
        equipment.OnLoginEquipUpdate(player.Equipments);
        equipment.OnLoginScrollUpdate(player.Items);
        equipment.OnLoginWearUpdate(player.WearEquipRowIds);
    }

    /// <summary>The guide meets everybody before his first battle. Whoever has fought without that has played before there was a guide, and needs none.</summary>
    static void TakeGuide(LoginAnswer login)
    {
        const int walking = 1;
        var (guide, mission) = (GuideManager.Instance, login.Player.UserMission);
        guide.InitCompleteGuide(login.Player.GuideMask);
        if (mission.MissionId <= 1 && mission.SurvivalSeconds == 0) guide.Meet();
        else if (!guide.HasMet && !guide.IsGuideOver(walking)) guide.KnowAll();
    }

    /// <summary>The server was out of reach when he signed in, and he has come into the town of somebody who has nothing yet.</summary>
    static void ShowTown(LoginAnswer login)
    {
        // A new player has nothing either, and the guide may just lead him.
        if (!login.IsOtherAccount || login.Player.UserMission.MissionId <= 1 || GameLogicManager.Instance.GetCurrentStrategyType() != GameLogicState.Outside) return;
        // On his way to battle he sees it when he comes home.
        if (!QevGame.UI.TryGetUI(WindowID.TransitionUI, out _)) GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, immediate: true);
    }

    static void TellAnalytics(LoginAnswer login)
    {
        if (QevGame.Sdk.Analytics is not { } analytics) return;
        analytics.Track_Sdk_Login(login.Player.UserId);
        if (login.Player.IsNewUser && !PlatformHelper.IsOffical()) analytics.Track_First_Active();
        analytics.UpdateUserData();
    }
}
