/*
 * Gives reward tests the real windows over the loaded tables, with a clock that stands still.
 * Windows are driven by the engine's Update, so after opening or clicking, a test has to step the
 * engine for time to pass in them.
 */
namespace Brimwold.Game.Tests;

/// <summary>A player with the real windows, and without a server.</summary>
[Collection("Game")]
public abstract class RewardTest : ContentTest
{
    protected RewardTest()
    {
        Time.Clock = new HandClock();
        GameTemplates.Register();
        DataCenter.Instance.LoadAll();
        Windows.LoadPanelTable();
        App.Update += static () => Windows.OnUpdate(Time.Delta);
        Logged = [];
    }

    protected static UIManager Windows => UIManager.Instance;
    protected static GameDataUser User => GameDataHub.User;

    protected static T Open<T>(WindowID id, object? data = null) where T : UI.UIBase
    {
        Windows.OpenUI(id, data);
        return Find<T>(id)!;
    }

    /// <summary>
    /// Null if the window is not open; one of another class fails at the cast.
    /// </summary>
    protected static T? Find<T>(WindowID id) where T : UI.UIBase => Windows.TryGetUI(id, out var window) ? (T)window : null;

    /// <summary>And waits until the same button can be clicked again.</summary>
    protected static void Click(Button button)
    {
        button.Click();
        Wait(.5f);
    }

    /// <summary>
    /// Rounded up, with one step more as a margin.
    /// </summary>
    protected static void Wait(float seconds) => Steps((int)MathF.Ceiling(seconds / Time.Step) + 1);
}
