/*
 * Plays the whole game through its screen with random but seeded touches. Storm taps blindly, and
 * EndsCalmly goes on storming until only the main screen is left, then fails on logged errors. Two
 * tests do this for single windows and for whole battles, one measures how long the guide blocks
 * the screen, and one taps only real buttons and lets Agree compare records, currency bar and
 * server. Each test sets NewPlayer, where it needs one, before Start, and seeds Rand before the
 * first touch.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>A player without patience, who taps all over the screen ten times a second, and now and then the back key.</summary>
[Collection("Game")]
public sealed class StormTests : StartTest
{
    /// <summary>
    /// A limit for both a battle and the way back to the main screen, so a game that hangs fails
    /// instead of running for ever.
    /// </summary>
    const int MostSeconds = 1000;

    /// <summary>What the main screen may open, and with what. A new window has its line here.</summary>
    static (WindowID Id, object? Data)[] Windows =>
    [
        (WindowID.OpenRewardBoxPanel, new OpenBoxParam(OpenBoxKind.eLargeBox, [.. Enumerable.Repeat(new DropItemData(3010304, 1), 10)], ShopBoxType.eTenBox)),
        (WindowID.UpBoxRatePanel, RatePanelKind.ShopSEquipUpBox),
        (WindowID.PopCommon, new PopCommonData { title = "a", content = "b", twoButtons = true }),
        (WindowID.PopListCommonUIPanel, new PopCommonData { title = "a", content = "b", cost = 5, showCost = true }),
        (WindowID.PopCostConfirm, new PopCommonData { title = "a", content = "b", cost = 5, showCost = true }),
        (WindowID.MissionSelectUIPanel, null),
        (WindowID.MissionBoxPanel, null),
        (WindowID.ChapterBoxInfo, new UIChapterBoxInfo.ChapterBoxInfoParam([[1, 50], [2, 300]], new(540, 900, 0))),
        (WindowID.ChallengeInfoPanel, new ChallengeInfoPanel.Data(11)),
        (WindowID.ChapterUnlockUIPanel, null),
        (WindowID.ExpLevelUpUIPanel, 2),
        (WindowID.CommonRewardUIPanel, new CommonRewardData([new(1, 50), new(2, 300), new(3010304, 1), new(6, 2)])),
        (WindowID.SystemUnlockUIPanel, FunctionId.Page_Shop),
        (WindowID.PopMaterialNeededPanel, new PopMaterialNeededPanelCtrl.MaterialNeededData(null, 3, [new(1, 0)])),
        (WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy)),
        (WindowID.ShopEquipDetailPanel, new ShopEquipDetailData(3010304)),
        (WindowID.EquipInfoUIPanel, new EquipItemData(new() { EquipID = 3010304, Level = 2 })),
        (WindowID.EquipBreakDownDialog, new EquipItemData(new() { EquipID = 3010304 })),
        (WindowID.EquipCombineUIPanel, null),
        (WindowID.EquipCombineUpUIPanel, new EquipCombineUpParam([.. Enumerable.Range(1, 2).Select(i => new EquipCombineEntry(3010406, (ulong)i, 1, new(new() { EquipID = 3010406 })))], null)),
        (WindowID.EquipCombineAllUpUIPanel, new EquipAllCombineUpParam([.. Enumerable.Repeat(new EquipItemData(new() { EquipID = 3010402 }), 20)], null)),
        (WindowID.EquipCombineRuleUIPanel, null),
        (WindowID.InfoPanel, new InfoPanelCtrl.Transfer("Tips_OK", "b")),
        (WindowID.NotificationBoard, new NotificationBoardPanelCtrl.NotificationBoardParam(NotificationBoardManager.BoardType.eCheat, "b")),
        (WindowID.VideoPanel, null),
        (WindowID.ScoreUIPanel, null),
        (WindowID.LoginActivityPanel, null),
        (WindowID.ShopPop, null),
        (WindowID.LevelInvestPanel, null),
        (WindowID.LimitGiftPackagePanel, OpenOffer()),
        (WindowID.IapRewardAdPanel, null),
        (WindowID.IAPRewardPanel, null),
        (WindowID.AccumulateGemsAdPanel, null),
        (WindowID.AccumulateGemsPanel, null),
        (WindowID.PiggyUnlockPanel, SpendingSamples.Piggy()),
        (WindowID.PiggyPurchasePanel, SpendingSamples.Piggy()),
        (WindowID.PiggyBombPanel, SpendingSamples.Piggy()),
        (WindowID.CarnivalPanel, 1),
        (WindowID.CarnivalAdvertisement, null),
        (WindowID.MonthGiftPackagePanel, null),
        (WindowID.FirstPayRewardPanel, null),
        (WindowID.GiftPackSelectRewardUIPanel, null),
        (WindowID.SelectGiftPanel, new SelectGiftParam(801, static _ => { })),
        (WindowID.GameAchievementPanel, null),
        (WindowID.RewardUIPanel, new RewardUITransfer(RewardTitleType.eCommon, [new(1, 50), new(31, 300)])),
        (WindowID.RewardTurnUIPanel, new List<RewardTurnSlot> { new(), new() }),
        (WindowID.BillboardPanel, new BillboardData("", "b")),
        (WindowID.KnapsackPanel, null),
        (WindowID.ShareLinkPanel, null),
        (WindowID.GameStoryPanel, null),
    ];

    [Fact]
    public void Breaks_nothing_and_always_ends_on_the_main_screen()
    {
        Start();
        Enter();
        (IAPRewardManager.Instance.Data, AccumulateGemsManager.Instance.Data) = (SpendingSamples.Thanks(), SpendingSamples.Gems());
        SpendingSamples.SellPiggies();
        Rand.Seed(Seed);
        // Windows builds its data when it is read, which must be after the start, because
        // OpenOffer reads a table row and shows the offer.
        foreach (var (id, data) in Windows)
        {
            // Emptied for each window, so that an error is reported under the window that was
            // open.
            Logged = [];
            QevGame.UI.OpenUI(id, data);
            Storm(Effort.Times(20));
            EndsCalmly($"{id}");
        }
    }

    /// <summary>Much happens to him, and he may give up at any time.</summary>
    [Fact]
    public void Every_run_leads_home_again()
    {
        const int smallChest = 151, largeChest = 153;
        // So much life that the runs do not end for want of it.
        NewPlayer = """{"mission": {"missionId": 4}, "life": {"value": 1000000}}""";
        Start();
        Enter();
        Rand.Seed(Seed);
        // Whatever greets a new player is cleared away first, so it is not blamed on the first
        // run.
        EndsCalmly("Before");
        (GameMode Mode, object Parameter)[] runs = [(GameMode.MainMission, 3), (GameMode.Challenge, 13), (GameMode.Daily, DailyMissionManager.Instance.Missions[0])];
        for (int i = 0; i < Effort.Times(12); i++)
        {
            // The runs take turns: numbers 0, 3, 6 and 9 are main missions, 1, 4, 7 and 10
            // challenges, the rest daily ones.
            var (mode, parameter) = runs[i % runs.Length];
            // A daily mission can be used up by earlier runs.
            if (parameter is DailyMissionItemData { CanPlay: false }) continue;
            Logged = [];
            WindowNavigator.OpenWithTransition(() => BattleEntry.Enter(mode, parameter));
            StepUntil(() => Phase == GameLogicState.InGame);
            // The loop also ends when the storm or his death leads out of the battle. After the
            // limit EndsCalmly still has to get him home.
            for (int second = 0; second < MostSeconds && Phase == GameLogicState.InGame; second++)
            {
                if (BattleManager.State == BattleState.InGame && BattleManager.PlayerState is { IsDead: false } hero)
                {
                    // He is protected in only some of the seconds, so some runs go far and he can
                    // still die.
                    if (Rand.Chance(.5f)) hero.SetInvincible(3);
                    if (Rand.Chance(.2f)) hero.AddExp(Rand.Int(1, 100));
                    // The upper bound is exclusive, so the 1 makes the largest chest possible:
                    // 151, 152 or 153.
                    if (Rand.Chance(.1f)) BattleManager.EnqueueChest(Rand.Int(smallChest, largeChest + 1));
                }
                Storm(1);
            }
            EndsCalmly($"{mode}, run {i}");
        }
    }

    void EndsCalmly(string what)
    {
        // Looks once without touching anything, so a game that is already calm is not stirred up
        // again.
        bool calm = IsCalm();
        for (int i = 0; i < MostSeconds && !calm; i++)
        {
            Storm(1);
            calm = IsCalm();
        }
        // Names the windows still open, which shows what could not be closed.
        Assert.True(calm, $"{what}: {Phase}, still open: {string.Join(' ', QevGame.UI.GetOpenIds())}");
        // Two touches at the same moment may ask for the same window; the second is lost. Tips refuse what he typed, and the server what he did not pay.
        var errors = Logged.Where(entry => entry.Kind >= LogKind.Error && !entry.Text.EndsWith(" ui open.") && !entry.Text.Contains("Tips == ") && !entry.Text.Contains("PayAndroidQueryResult")).Select(entry => entry.Text).ToList();
        Assert.True(errors.Count == 0, $"{what}: {string.Join('\n', errors)}");
    }

    /// <summary>
    /// The offer is shown before it is handed over, so the window gets one that is already running.
    /// </summary>
    static LimitGiftPackA OpenOffer()
    {
        var offer = new LimitGiftPackA(CsvAssistant.GetLimitGiftPackCsv().GetRowByKey(4)!);
        offer.Show();
        return offer;
    }

    /// <summary>He has yet to be told everything, and listens to nothing.</summary>
    [Fact]
    public void The_guide_never_holds_him_for_long()
    {
        // The watch has to last longer than the permitted time, or a guide that never lets go
        // would not be noticed.
        const float rest = 14, longest = 10.1f;
        NewPlayer = KnowsEquipment;
        Start();
        Enter();
        StepUntil(IsCalm);
        // Clearing the mask makes him a beginner again; the guides must be read anew afterwards to
        // see it.
        PlayerPrefsEncrypt.SetULong($"LocalGuideMask{GameDataHub.User.Account.UserId}", 0);
        GuideManager.Instance.InitGuideData();
        GameDataHub.User.SetSystemUnlockMask(long.MaxValue);
        GameDataHub.User.Info.SetGold(10_000);
        GameDataHub.User.Info.SetItem6Count(1);
        // The main panel is opened afresh so that it meets the changed records and unlocked
        // systems.
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Rand.Seed(Seed);
        // News comes first.
        for (int i = 0; i < 60 && !GuideManager.Instance.IsGuiding; i++) Storm(1);
        // Without a guide at work the measurement below would pass without proving anything.
        Assert.True(GuideManager.Instance.IsGuiding);
        for (int i = 0; i < Effort.Times(20); i++)
        {
            Storm(3);
            float held = 0;
            for (float time = 0; time < rest; time += Time.Step)
            {
                Step(1);
                // Adds up only unbroken time: one step in which the middle of the screen is not
                // under AreaMask sets it back to 0.
                held = Canvases.Touched(new(Screen.Width / 2, Screen.Height / 2))?.Name == "AreaMask" ? held + Time.Step : 0;
                Assert.True(held < longest);
            }
        }
    }

    /// <summary>He taps nothing but buttons, and has enough of everything to get what he taps.</summary>
    [Fact]
    public void What_he_has_is_what_he_sees_and_what_the_server_knows()
    {
        // These buttons are left alone, so the taps stay with what the main screen offers.
        string[] elsewhere = ["ButtonStart", "Button_Challenge", "ButtonDebug", "ButtonExit", "Button_FeedBack"];
        // Row 100 gives 100 % 6 = 4 and so equipment 3050401, at level 100 % 3 + 1 = 2. The rows
        // end at 123, below lastRowId, so new rows do not collide.
        NewPlayer = $$"""
            {"systemMask": {{long.MaxValue}}, "mission": {"missionId": 6}, "level": {"level": 9}, "currency": {"coins": 60000, "diamonds": 20000}, "life": {"value": 60}, "lastRowId": 200,
            "items": [{{string.Join(',', new[] { 3, 6, 7, 31, 32, 33, 34, 35, 36 }.Select(static item => $$"""{"rowId": {{item}}, "itemId": {{item}}, "count": 50}"""))}}],
            "equipment": [{{string.Join(',', Enumerable.Range(100, 24).Select(static row => $$"""{"rowId": {{row}}, "equipId": {{3010401 + row % 6 * 10000}}, "level": {{row % 3 + 1}}}"""))}}]}
            """;
        Start();
        Enter();
        Rand.Seed(Seed);
        for (int run = 0; run < Effort.Times(4); run++)
        {
            Logged = [];
            for (int i = 0; i < 60; i++)
            {
                // Only a button that a touch at its centre really reaches counts, so covered ones
                // are left out. The list is made anew for each tap, because the last one may have
                // changed the screen.
                var buttons = Scene.All<ButtonCtrl>().Where(button => !elsewhere.Contains(button.Node.Name) && Canvases.Touched(PlaceOf(button)) == button.Node).ToList();
                if (buttons.Count > 0) Tap(PlaceOf(buttons[Rand.Int(0, buttons.Count)]));
                // The wait is between 1 and 89 steps, so some taps fall into movements that are
                // still going on.
                Step(Rand.Int(1, 90));
            }
            // Must come before Agree, which expects exactly one currency bar on the screen.
            EndsCalmly($"Run {run}");
            Agree();
        }

        // A button without a box has no place of its own and is looked up at the origin.
        static Vector2 PlaceOf(ButtonCtrl button) => button.Node.Box == null ? default : GameUtils.GetWorldRect(button.Node.Box).Center;
    }

    /// <summary>The player's records, the bar above them, and the server.</summary>
    void Agree()
    {
        // What still flies arrives.
        Step(180);
        var (user, bar, told) = (GameDataHub.User, Scene.All<UICurrency>().Single(), "");
        Assert.Equal((Utils.FormatNumber(user.Info.Gold), Utils.FormatNumber(user.Info.Diamond)), (bar.Text_Gold.Value, bar.Text_Diamond.Value));
        // Waiting here makes sure that told is filled before it is compared.
        Server.Change(user.Account.UserId, player => told = Tell((int)player.Currency.Coins, (int)player.Currency.Diamonds,
            player.Items.Select(static item => ((int)item.ItemId, (int)item.Count)), player.Equipment.Select(static piece => (piece.RowId, (int)piece.EquipId, (int)piece.Level)))).Wait();
        Assert.Equal(told, Tell(user.Info.Gold, user.Info.Diamond, user.Items.Items.Select(static item => (item.ItemId, item.Count)),
            EquipManager.Instance.Equips.Values.Select(static piece => (piece.RowID, piece.EquipID, piece.Level))));

        // Writes both sides in one form. Items with a count of 0 are dropped and both lists are
        // sorted, so neither order nor empty entries make a difference: 5 gold, no diamonds and 50
        // of item 3 begin with "5 0 (3, 50)".
        static string Tell(int gold, int diamonds, IEnumerable<(int, int Count)> items, IEnumerable<(ulong, int, int)> equipment) =>
            $"{gold} {diamonds} {string.Join(' ', items.Where(static item => item.Count > 0).Order())} {string.Join(' ', equipment.Order())}";
    }

    /// <summary>For a second nobody touches anything; then nothing lies over the main screen. News may follow.</summary>
    static bool IsCalm()
    {
        Step(60);
        // The pattern demands exactly these two windows in this order. NetDoing and Mask are asked
        // for separately.
        return Phase == GameLogicState.Outside && QevGame.UI.GetOpenIds() is [WindowID.MainUIPanel, WindowID.Currency]
            && !QevGame.UI.TryGetUI(WindowID.NetDoing, out _) && !QevGame.UI.TryGetUI(WindowID.Mask, out _);
    }

    /// <summary>
    /// Each tap takes 2 + 4 = 6 steps, so ten of them fill the 60 steps of a second.
    /// </summary>
    static void Storm(int seconds)
    {
        for (int i = 0; i < seconds * 10; i++)
        {
            // At ten taps a second the back key comes about every 2.5 seconds. It stays down
            // during the tap, so both meet in the same frames.
            if (Rand.Chance(.04f)) Input.KeyDown(Key.Escape);
            Tap(new(Rand.Int(0, 1080), Rand.Int(0, 1920)));
            Input.KeyUp(Key.Escape);
            Step(4);
        }
    }

    /// <summary>
    /// The steps between down and up let the game see the finger on the screen before it is lifted.
    /// </summary>
    static void Tap(Vector2 place)
    {
        Input.PointerDown(1, place);
        Step(2);
        Input.PointerUp(1, place);
    }
}
