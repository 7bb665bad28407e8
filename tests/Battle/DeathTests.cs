/*
 * Lets the hero fall in battles with a known chapter and purse, and checks whether he is offered a
 * way back, what it costs and how the battle ends. Enter sets up the player's data and the battle,
 * Fall kills the hero and waits until he lies there, and Offer then gives the dialog or null. A
 * revival may be paid with cocoa, with diamonds or by watching a video, and happens at most once
 * in these battles. Purse reads what the game itself holds, and the logins bring in the server's
 * view.
 */
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>The hero falls, and stands up again or not. What that costs is paid at the game's own server.</summary>
[Collection("Game")]
public sealed class DeathTests : NetTest
{
    const uint Cocoa = 12;

    public DeathTests()
    {
        GameTemplates.Register();
        BattleManager.InitData();
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;
    /// <summary>
    /// Null while the dialog is closed, so a test can both wait for its end and compare it with
    /// null.
    /// </summary>
    static BuyRebornDialogCtrl? Offer => QevGame.UI.TryGetUI(WindowID.BuyRebornDialog, out var window) ? (BuyRebornDialogCtrl)window : null;
    static (int Diamonds, int Cocoa) Purse => (User.Info.Diamond, ItemInventory.GetItemCount((int)Cocoa));

    [Fact]
    public void In_the_first_chapter_nobody_wakes_him()
    {
        Enter(chapter: 1, diamonds: 100, cocoa: 1);
        Fall();
        // He could pay in either way, so the missing offer is due to the chapter alone.
        Assert.Equal((null, BattleState.GameOver), (Offer, BattleManager.State));
    }

    /// <summary>
    /// The price is one cocoa, or else 80 diamonds: 80 leave 0 and 100 leave 20. With cocoa at hand
    /// the diamonds stay untouched.
    /// </summary>
    [Theory]
    [InlineData(100, 1, false, 100, 0)]
    [InlineData(80, 0, false, 0, 0)]
    [InlineData(100, 0, true, 20, 0)]
    [InlineData(100, 1, true, 100, 0)]
    public void He_pays_with_cocoa_or_else_with_diamonds_and_once_only(int diamonds, int cocoa, bool offline, int diamondsLeft, int cocoaLeft)
    {
        Enter(2, diamonds, cocoa);
        Fall();
        // While he lies there the battle does not count as running; after the payment it does
        // again.
        Assert.False(GameDataHub.Battle.InBattle);
        Device.SimulateOffline = offline;
        var (offer, button) = (Offer!, cocoa > 0 ? Offer!.ButtonOK_RebornCoin : Offer!.ButtonOK);
        Assert.True(button.Node.ActiveInTree);
        // A hasty player must neither pay twice nor give up what he has paid for.
        button.Click();
        button.Click();
        offer.ButtonClose.Click();
        StepUntil(() => Offer == null);
        Assert.Equal((diamondsLeft, cocoaLeft), Purse);
        Steps(2);
        Assert.Equal((false, Hero.MaxHp, 1f, true), (Hero.IsDead, Hero.GetHp(), Time.Scale, GameDataHub.Battle.InBattle));

        // The first login brings the server what it has missed.
        Device.SimulateOffline = false;
        LogIn();
        LogIn();
        // The server must come to the same balance by itself, and the second login shows that the
        // payment is not booked twice.
        Assert.Equal((diamondsLeft, cocoaLeft), Purse);

        Hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
        // Just after waking he cannot be killed. The 190 steps that follow outlast this
        // protection, and the next fall finds no second offer.
        Assert.False(Hero.IsDead);
        Steps(60 * 3 + 10);
        Fall();
        Assert.Equal((null, BattleState.GameOver), (Offer, BattleManager.State));
    }

    [Theory]
    [InlineData("OnAdShow OnRewardVerify OnAdClose", true)]
    [InlineData("OnAdShow OnSkippedVideo", false)]
    [InlineData("OnAdShowFailed", false)]
    public void An_advert_wakes_him_or_leaves_him_the_choice(string events, bool wakes)
    {
        var network = new ScriptedVideos();
        // The video is ready before he falls, so that the dialog has its button to show.
        network.Open("U");
        network.Bring("U");
        Enter(2, diamonds: 0, cocoa: 0);
        Fall();
        var offer = Offer!;
        Assert.True(offer.ButtonAds.Node.ActiveInTree);
        offer.ButtonAds.Click();
        Steps(10);
        offer.ButtonAds.Click();
        offer.ButtonClose.Click();
        Steps(10);
        // While the video is running, a second click must start no other and the close button must
        // not end the battle.
        Assert.Equal((offer, 1), (Offer, network.Shows.Count));
        foreach (string name in events.Split(' ')) network.Tell("U", name);
        if (wakes)
        {
            StepUntil(() => !Hero.IsDead);
            Assert.Null(Offer);
            return;
        }
        Steps(30);
        // A skipped or failed video changes nothing: the same dialog stays open and he may still
        // decline.
        Assert.Equal((offer, true), (Offer, Hero.IsDead));
        offer.ButtonClose.Click();
        Steps(10);
        Assert.Equal((null, BattleState.GameOver), (Offer, BattleManager.State));
    }

    [Fact]
    public void Whoever_cannot_pay_may_still_decline()
    {
        // One diamond short of the price of 80.
        Enter(2, diamonds: 79, cocoa: 0);
        Fall();
        Offer!.ButtonOK.Click();
        Steps(60 * 12);
        // Back from the shop.
        QevGame.Event.PushEvent(EventType.BuyRebronResetTime);
        // Neither the refused purchase nor the end of the countdown closes the dialog, and the
        // battle stands still until he decides.
        Assert.Equal(("0", 0f, 79), (Offer!.TextTime.Value, Time.Scale, Purse.Diamonds));
        Offer.ButtonClose.Click();
        Steps(10);
        Assert.Equal((null, BattleState.GameOver), (Offer, BattleManager.State));
    }

    [Fact]
    public void Whoever_falls_in_the_moment_of_his_victory_has_won_and_is_offered_nothing()
    {
        Enter(2, diamonds: 100, cocoa: 1);
        Hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
        // Falls within the same step as the deadly blow, so both endings are under way at once and
        // the victory has to win.
        BattleManager.GameOver(finish: true, immediatelyExit: false);
        Steps(60 * 4);
        Assert.Equal((null, BattleState.GameOver, true), (Offer, BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
    }

    /// <summary>His last shots are still flying when he falls.</summary>
    [Fact]
    public void Whoever_takes_the_last_boss_with_him_has_won_and_is_offered_nothing()
    {
        Enter(2, diamonds: 100, cocoa: 1);
        // With the counter beyond the last wave, the resumed battle goes straight to its boss.
        GameDataHub.Battle.Counters.WaveIndex = int.MaxValue;
        BattleManager.Leave();
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.Handler!.EnterGame();
        StepUntil(static () => BattleManager.BossFight.GetBossHpInfo() != null);
        Hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
        Steps(60);
        // Only 60 steps after the blow he is still falling, so the boss dies before an offer could
        // come up.
        foreach (var boss in BattleWorld.World.All.With<CBoss, CDestroy>()) BattleWorld.World.Get<CDestroy>(boss).Destroy = true;
        Steps(60 * 6);
        Assert.Equal((null, BattleState.GameOver, true), (Offer, BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
    }

    void Enter(uint chapter, int diamonds, int cocoa)
    {
        Prepare(player =>
        {
            player.Mission.MissionId = chapter;
            player.Currency.Diamonds = (uint)diamonds;
            // Cocoa gets a row of its own with the next free row number; without cocoa there is no
            // row at all rather than one with a count of 0.
            if (cocoa > 0) player.Items.Add(new ItemDto { RowId = ++player.LastRowId, ItemId = Cocoa, Count = (uint)cocoa });
        });
        GameDataHub.Mode.SetMode(GameMode.MainMission, (int)chapter, isResume: false);
        BrimwoldNetwork.DoGameStart();
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(60);
        BattleManager.WaveManager!.SetStopFlushState(true);
    }

    /// <summary>Until he lies there. He falls slowly.</summary>
    static void Fall()
    {
        Hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
        // Fails here if the blow was refused, for instance because he is still protected, instead
        // of later at a missing dialog.
        Assert.True(Hero.IsDead);
        Steps(130);
    }
}
