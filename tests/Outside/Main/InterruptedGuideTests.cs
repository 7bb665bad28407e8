/*
 * Leads a new player through the whole guide and stops the game at each step the first time it is
 * shown. The test loops: if a step is visible it either restarts the game or does what the step
 * asks, and if the guide is idle PlayOn brings the game to where the next step can begin. Progress
 * has to survive in what the server and the settings keep, since Begin stops the game and enters
 * it anew. The loop ends when the groups of the guide table are learned.
 */
using Brimwold.Server.State;
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>A new player whose game ends at each step of the guide, as soon as he is shown it. The next time he does the step.</summary>
[Collection("Game")]
public sealed class InterruptedGuideTests : StartTest
{
    const int FirstWalk = 1, FirstCards = 2;

    /// <summary>
    /// The steps at which the game was already ended. Add returns false on the second sight of a
    /// step, and that is the sign to do it instead of ending again.
    /// </summary>
    readonly HashSet<int> _ended = [];
    bool _isRich;

    /// <summary>
    /// Bit 0 is set, so group 0 counts as learned from the start.
    /// </summary>
    public InterruptedGuideTests() => NewPlayer = """{"guideMask": 1}""";

    static GuideManager Guide => GuideManager.Instance;
    static bool IsShown => QevGame.UI.TryGetUI(WindowID.GuideFirstBattleUIPanel, out _) || Scene.All<GuideAdditionalUI>().Any(static overlay => overlay.Node.Active);

    [Fact]
    public void He_gets_on_wherever_the_game_ends()
    {
        Begin();
        var steps = CsvAssistant.GetguideCsv().GetTable();
        for (int tries = 0; !steps.TrueForAll(step => Guide.IsGuideOver(step.guideGroup)); tries++)
        {
            // The bound turns a guide that is stuck into a failure that tells where it stands,
            // instead of an endless loop.
            Assert.True(tries < 1000, $"ended at {string.Join(' ', _ended)}; now at {Guide.CurGuide?.ID}, {Phase}, {string.Join(' ', QevGame.UI.GetOpenIds())}");
            Step(20);
            if (Guide.CurGuide is { } step && IsShown)
            {
                if (_ended.Add(step.ID)) Begin();
                else Do(step);
            }
            else if (!Guide.IsGuiding) PlayOn();
        }
        Assert.Equal(steps.Select(static step => step.id).Order(), _ended.Order());
    }

    void Begin()
    {
        App.Stop();
        Start();
        Enter();
    }

    static void Do(GuideData step)
    {
        // The two groups of the first battle are answered by keys; the others name a target whose
        // centre is touched.
        if (step.Group == FirstWalk) Strike(Key.D);
        else if (step.Group == FirstCards) Strike(Key.Pad0);
        else
        {
            var place = GameUtils.GetWorldRect(Guide.GetTarget(step.GuideTargetName)!.Box!).Center;
            Input.PointerDown(1, place);
            Step(2);
            Input.PointerUp(1, place);
        }
    }

    /// <summary>To where the guide has something to show again.</summary>
    void PlayOn()
    {
        bool isInFirstBattle = !Guide.IsGuideOver(FirstCards);
        if (!isInFirstBattle && !_isRich)
        {
            _isRich = true;
            // The server is changed behind the running game, so the game has to begin anew to see
            // it. The flag is set before, which keeps this to one time.
            Server.Change(GameDataHub.User.Account.UserId, Enrich).Wait();
            Begin();
        }
        else if (Scene.All<PopCommonUIPanelCtrl>() is [var question, ..]) (isInFirstBattle ? question.Button_Sure : question.Button_Cancel).Click();
        else if (Phase == GameLogicState.InGame)
        {
            // In the first battle a level-up is forced to bring on the lesson about the cards. A
            // later battle has nothing more to teach here and is left by a restart.
            if (isInFirstBattle) BattleManager.AddPendingLevelUp();
            else Begin();
        }
        else if (QevGame.UI.GetOpenIds().FirstOrDefault(static id => id is not (WindowID.MainUIPanel or WindowID.Currency or WindowID.TransitionUI)) is > 0 and var news) QevGame.UI.CloseUI(news);
        // One lesson is enough for a visit.
        else if (MainUIPopSequence.IsQuiet && MainUIPopSequence.HasLearned) Begin();
        else if (MainUIPopSequence.IsQuiet && QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen))
        {
            // He looks around.
            QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (((MainUIPanel)screen).GetCurrentPage() + 1) % (int)MainPageType.eEnd);
            QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        }
    }

    /// <summary>Two chapters later.</summary>
    static void Enrich(Player player)
    {
        player.Mission.MissionId = 3;
        player.SystemMask = long.MaxValue;
        player.Currency.Coins = 1000;
        player.Equipment.Add(new EquipmentDto { RowId = 1000, EquipId = 3010401, Level = 1 });
        player.Items.Add(new ItemDto { RowId = 1001, ItemId = 6, Count = 1 });
        // It equals the highest row given out above, so that new rows do not take a number in use.
        player.LastRowId = 1001;
    }

    static void Strike(Key key)
    {
        Input.KeyDown(key);
        // The key stays down for two steps, so that the game has frames in which to see it.
        Step(2);
        Input.KeyUp(key);
    }
}
