/*
 * Disturbs single requests on their way and checks that the game and the server still agree, with
 * nothing paid or given twice. Make sets up the trouble through LostAnswers, which drops answers,
 * or Way, which sees each request before it goes out and may throw. Check runs one request in such
 * trouble and compares afterwards. The later tests hold back or repeat answers, so that old totals
 * arrive after newer ones.
 */
using Proto.Common;
using Proto.Equip;
using Proto.Mission;
using Proto.Pay;
using Proto.Shop;

namespace Brimwold.Game.Tests;

/// <summary>The network loses a request, or its answer, or brings the request only after its repetition.</summary>
[Collection("Game")]
public sealed class LostAnswerTests : NetTest
{
    const int Gun = 3010401, GunPattern = 31;
    /// <summary>
    /// The prepared pieces take rows 901 to 904. LastRowId is set to 1000, above them and the
    /// item's row 999, so new rows do not collide.
    /// </summary>
    const ulong First = 901;

    /// <summary>The gun of a new account.</summary>
    const int Own = 1;

    /// <summary>
    /// AllLost drops the first answer and those of all repetitions; the others disturb only one
    /// sending.
    /// </summary>
    public enum Trouble { RequestLost, AnswerLost, RequestLate, AllLost }

    [Theory]
    [InlineData(Trouble.RequestLost)]
    [InlineData(Trouble.AnswerLost)]
    [InlineData(Trouble.RequestLate)]
    [InlineData(Trouble.AllLost)]
    public void Game_and_server_agree_after_it(Trouble trouble)
    {
        Prepare(state =>
        {
            for (ulong row = First; row < First + 4; row++) state.Equipment.Add(new EquipmentDto { RowId = row, EquipId = Gun, Level = 1 });
            state.Items.Add(new ItemDto { RowId = 999, ItemId = GunPattern, Count = 1000 });
            (state.Currency.Coins, state.Currency.Diamonds, state.LastRowId) = (1_000_000, 10_000, 1000);
        });
        Check<ShopOpenBoxResponse>(trouble, (done, failed) => NetworkManager.RequestShopOpenBox(1, (int)ShopBoxCostType.eDiamond, done, failed));
        // One piece of his own, four prepared and ten from the box make 15, and 7320 diamonds are
        // left. A box opened twice would show in both numbers.
        Assert.Equal((Own + 4 + 10, 10_000 - 2680), (EquipManager.Instance.Equips.Count, User.Info.Diamond));
        Check<EquipOneInfo?>(trouble, (done, failed) => EquipManager.Instance.RequestUpgradeEquip(First, 2, done, failed));
        Check<EquipComposeResponse>(trouble, (done, failed) => EquipManager.Instance.RequestComposeEquip([First, First + 1, First + 2], null, done, failed));
        // Three of the four prepared pieces become one, which leaves two of them: 1 + 2 + 10 = 13.
        Assert.Equal(Own + 2 + 10, EquipManager.Instance.Equips.Count);
        Check<ShopBuyCoinsResponse>(trouble, (done, failed) => NetworkManager.RequestShopBuyCoins(3, isFree: false, isAd: false, done, failed));
        Check<MissionStartResponse>(trouble, (done, failed) => NetworkManager.RequestMissionStart(GameMode.Daily, done, failed));
        // Only 288 more diamonds are gone since the box, which leaves 7032. A repeated purchase
        // would take more.
        Assert.Equal(10_000 - 2680 - 288, User.Info.Diamond);
    }

    [Theory]
    [InlineData(Trouble.RequestLost)]
    [InlineData(Trouble.AnswerLost)]
    [InlineData(Trouble.RequestLate)]
    public void Letters_and_purchases_bring_their_goods_once(Trouble trouble)
    {
        LogIn();
        var box = QuarnMailManager.Instance;
        StepUntil(() => box.GetRedDotCount() == 3);
        CommonData? changes = null;
        // Set up only now, so that the login and the arrival of the letters are not disturbed.
        Make(trouble);
        box.CallReceiveReward("2", answer => changes = answer);
        StepUntil(() => changes != null);
        // The callback only hands over the changes; the test applies them itself before it looks
        // at the diamonds.
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(changes);
        Assert.Equal((60, 2), (User.Info.Diamond, changes!.Reward.Count));
        Compare();

        PayPreOrderResponse? order = null;
        NetworkManager.PayPreOrderRequest("com.quarn.vendrix_d1", "", 1, answer => order = answer, null);
        StepUntil(() => order != null);
        bool paid = false;
        // Reports the payment to the address that the order named. It must be through before the
        // game asks for the result.
        HttpPost.Instance.Post(order!.NotifyUrl, "paid", (_, _) => paid = true);
        StepUntil(() => paid);
        Check<PayAndroidQueryResultResponse>(trouble, (done, failed) => NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, done, failed));
        Assert.Equal(60 + 120, User.Info.Diamond);
    }

    /// <summary>The levels that a battle has brought are announced, also when a login is the first to tell them.</summary>
    [Fact]
    public void Levels_are_news_whoever_tells_them()
    {
        LogIn();
        Assert.Equal(0, User.Info.LevelUpStartLevel);
        Change(static state => state.Level.Level = 4);
        LogIn();
        LogIn();
        // The first login raises the level from 1 to 4 and notes 1 as the start. The second tells
        // nothing new and must not overwrite that.
        Assert.Equal((4, 1), (User.Info.Level, User.Info.LevelUpStartLevel));
    }

    /// <summary>Not even a login got through.</summary>
    [Fact]
    public void The_next_request_waits_for_a_login()
    {
        Prepare(state => state.Currency.Diamonds = 10_000);
        Make(Trouble.AllLost);
        // While answers are still to be lost, requests pass and the server may act on them. Once
        // LostAnswers is 0, nothing gets out, the login included.
        Way = _ => LostAnswers == 0 ? throw new HttpRequestException("lost") : null;
        PBErrorMsg? error = null;
        NetworkManager.RequestShopOpenBox(1, (int)ShopBoxCostType.eDiamond, null, e => error = e);
        StepUntil(() => error != null);
        // The game still knows only its own gun, though the box was already opened on the server.
        Assert.Equal((false, Own), (NetworkManager.IsLogin, EquipManager.Instance.Equips.Count));
        Way = _ => null;
        Do<ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(1, isFree: true, isAd: false, done, failed));
        // The login that came before this purchase brought the ten pieces of the lost answer: 1 +
        // 10 = 11.
        Assert.Equal(Own + 10, EquipManager.Instance.Equips.Count);
        Compare();
    }

    /// <summary>The battle is told again later, and what came meanwhile stays.</summary>
    [Fact]
    public void An_answer_of_old_brings_no_old_totals_back()
    {
        // A level won would bring diamonds too.
        Prepare(state => state.Level.Level = 9);
        // Earlier reports must be through first, so that the lost answers are those to the report
        // of this battle.
        Fight(win: false, atEnd: () =>
        {
            StepUntil(() => !HttpNetManager.Instance.IfHaveSyncCache);
            Make(Trouble.AllLost);
        });
        StepUntil(() => !IsWaiting);
        Change(state => state.Currency.Diamonds += 60);
        Assert.True(HttpNetManager.Instance.TrySyncAllCache());
        StepUntil(() => !HttpNetManager.Instance.IfHaveSyncCache);
        // The answer to the repeated report may carry totals from before the 60 diamonds, and
        // these must not win.
        Assert.Equal(60, User.Info.Diamond);
        Compare();
    }

    /// <summary>Between them a piece of equipment was raised.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_answer_that_was_overtaken_brings_no_old_totals_back(bool isLogin)
    {
        Prepare(state =>
        {
            state.Equipment.Add(new EquipmentDto { RowId = First, EquipId = Gun, Level = 1 });
            state.Items.Add(new ItemDto { RowId = 999, ItemId = GunPattern, Count = 1000 });
            (state.Currency.Coins, state.LastRowId) = (1_000_000, 1000);
        });
        var (equipment, gate) = (EquipManager.Instance, new TaskCompletionSource());
        bool answered = false, told = false;
        // Holds back the first answer until the gate opens. It replaces itself at once, so the
        // upgrade that follows is answered without delay.
        Back = () =>
        {
            Back = () => Task.CompletedTask;
            Volatile.Write(ref answered, true);
            return gate.Task;
        };
        if (isLogin) NetworkManager.Login(_ => told = true);
        else equipment.WearEquipTo(0, $"{First}");
        StepUntil(() => Volatile.Read(ref answered));
        Do<EquipOneInfo?>((done, failed) => equipment.RequestUpgradeEquip(First, 2, done, failed));
        // These totals are newer than the held answer, so they must be the same after it arrives.
        var known = (User.Info.Gold, ItemInventory.GetItemCount(GunPattern));
        Assert.True(known.Gold < 1_000_000);
        gate.SetResult();
        // A login reports through its callback. Putting on a piece has none here, so the end of
        // IsAhead shows that its answer has come.
        StepUntil(() => told || !isLogin && !equipment.WearInfo.IsAhead);
        Assert.Equal((known, 3), ((User.Info.Gold, ItemInventory.GetItemCount(GunPattern)), equipment.Equips[$"{First}"].Level));
        Compare();
    }

    /// <summary>One request in trouble; afterwards a login tells nothing new.</summary>
    void Check<T>(Trouble trouble, Action<Action<T>, Action<PBErrorMsg>> request)
    {
        Make(trouble);
        Do(request);
        Compare();
    }

    void Make(Trouble trouble)
    {
        HttpCall? late = null;
        // The first sending and each repetition must fail before the game gives up.
        int losses = trouble == Trouble.AllLost ? 1 + HttpNetManager.MostRepeats : 1;
        if (trouble is Trouble.AnswerLost or Trouble.AllLost)
        {
            LostAnswers = losses;
            return;
        }
        Way = request =>
        {
            // Requests without this header go through untouched and use up no loss.
            if (!request.Headers.Contains("messageGuid")) return null;
            // The count lives on between calls: with one loss the first sending throws and the
            // repetition passes.
            if (losses-- > 0)
            {
                if (trouble == Trouble.RequestLate) late = Copy(request);
                throw new HttpRequestException("lost");
            }
            // It arrives when its repetition has been answered.
            var first = late;
            // Cleared before it is posted, so the late request arrives only once.
            late = null;
            if (first != null) App.Post(() => first.Send());
            return null;
        };
    }

    /// <summary>
    /// A request message cannot be sent twice, so its method, address, body and headers are copied
    /// while it is at hand. Of each header only the first value is kept.
    /// </summary>
    static HttpCall Copy(HttpRequestMessage request)
    {
        var copy = new HttpCall(request.Method.Method, $"{request.RequestUri}") { Body = request.Content!.ReadAsByteArrayAsync().Result };
        foreach (var (name, values) in request.Headers) copy.Headers[name] = values.First();
        return copy;
    }
}
