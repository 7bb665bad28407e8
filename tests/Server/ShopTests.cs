/*
 * Follows what a player buys, draws and earns, and checks prices, limits and rewards to the last
 * coin. Paid products take three steps: the order is placed, Settle reports the payment as made or
 * cancelled, and the query for the result hands out the goods. Orders must be granted once,
 * however often they are asked for. Tests of limits and promises use up an allowance or move the
 * server's clock, which starts at noon UTC on a Wednesday.
 */
using Proto.GiftPack;
using Proto.GrowthFund;
using Proto.HangUp;
using Proto.Pay;
using Proto.Shop;
using Proto.SuperEquip;

namespace Brimwold.Server.Tests;

public class ShopTests
{
    /// <summary>Of the box of the week.</summary>
    static readonly uint[] Stars = [3010103, 3030103];

    const string SmallPack = "com.quarn.vendrix_d1", Fund = "com.quarn.vendrix_f1", ChapterBox = "com.quarn.vendrix_c1", Offer = "com.quarn.vendrix_o2_2";

    [Fact]
    public void GoldAndStaminaHaveTheirPricesAndLimits()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Currency.Diamonds = 1000);
        Assert.False(player.Ask<ShopBuyCoinsResponse>(new ShopBuyCoinsRequest { Type = 1, IsFree = true }).IsBuyCoinFree);
        player.Refused(Code.Taken, new ShopBuyCoinsRequest { Type = 1, IsFree = true });
        player.Ask<ShopBuyCoinsResponse>(new ShopBuyCoinsRequest { Type = 1, IsAd = true });
        player.Refused(Code.NoneLeft, new ShopBuyCoinsRequest { Type = 1, IsAd = true });
        player.Ask<ShopBuyCoinsResponse>(new ShopBuyCoinsRequest { Type = 3 });
        player.Refused(Code.Parameters, new ShopBuyCoinsRequest { Type = 3, IsFree = true });
        player.Refused(Code.Parameters, new ShopBuyCoinsRequest { Type = 4 });
        // The player began with 100 coins. Type 1 gave 830 twice, once free and once for an
        // advertisement, and type 3 gave 9900 for 288 diamonds: 1000 - 288 = 712.
        Assert.Equal((100U + 830 + 830 + 9900, 712U), (player.Currency.Coins, player.Currency.Diamonds));

        for (uint i = 1; i <= 3; i++) Assert.Equal(i, player.Ask<ShopBuyLifeValueResponse>(new ShopBuyLifeValueRequest()).BuyLifeValueCount);
        player.Refused(Code.NoneLeft, new ShopBuyLifeValueRequest());
        // Three purchases brought 45 stamina on top of the first 30 and cost 600 diamonds
        // together, 712 - 600 = 112. The fourth was refused for the limit.
        Assert.Equal((75U, 112U), (player.Life.Value, player.Currency.Diamonds));
        player.LogIn();
    }

    [Fact]
    public void TheDailyStoreSellsEachOfferOnceAndIsNewTheNextDay()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => (state.Currency.Diamonds, state.Currency.Coins) = (10_000, 100_000));
        Dictionary<uint, DailyStoreDto> Store() => player.Ask<ShopGetInfoResponse>(new ShopGetInfoRequest()).DailyStores.ToDictionary();
        var offers = Store();
        Assert.Equal((1U, 0U, true), (offers.Keys.First(), offers[1].PriceType, offers[1].IsFree));

        // The first offer costs nothing and has its own rules, so it is tested after the loop.
        foreach (var offer in offers.Values.Skip(1))
        {
            // A copy is needed here, so that the old amounts can still be compared after the
            // purchase.
            var before = player.Currency.Clone();
            player.Ask<ShopDailyStoreBuyItemResponse>(new ShopDailyStoreBuyItemRequest { Position = offer.Position });
            // A price type of 1 means coins, and the other paid offers take diamonds. The wrong
            // currency would show a difference of 0.
            Assert.Equal(offer.Price, offer.PriceType == 1 ? before.Coins - player.Currency.Coins : before.Diamonds - player.Currency.Diamonds);
            Assert.Equal(offer.RewardDto, Assert.Single(player.Rewards));
            player.Refused(Code.Bought, new ShopDailyStoreBuyItemRequest { Position = offer.Position });
        }
        player.Ask<ShopDailyStoreBuyItemResponse>(new ShopDailyStoreBuyItemRequest { Position = 1, IsFree = true });
        // The first offer can be had twice on one day, once free and once for an advertisement.
        player.Ask<ShopDailyStoreBuyItemResponse>(new ShopDailyStoreBuyItemRequest { Position = 1, IsAd = true });
        player.Refused(Code.TooOften, new ShopDailyStoreBuyItemRequest { Position = 1, IsAd = true });
        Assert.True(Store().Values.Skip(1).All(offer => offer.IsBuy));
        player.LogIn();

        // Twelve hours after noon is midnight, the very start of the new day.
        server.Now = server.Now.AddHours(12);
        Assert.True(Store().Values.All(offer => !offer.IsBuy));
        Assert.True(Store()[1].IsFree);
    }

    [Fact]
    public void BoxesKeepTheirPromise()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Currency.Diamonds = 100_000);
        int without = 0;
        for (int i = 0; i < 50; i++)
        {
            // The promise must be read before the box is opened, since opening it changes the
            // count.
            uint promised = player.Ask<ShopGetInfoResponse>(new ShopGetInfoRequest()).SmallBoxLimitCnt;
            player.Ask<ShopOpenBoxResponse>(new ShopOpenBoxRequest { Type = 2, CostType = 2 });
            // The last two digits of the number tell how good a piece is: 01 is the plain one, 02
            // and above count as green or better.
            bool green = Assert.Single(player.Rewards).ConfigId % 100 > 1;
            // A promise of 1 means that this very box must be green. A plain piece is allowed only
            // while the promise is higher.
            Assert.True(green || promised > 1);
            without = green ? 0 : without + 1;
            // At most three plain pieces may come in a row, so the fourth box at the latest is
            // green.
            Assert.InRange(without, 0, 3);
        }
        // The 50 boxes of the loop were all that diamonds can buy in a day.
        player.Refused(Code.NoneLeft, new ShopOpenBoxRequest { Type = 2, CostType = 2 });
        player.Refused(Code.Keys, new ShopOpenBoxRequest { Type = 2, CostType = 1 });
        // Without a cost type the box is free. It has a limit of its own, so it still opens after
        // the 50 paid ones, but only once.
        player.Ask<ShopOpenBoxResponse>(new ShopOpenBoxRequest { Type = 2 });
        player.Refused(Code.TooOften, new ShopOpenBoxRequest { Type = 2 });

        player.Ask<ShopOpenBoxResponse>(new ShopOpenBoxRequest { Type = 1, CostType = 2 });
        Assert.Equal(10, player.Rewards.Count);
        // Fifty small boxes at 80 make 4000, and the ten pieces of the big one cost 2680. The free
        // box and the refused ones cost nothing.
        Assert.Equal(100_000U - 50 * 80 - 2680, player.Currency.Diamonds);
        player.LogIn();
    }

    [Fact]
    public void TheBoxOfTheWeekGivesSpecialPieces()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Currency.Diamonds = 100_000);
        var box = player.Ask<Proto.Activity.ActivityGetListResponse>(new Proto.Activity.ActivityGetListRequest()).SuperEquipDto.Single();
        Assert.Equal((10U, 60U, DayOfWeek.Wednesday), (box.PurpleCount, box.SuperCount, DateTimeOffset.FromUnixTimeSeconds((long)box.EndTimestamp).DayOfWeek));
        var pieces = new List<uint>();
        // One draw of type 1 gives ten pieces, so six draws reach the 60 within which a star is
        // promised.
        for (int i = 0; i < 6; i++)
        {
            player.Ask<SuperEquipDrawResponse>(new SuperEquipDrawRequest { ActivityId = box.ActivityId, Type = 1 });
            pieces.AddRange(player.Rewards.Select(reward => reward.ConfigId));
        }
        Assert.Equal(60, pieces.Count);
        Assert.True(pieces.Intersect(Stars).Any());
        // Only the box that is open now can be drawn from, so the next number is refused.
        player.Refused(Code.Parameters, new SuperEquipDrawRequest { ActivityId = box.ActivityId + 1 });

        // Over from Thursday on.
        server.Now = server.Now.AddDays(1);
        player.Refused(Code.NoneLeft, new SuperEquipDrawRequest { ActivityId = box.ActivityId });
    }

    /// <summary>Whatever else is found on the way.</summary>
    [Fact]
    public void AStarComesWithinSixtyDrawsEachTime()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        uint box = player.Ask<Proto.Activity.ActivityGetListResponse>(new Proto.Activity.ActivityGetListRequest()).SuperEquipDto.Single().ActivityId;
        int without = 0, longest = 0;
        for (int i = 0; i < 3000; i++)
        {
            // A full wardrobe would make the test slow.
            if (i % 50 == 0) server.Change(state => { state.Currency.Diamonds = 200_000; state.Equipment.Clear(); });
            player.Ask<SuperEquipDrawResponse>(new SuperEquipDrawRequest { ActivityId = box, Type = 1 });
            foreach (var piece in player.Rewards)
            {
                // Counts single pieces and not draws, because a star may lie anywhere among the
                // ten.
                without = Stars.Contains(piece.ConfigId) ? 0 : without + 1;
                longest = Math.Max(longest, without);
            }
        }
        // Exactly 59 is asked for, so two things are checked in 30,000 pieces: no run without a
        // star was longer, and the promise was really needed at least once, with the star as the
        // sixtieth piece.
        Assert.Equal(59, longest);
    }

    [Fact]
    public void AnOrderIsGrantedOnceAndOnlyWhenItIsPaid()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var query = new PayAndroidQueryResultRequest { PreOrderId = 7 };
        player.Refused(Code.Product, new PayPreOrderRequest { ProductId = "com.quarn.vendrix_d9", PreOrderId = 7 });
        player.Refused(Code.OrderUnknown, query);
        // Each order made here has the same number, 7, so the test also shows when a number may be
        // used again.
        string Order(string product, string extraInfo = "") =>
            player.Ask<PayPreOrderResponse>(new PayPreOrderRequest { ProductId = product, PreOrderId = 7, ChannelId = 102, ExtraInfo = extraInfo }).AliOrderData;

        string order = Order(SmallPack);
        player.Refused(Code.OrderUnpaid, query);
        server.Settle(order, paid: false);
        player.Refused(Code.OrderCancelled, query);
        // A cancelled order frees its number, so the same purchase can be tried again under 7.
        order = Order(SmallPack);
        server.Settle(order, paid: true);
        // The first purchase of a pack counts double.
        Assert.Equal(1U, player.Ask<PayAndroidQueryResultResponse>(query).DiamondsConfig[0].BuyCount);
        // The pack holds 60 diamonds, doubled to 120 for the first purchase.
        Assert.Equal((120U, 120U), (player.Currency.Diamonds, Assert.Single(player.Rewards).Count));
        Assert.Equal(6, player.Ask<PayAndroidQueryResultResponse>(query).TotalRechargeAmount);
        // Asking again names the same reward, so a player whose first answer was lost still learns
        // what he got, but his diamonds stay at 120.
        Assert.Equal((120U, 120U), (player.Currency.Diamonds, Assert.Single(player.Rewards).Count));
        // Once the order is paid, its number cannot be used for another one.
        player.Refused(Code.OrderUnknown, new PayPreOrderRequest { ProductId = SmallPack, PreOrderId = 7 });
        player.LogIn();
    }

    [Fact]
    public void WhatIsPaidWaitsForThePlayerAndIsNotSoldTwice()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Mission.MissionId = 2);
        PayPreOrderRequest Order(ulong number, string product = ChapterBox) => new() { ProductId = product, PreOrderId = number };
        server.Settle(player.Ask<PayPreOrderResponse>(Order(1)).CpOrderId, paid: true);
        // The first box is paid but not yet handed out, and that already counts as bought.
        // Otherwise the player could pay twice for something he can have only once.
        player.Refused(Code.Bought, Order(2));
        server.Now += TimeSpan.FromDays(90);
        // Old orders are forgotten now.
        player.Ask<PayPreOrderResponse>(Order(3, SmallPack));
        // Order 1 is 90 days old but paid, so it must outlive the clearing that order 3 set off.
        player.Ask<PayAndroidQueryResultResponse>(new PayAndroidQueryResultRequest { PreOrderId = 1 });
        Assert.Equal(360U, player.Currency.Diamonds);
        // The box stays bought after it was handed out, so a new order is refused too.
        player.Refused(Code.Bought, Order(4));
    }

    [Fact]
    public void WhatWasPaidAndNeverAskedForComesOnceWithTheLogin()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state =>
        {
            // This product is not known to the shop. It stands before the good order, so that it
            // would show if one bad order held up the rest.
            state.Orders[1] = new() { ProductId = "sold no more", State = State.Order.Types.State.Paid };
            state.Orders[2] = new() { ProductId = SmallPack, State = State.Order.Types.State.Paid };
        });
        for (int i = 0; i < 2; i++)
        {
            // The diamonds are read before LogIn runs, since a tuple is evaluated from left to
            // right. So the 120 were there already, and the login of the second round must not add
            // to them.
            Assert.Equal((120U, 6.0), (player.Currency.Diamonds, player.LogIn().TotalRechargeAmount));
            player.Ask<PayAndroidQueryResultResponse>(new PayAndroidQueryResultRequest { PreOrderId = 2 });
            Assert.Equal((120U, 120U), (player.Currency.Diamonds, Assert.Single(player.Rewards).Count));
        }
        // The order for the unknown product was not granted on the way, and asking for it is
        // refused by its product.
        player.Refused(Code.Product, new PayAndroidQueryResultRequest { PreOrderId = 1 });
    }

    [Fact]
    public void EveryProductGivesWhatItIsSoldFor()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => (state.Mission.MissionId, state.Level.Level) = (2, 10));
        ulong number = 0;
        // Goes the whole way of one purchase: order, payment, result. Each call takes the next
        // number, so orders do not get in each other's way, and player.Rewards then holds what
        // this purchase brought.
        void Buy(string product, string extraInfo = "")
        {
            server.Settle(player.Ask<PayPreOrderResponse>(new PayPreOrderRequest { ProductId = product, PreOrderId = ++number, ExtraInfo = extraInfo }).CpOrderId, paid: true);
            player.Ask<PayAndroidQueryResultResponse>(new PayAndroidQueryResultRequest { PreOrderId = number });
        }

        player.Refused(Code.Parameters, new GrowthFundReceiveRewardRequest { ConfigId = 1 });
        Buy(Fund);
        // The fund gives nothing by itself. It only opens the rewards that were refused before it
        // was bought.
        Assert.Empty(player.Rewards);
        // Log has one bit for each reward taken, at the place of its ConfigId: 1 sets the value 2
        // and 2 sets the value 4, which makes 0b110.
        Assert.Equal(0b110UL, player.Ask<GrowthFundReceiveRewardResponse>(new GrowthFundReceiveRewardRequest { ConfigId = 1 }).GrowthFundDto.Log
            | player.Ask<GrowthFundReceiveRewardResponse>(new GrowthFundReceiveRewardRequest { ConfigId = 2 }).GrowthFundDto.Log);
        player.Refused(Code.Taken, new GrowthFundReceiveRewardRequest { ConfigId = 1 });
        // Reward 3 needs a higher level than the 10 this player has.
        player.Refused(Code.LevelOrStamina, new GrowthFundReceiveRewardRequest { ConfigId = 3 });

        Assert.Equal([1001U, 1002], player.Ask<ShopGetInfoResponse>(new ShopGetInfoRequest()).ShopChapterGifts.Select(box => box.Id));
        Buy(ChapterBox);
        Assert.Equal([(1U, 360U), (2, 10_000), (3, 30), (7, 2)], player.Rewards.Select(reward => (reward.ConfigId, reward.Count)));
        // A bought box leaves the shop, so only the second one is still offered.
        Assert.Equal([1002U], player.Ask<ShopGetInfoResponse>(new ShopGetInfoRequest()).ShopChapterGifts.Select(box => box.Id));
        Buy(Offer, "[2,1]");
        Assert.Equal([(1U, 180U), (3, 42)], player.Rewards.Select(reward => (reward.ConfigId, reward.Count)));

        player.Ask<ShopReceiveFirstPayGiftResponse>(new ShopReceiveFirstPayGiftRequest());
        player.Refused(Code.Taken, new ShopReceiveFirstPayGiftRequest());
        var packs = player.Ask<GiftPackAdResponse>(new GiftPackAdRequest { ShopId = 111 }).DailyGiftPackDto;
        Assert.Equal(([111U], 4, 1U), (packs.BuyShopIds, packs.Config.Count, packs.ChargeDays));
        player.Refused(Code.Taken, new GiftPackAdRequest { ShopId = 111 });
        player.Refused(Code.Parameters, new GiftPackAdRequest { ShopId = 112 });
        // With ChargeDays at 1 the reward with ConfigId 1 can be taken, but only once.
        player.Ask<GiftPackChargeDaysRewardResponse>(new GiftPackChargeDaysRewardRequest { ConfigId = 1 });
        player.Refused(Code.Taken, new GiftPackChargeDaysRewardRequest { ConfigId = 1 });
        player.LogIn();
    }

    [Fact]
    public void IdleEarningsGrowForSixteenHoursAndAreWhatWasShown()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        // His first chest has two hours more.
        server.Now = server.Now.AddHours(.5);
        var shown = player.Ask<HangUpGetInfoResponse>(new HangUpGetInfoRequest()).HangUpDto;
        // Half an hour and the two extra hours make 2.5 hours at 140 coins, which is 350.
        Assert.Equal([(2U, 350U), (5, 30)], shown.Rewards.Take(2).Select(reward => (reward.ConfigId, reward.Count)));
        var start = server.Now;
        // Looking must change nothing, or the drops could be shuffled by asking again. The same
        // answer must come back, and the chest must then pay just that.
        Assert.Equal(shown, player.Ask<HangUpGetInfoResponse>(new HangUpGetInfoRequest()).HangUpDto);
        Assert.Empty(player.Ask<HangUpReceiveResponse>(new HangUpReceiveRequest()).HangUpDto.Rewards);
        // The 350 coins shown are added to the first 100.
        Assert.Equal((450U, shown.Rewards.Count), (player.Currency.Coins, player.Rewards.Count));
        // Midnight comes between the two.
        foreach (uint hours in new[] { 11U, 12U })
        {
            server.Now = start.AddHours(hours);
            // The extra hours belong to the first chest only, so the count starts from nothing: 11
            // hours give 1540 coins, 12 hours 1680. The change of day must neither empty the chest
            // nor start it anew.
            Assert.Equal(140U * hours, player.Ask<HangUpGetInfoResponse>(new HangUpGetInfoRequest()).HangUpDto.Rewards[0].Count);
        }
        server.Now = start.AddDays(3);
        // After 72 hours the chest still holds only 16 hours' worth, 2240 coins.
        Assert.Equal(140U * 16, player.Ask<HangUpGetInfoResponse>(new HangUpGetInfoRequest()).HangUpDto.Rewards[0].Count);

        // The new day brings its allowance of drops with the next change.
        player.Ask<HangUpQuickResponse>(new HangUpQuickRequest { IsAd = true });
        player.Refused(Code.NoneLeft, new HangUpQuickRequest { IsAd = true });
        player.Ask<HangUpQuickResponse>(new HangUpQuickRequest());
        // A new level brought five.
        Assert.Equal((30U - 15 + 5, 700U), (player.Life.Value, player.Rewards[0].Count));
        player.LogIn();
    }
}
