/*
 * Lives one player's days against a ServerPlayer, which takes his requests and holds his state in
 * Now. Live is called once a day in rising order; it moves the clock, plays a noon and an evening
 * visit, and returns the figures of the day. A visit takes gifts, spends, fights while minutes
 * remain, and spends again after each battle, because the next chance rests on his strength.
 * Income is measured by Earn, which wraps the steps that bring something in.
 */
using Proto.GiftPack;
using Proto.GrowthFund;
using Proto.HangUp;
using Proto.Mission;
using Proto.SevenDayTask;
using Proto.Shop;
using Proto.User;

namespace Brimwold.Balance;

/// <summary>How somebody plays.</summary>
/// <param name="Minutes">Every day, half of them at noon, half in the evening.</param>
/// <param name="Pays">About 238 yuan in a month.</param>
sealed record Habits(double Minutes = 40, bool Adverts = true, bool Pays = false);

/// <summary>Somebody who comes every day, takes what waits for him, fights as long as he has time, and spends where it helps most.</summary>
sealed partial class Resident(int seed, DateTimeOffset start, Habits habits) : ServerPlayer(seed, start)
{
    /// <summary>
    /// Item ids. Patterns is the first of six in a row, 31 to 36, one for each of the Parts.
    /// </summary>
    const uint Gold = 2, Dreams = 3, SmallKey = 6, LargeKey = 7, Patterns = 31;
    const int Parts = 6, WardrobePrice = 300;

    /// <summary>
    /// Battles, loot and patterns draw from this one sequence, so an extra draw anywhere shifts the
    /// later results of the same seed.
    /// </summary>
    readonly Random _dice = new(seed);
    int _day;
    /// <summary>
    /// The first two start at zero each day, the others run on through the month.
    /// </summary>
    long _goldEarned, _diamondsEarned, _allGold, _allDiamonds;

    /// <summary>Minutes that he has today.</summary>
    double _left;

    public Evening Live(int day)
    {
        (_day, _goldEarned, _diamondsEarned, _left) = (day, 0, 0, habits.Minutes);
        // Day 1 keeps the start time it was given; later days begin at noon on the next date, and
        // the second visit comes eight hours after.
        if (day > 1) Clock = new(Clock.Date.AddDays(1).AddHours(12), TimeSpan.Zero);
        Asks(new UserLoginRequest { ChannelId = 10 });
        // With 40 minutes the first visit stops near 20 left. What a long battle takes beyond that
        // is missing in the evening, as both draw on _left.
        Play(until: habits.Minutes / 2, isFirst: true);
        Clock += TimeSpan.FromHours(8);
        Play(until: 0, isFirst: false);
        var (attack, health) = Strength();
        long patterns = Enumerable.Range((int)Patterns, Parts).Sum(id => Count((uint)id));
        // The All figures for dreams and patterns add what he holds to what was spent: the prices
        // of the big talents he owns, and the total that stands in the row of each piece's level.
        return new()
        {
            Day = day,
            Chapters = Chapter - 1,
            Attack = attack,
            Health = health,
            GoldEarned = _goldEarned,
            Gold = Now.Currency.Coins,
            DiamondsEarned = _diamondsEarned,
            Diamonds = Now.Currency.Diamonds,
            Dreams = Count(Dreams),
            Patterns = patterns,
            AllGold = _allGold += _goldEarned,
            AllDiamonds = _allDiamonds += _diamondsEarned,
            AllDreams = Count(Dreams) + Enumerable.Range(1, (int)Now.TalentAdvanced % FirstTalent).Sum(n => Talent(FirstBigTalent + n)!.ItemNum),
            AllPatterns = patterns + Now.Equipment.Sum(piece => Step(piece).cost_item_total),
            WaitsFor = WaitsFor(),
            Wears = Wears(),
        };
    }

    /// <summary>The game has told him of all that is open by now.</summary>
    public void MeetEverything()
    {
        foreach (var function in Table<FunctionCfgCsv>().GetTable()) Asks(new UserUpdateSystemMaskRequest { Position = (uint)function.id, Value = 1 });
    }

    /// <summary>He stands before it.</summary>
    int Chapter => (int)Now.Mission.MissionId;

    void Play(double until, bool isFirst)
    {
        Earn(OpenLetters);
        Earn(() => TakeGifts(isFirst));
        Spend();
        // Three minutes or less are not enough to begin a battle. Fight also ends the loop when it
        // finds nothing to do.
        while (_left > until + 3 && Fight())
        {
            // Boxes are taken in order, BoxLog being the last one taken, until the next is
            // refused.
            Earn(() => { while (Asks(new MissionReceiveBoxRequest { ConfigId = Now.Mission.BoxLog + 1 })) { } });
            Spend();
        }
        // Comes after the battles, so that tasks finished in them pay out in the same visit.
        Earn(Celebrate);
        Spend();
    }

    /// <summary>Counts what comes in.</summary>
    void Earn(Action act)
    {
        // The difference before and after, so the act must not spend coins or diamonds, or they
        // would be taken off the income. Nesting one Earn in another would count twice. Before the
        // first login there may be no currency yet, which counts as 0.
        var (gold, diamonds) = (Now.Currency?.Coins ?? 0, Now.Currency?.Diamonds ?? 0);
        act();
        _goldEarned += Now.Currency!.Coins - (long)gold;
        _diamondsEarned += Now.Currency.Diamonds - (long)diamonds;
    }

    void TakeGifts(bool isFirst)
    {
        // Each visit costs this time, even at chapter 1, where there is nothing to take.
        _left -= 1.5;
        if (Chapter < 2) return;
        Asks(new HangUpReceiveRequest());
        if (isFirst)
        {
            Asks(new ShopDailyStoreBuyItemRequest { Position = 1, IsFree = true });
            Asks(new ShopBuyCoinsRequest { Type = 1, IsFree = true });
        }
        Watch(new ShopDailyStoreBuyItemRequest { Position = 1, IsAd = true });
        Watch(new ShopOpenBoxRequest { Type = 2 });
        Watch(new ShopOpenBoxRequest { Type = 0 });
        if (isFirst && Chapter > 2)
        {
            Watch(new HangUpQuickRequest { IsAd = true });
            Watch(new ShopBuyCoinsRequest { Type = 1, IsAd = true });
            Watch(new GiftPackAdRequest { ShopId = 111 });
        }
        // Who plays little has energy to spare for the patrol.
        if (!isFirst) while (Now.Life.Value >= 25 && Chapter > 2 && Asks(new HangUpQuickRequest())) { }
        if (habits.Pays && isFirst) Buy();
    }

    /// <summary>What an advert pays for.</summary>
    bool Watch(IRequest request)
    {
        // Time is lost only if the request is granted. Without adverts it is not even sent.
        if (!habits.Adverts || !Asks(request)) return false;
        _left -= .25;
        return true;
    }

    /// <summary>The first purchase, the savings and a chapter trunk, then the Toolbox twice a week.</summary>
    void Buy()
    {
        if (_day == 2) Pay("com.quarn.vendrix_d1");
        if (_day == 4) Pay("com.quarn.vendrix_f1");
        if (_day == 8) Pay("com.quarn.vendrix_c5");
        // Days 3, 6, 10, 13, 17, 20, 24 and 27: eight times in thirty days.
        if (_day % 7 is 3 or 6) Pay("com.quarn.vendrix_g3");
        Asks(new ShopReceiveFirstPayGiftRequest());
        // Asked for on each paying day for every step, due or not; the answers are ignored.
        foreach (var step in Table<GrowthFundCsv>().GetTable()) Asks(new GrowthFundReceiveRewardRequest { ConfigId = (uint)step.ID });
        Asks(new GiftPackChargeDaysRewardRequest { ConfigId = 1 });
    }

    void Celebrate()
    {
        // Stops without an answer or when the end time is 0. Tasks are filtered by their state,
        // while the prizes after them are simply all tried.
        if (Ask<SevenDayTaskGetInfoResponse>(new SevenDayTaskGetInfoRequest())?.SevenDayDto is not { EndTimestamp: > 0 } carnival) return;
        foreach (var task in carnival.Tasks.Where(task => task is { IsFinish: true, IsReceive: false })) Asks(new SevenDayTaskRewardRequest { TaskId = task.Id });
        foreach (var prize in Table<SevenDayActiveRewardCsv>().GetTable()) Asks(new SevenDayTaskActiveRewardRequest { ConfigId = (uint)prize.ID });
    }
}
