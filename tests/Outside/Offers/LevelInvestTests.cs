/*
 * Buys the level savings and collects from them against the test server, for a player of level 12
 * in mission 3. The manager keeps whether they are bought and which rewards are taken, the window
 * lists the rewards, and the button on the main screen shows a red sign when one can be collected.
 * Tests change the server's player and log in again, or replace Way to make requests fail, and
 * then compare manager and button.
 */
namespace Brimwold.Game.Tests;

/// <summary>The level savings, with the server that pays them.</summary>
[Collection("Game")]
public sealed class LevelInvestTests : TillTest
{
    public LevelInvestTests()
    {
        Prepare(static player => (player.Level.Level, player.Mission) = (12, new() { MissionId = 3 }));
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(3);
    }

    static LevelInvestManager Savings => LevelInvestManager.Instance;
    static IEnumerable<int> Levels => Savings.Rewards.Select(reward => reward.Level);
    /// <summary>
    /// Single also guards against a second copy of the button on the screen.
    /// </summary>
    static MainUILevelInvestBtnCtrl Button => Scene.All<MainUILevelInvestBtnCtrl>().Single();

    [Fact]
    public void Bought_once_they_pay_at_each_level_once()
    {
        Button.LvInvestBtn.onClick!();
        var window = Window<LevelInvestPanelCtrl>(WindowID.LevelInvestPanel);
        Steps(2);
        var tips = new List<string?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => tips.Add(tip.GetString(0)));
        // Collecting before buying must be refused with one tip.
        Row(0).ConfirmBtn.onClick!();
        Assert.Equal([MultiLanguageAssistant.GetLanguage("LevelInvestNotPurchasedWarning")], tips);

        Pay(window.PurchaseBtn);
        StepUntil(() => window.PurchasedRoot.Active);
        // One sign is enough for two rewards: at level 12 both 5 and 10 can be collected.
        Assert.Equal((false, 1), (window.PurchaseBtn.Node.Active, Button.RedNode.Value));
        int diamonds = User.Info.Diamond;
        foreach (int level in new[] { 5, 10 })
        {
            Assert.Equal(level, Levels.First());
            // A click while a request is still on its way could be lost, so the test waits for the
            // line to be free.
            StepUntil(static () => !IsWaiting);
            Row(0).ConfirmBtn.onClick!();
            // CloseUI is tried at each step until it succeeds, which waits for the reward window
            // and closes it in one go.
            StepUntil(static () => QevGame.UI.CloseUI(WindowID.CommonRewardUIPanel));
        }
        // Collected rewards move to the end, so the first row is always the next to collect. After
        // 5 and 10 it is 15, with progress "12/15".
        Assert.Equal([15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 5, 10], Levels);
        Assert.Equal((diamonds + 250, 0, "12/15"), (User.Info.Diamond, Button.RedNode.Value, Row(0).ProgressText.Value));
        Compare();
        Assert.Empty(Errors);

        // The row is looked up anew for each use, because the list changes its order after a
        // reward is taken.
        LevelInvestRewardOneCtrl Row(int row) => window.TaskRoot.RowView(row)!.Get<LevelInvestRewardOneCtrl>()!;
    }

    [Fact]
    public void What_is_known_holds_while_the_server_is_silent()
    {
        // A log of 2 marks the reward of level 5 as taken: it is last in the list, and level 10
        // still calls for the red sign.
        Change(static player => (player.Spending.Ever[5001], player.FundLog) = (1, 2));
        LogIn();
        Assert.Equal((true, 5, 1), (Savings.IsBought, Levels.Last(), Button.RedNode.Value));
        // A null answer must leave the known state as it was.
        Savings.UpdateByDto(null);
        Way = static _ => throw new HttpRequestException("the game server is gone");
        bool answered = false;
        LevelInvestManager.RefreshServerData(() => answered = true);
        // Waiting first for the request to start and then for it to end makes sure that it really
        // failed before the checks. The callback is not called on failure.
        StepUntil(static () => IsWaiting);
        StepUntil(static () => !IsWaiting);
        Assert.Equal((false, true, 5), (answered, Savings.IsBought, Levels.Last()));
    }

    [Fact]
    public void A_new_level_that_pays_calls_as_soon_as_the_server_has_told_of_it()
    {
        // A log of 6 marks both 5 and 10 as taken, so at level 12 nothing is left to collect.
        Change(static player => (player.Spending.Ever[5001], player.FundLog) = (1, 6));
        LogIn();
        Assert.Equal((true, 0), (Savings.IsBought, Button.RedNode.Value));
        // An answer that is lost is made up for when he looks at the buttons next.
        Way = static _ => throw new HttpRequestException("the game server is gone");
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(new() { AnswerNumber = ulong.MaxValue, UpdateUserLevel = new() { IsChange = true, UserLevel = new() { Level = 15 } } });
        Steps(120);
        // The new level alone does not light the sign. It needs the server's answer, which is lost
        // here.
        Assert.Equal(0, Button.RedNode.Value);
        // With failures over, refreshing the icons asks again, and the reward of level 15 lights
        // the sign.
        Way = static _ => null;
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        StepUntil(static () => Button.RedNode.Value == 1);
    }

    [Fact]
    public void Their_button_goes_with_the_last_reward()
    {
        var button = Button.Node;
        Assert.True(button.Active);
        // With every bit of the log set, no reward is left, and the button must go at once,
        // without a step.
        Savings.UpdateByDto(new() { IsBuy = true, Log = ulong.MaxValue });
        Assert.False(button.Active);
    }
}
