/*
 * Runs a month of play against the server and holds the outcome against the forecast of
 * Month.Play(). Each day has three visits, and each visit sets the clock, logs in, collects,
 * spends, fights, spends again and calls Compare(). Most requests pass through Ask(), which counts
 * them and loses some answers on purpose. At the end Earned() adds up goods owned and goods spent,
 * and the sums must lie near the middle of the forecast players. A second test checks that the
 * forecast player asks for the known sources of goods.
 */
using Brimwold.Balance;
using Proto.Common;
using Proto.HangUp;
using Proto.Mission;
using Proto.SevenDayTask;
using Proto.Shop;

namespace Brimwold.Game.Tests;

/// <summary>Thirty days of a player who pays nothing. His fights are reported, not fought; everything else he really asks of the server.</summary>
[Collection("Game")]
public sealed partial class ThirtyDaysTests : NetTest
{
    /// <summary>
    /// Item ids. Patterns is the first of six ids in a row, 31 to 36, and Earned() counts the kinds
    /// together.
    /// </summary>
    const int Gold = 2, Dna = 3, Diamonds = 1, Patterns = 31;

    readonly HandClock _clock = new();
    /// <summary>
    /// Both run on through the whole month, so one more request or fight early on shifts which
    /// later ones lose their answer or go offline.
    /// </summary>
    int _asked, _fights;

    protected override TimeProvider Clock => _clock;

    [Fact]
    public void He_is_as_rich_as_the_forecast_and_the_server_always_agrees()
    {
        var midnight = new DateTimeOffset(2030, 1, 1, 0, 0, 0, TimeSpan.Zero);
        for (int day = 1; day <= Month.Days; day++)
        {
            foreach (int hour in (int[])[8, 12, 16])
            {
                // Set before the login, so that whatever depends on the time of day sees the new
                // hour. Day 1 adds no days to the start.
                _clock.Now = midnight.AddDays(day - 1).AddHours(hour);
                if (hour == 8 && day % 4 == 0) Open();
                LogIn();
                if (hour == 16) OpenLetters();
                TakeWhatWaits(day, hour);
                // Spent before the fights, because equipment and talents decide the chance to win;
                // the second round uses what the fights and boxes brought.
                Spend();
                for (int runs = day == 1 ? 5 : 3; runs > 0; runs--) Fight();
                TakeBoxes();
                if (hour == 16) PlayWhatTheDayBrings(day);
                Spend();
                Compare();
            }
        }
        // They do the same in about as much time.
        var others = Month.Play(new(Minutes: 100), players: 4);
        // The ratio to the forecast may be off by a fifth: if the middle player has 100,000 gold,
        // 80,000 to 120,000 passes.
        foreach (var (item, number) in new (int, Func<Evening, double>)[] { (Gold, e => e.AllGold), (Diamonds, e => e.AllDiamonds), (Dna, e => e.AllDreams), (Patterns, e => e.AllPatterns) })
            Assert.InRange(Earned(item) / Month.Middle(others, Month.Days, number), .8, 1.2);
    }

    /// <summary>A new source of goods changes every month after it: the player of the forecast has to take it, in Resident.cs. Here stand those that change nothing.</summary>
    [Fact]
    public void Whatever_gives_goods_is_taken_by_the_player_of_the_forecast()
    {
        // Has to run first, as it fills ServerPlayer.Asked, which is read below. This player also
        // pays, so that the requests of purchases are among those asked.
        Month.Play(new(Minutes: 100, Pays: true), players: 1);
        var names = typeof(PackageID).GetFields().ToDictionary(static field => (int)field.GetRawConstantValue()!, static field => field.Name);
        var asked = ServerPlayer.Asked.Keys.Select(static type => type.Name).ToHashSet();
        string[] others =
        [
            nameof(PackageID.ItemUseRequest), nameof(PackageID.MissionRebornRequest), nameof(PackageID.TaskRewardRequest), nameof(PackageID.TaskActiveRewardRequest),
            nameof(PackageID.PayInAppPurchaseRequest), nameof(PackageID.PayOnPcRequest), nameof(PackageID.PayAndroidQueryResultRequest), nameof(PackageID.SuperEquipDrawRequest),
        ];
        // Compares in order, so the list above must follow the order of the source table. It fails
        // for a new source that nobody asks for, and also for a listed one that the forecast
        // player has begun to ask for.
        Assert.Equal(others, SdkAnalytics.Sources.Keys.Where(names.ContainsKey).Select(id => names[id]).Where(name => !asked.Contains(name)));
    }

    /// <summary>What he owns, and what he has put into his equipment and talents.</summary>
    int Earned(int item)
    {
        var (store, pieces) = (EquipManager.Instance, EquipManager.Instance.Equips.Values);
        // Talents are counted under the item they cost, so the gold ones go to Gold and the others
        // to their own item.
        int learned = TalentRules.GetUnlockedTalents().Where(talent => talent.Row.NeedItem == item).Sum(talent => talent.GetCostCount());
        return item switch
        {
            Diamonds => User.Info.Diamond + _diamondsSpent,
            Gold => User.Info.Gold + _goldSpent + learned + pieces.Sum(piece => store.GetLevelUpTotalCost(piece.Level)),
            Patterns => store.GetScrollItems().Sum(pattern => pattern.DropCount) + pieces.Sum(piece => store.GetLevelUpTotalCostScroll(piece.Level)),
            _ => ItemInventory.GetItemCount(item) + learned,
        };
    }

    /// <summary>They came with a login of the day. Grandma's bring presents.</summary>
    void OpenLetters()
    {
        var box = QuarnMailManager.Instance;
        // A copy of the list, since taking a reward may change the mailbox while the loop runs.
        foreach (var letter in box.mailList.Where(letter => letter.mailType == MailType.eRewardMail).ToList())
        {
            CommonData? present = null;
            box.CallReceiveReward(letter.mailId, answer => present = answer);
            // The answer comes by callback, so the goods are booked and the letter is marked only
            // once it is there.
            StepUntil(() => present != null);
            GameUtils.HandelResponse.HandleResponse_CommonDataInternal(present!);
            box.RewardReceived(letter);
        }
    }

    /// <summary>The chest of the patrol, and what the shop gives for nothing or for an advert.</summary>
    void TakeWhatWaits(int day, int hour)
    {
        if (hour < 16) Ask<HangUpReceiveResponse>(HangUpManager.Instance.RequestHangUpReceive);
        if (hour != 12) Draw(ShopBoxType.eSmallBox, ShopBoxCostType.eAd);
        // Loads the shop anew before the first daily offer is taken from its list; that offer is
        // free at 8 and costs an advert at the other hours.
        Ask<ShopGetInfoResponse>((done, failed) => ShopDataManager.Instance.RequestShopGetInfo(done, failed, ifForce: true));
        Ask<ShopDailyStoreBuyItemResponse>((done, failed) =>
            NetworkManager.RequestShopDailyStoreBuyItemRequest(hour == 8, hour != 8, ShopDataManager.Instance.GetDailyStoreList()[0], done, failed));
        // Energy that he will not fight with.
        while (hour == 16 && HangUpManager.Instance.CanQuickReceive && User.Info.Power >= 45) Hurry(isAd: false);
        // What follows is to be had once a day, in the morning.
        if (hour != 8) return;
        Ask<ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(1, isFree: true, isAd: false, done, failed));
        Ask<ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(1, isFree: false, isAd: true, done, failed));
        if (User.Chapter.GetMaxSelectableChapter() > 2) Hurry(isAd: true);
        if (day % 2 == 0) Draw(ShopBoxType.eLargeBox, ShopBoxCostType.eAd);
    }

    void Hurry(bool isAd) => Ask<HangUpQuickResponse>((done, failed) => HangUpManager.Instance.RequestHangUpQuickReceive(isAd, done, failed));

    void TakeBoxes()
    {
        // The index is read again each time round, so the loop goes on to the next box after an
        // answer and stops at the first one not reached.
        while (User.Chapter.GetNextBoxIndex() is var box && MissionBoxRules.IsBoxReached(box))
            Ask<MissionReceiveBoxResponse>((done, failed) => NetworkManager.RequestMissionReceiveBox(box, done, failed));
    }

    void PlayWhatTheDayBrings(int day)
    {
        int chapter = User.Chapter.GetMaxSelectableChapter();
        if (chapter > 2)
        {
            // None on the first day, two on each later one. In chapter 5 a mission brings 1200 +
            // 120 * 4 = 1680 gold.
            for (int plays = day > 1 ? 2 : 0; plays > 0; plays--) FightForGold(1200 + 120 * (chapter - 1));
            FightChallenges();
        }
        var carnival = CarnivalManager.Instance;
        carnival.RequestCarnivalGetInfo(null, null);
        // No callbacks were passed above, so the state is the only sign that the answer has come;
        // the tasks are read after it.
        StepUntil(() => carnival.State != CarnivalState.OnConnecting);
        foreach (var task in carnival.TaskDic.Values.SelectMany(open => open.Tasks).Where(task => task.IsUnlocked() && task.IsClaimable).ToList())
            Ask<SevenDayTaskRewardResponse>((done, failed) => carnival.RequestGetCarnivalTaskReward(task.Id, done, failed));
        while (carnival.IsCarnivalOpen() && carnival.IfActiveRewardCanGet())
        {
            // First() would throw if nothing were left to claim, so it leans on the loop's check
            // that a reward can be had.
            var prize = carnival.ActiveRewards.First(reward => !carnival.IsActiveRewardClaimed(reward.Id));
            Ask<SevenDayTaskActiveRewardResponse>((done, failed) => carnival.RequestGetCarnivalActiveReward(prize.Id, 0, done, failed));
        }
    }

    /// <summary>Now and then the answer is lost on its way.</summary>
    void Ask<T>(Action<Action<T>, Action<PBErrorMsg>> request)
    {
        // Requests 20, 40, 60 and so on; set before Do(), so that it strikes this very request.
        if (++_asked % 20 == 0) LostAnswers = 1;
        Do(request);
    }
}
