/*
 * Drives the settings window, the gift code window, the player's pass, the renaming window and the
 * consent window through their buttons, after a login made in the constructor. Tests open a window
 * by its id through Open, which hands over to Window to fetch it with its type, then press buttons
 * by calling onClick directly. Results are read from the controls, from stored preferences and
 * from the tips gathered in _tips. The receiver for those tips is added before the login, so a tip
 * raised during login would be counted too.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The settings, the player's pass and what they open, with their real templates.</summary>
[Collection("Game")]
public sealed class SettingsTests : NetTest
{
    readonly List<string?> _tips = [];

    public SettingsTests()
    {
        GameTemplates.Register();
        App.Update += static () => QevGame.UI.LateUpdate(Time.Delta);
        new Node("Sound").Add<SoundManager>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _tips.Add(tip.GetString(0)));
        LogIn();
    }

    /// <summary>
    /// The expected string lists the labels of the visible buttons in the fixed order contact,
    /// code, exit, quit. "code quit" therefore means that contact and exit are hidden, and a button
    /// too many fails as surely as one missing.
    /// </summary>
    [Theory]
    [InlineData(EnumPlatformType.CHANNEL_OFFICAL, "contact exit")]
    [InlineData(EnumPlatformType.CHANNEL_HUAWEI, "code quit")]
    [InlineData(EnumPlatformType.CHANNEL_YYB, "code exit")]
    [InlineData(EnumPlatformType.CHANNEL_ANDROID_OFFICAL_KS, "code exit")]
    public void Each_channel_has_its_own_ways_out(EnumPlatformType channel, string shown)
    {
        // The platform has to be replaced before the window opens, since the buttons are checked
        // straight after opening with no step between.
        PlatformHelper.Platform = new Channel(channel);
        var window = Open<SettingPanelCtrl_CN>(WindowID.SettingUIPanel);
        var buttons = new[] { (window.ButtonContact, "contact"), (window.ButtonCode, "code"), (window.ButtonExit, "exit"), (window.ButtonQuit, "quit") };
        Assert.Equal(shown, string.Join(' ', buttons.Where(button => button.Item1.Node.ActiveInTree).Select(button => button.Item2)));
    }

    [Fact]
    public void What_was_switched_off_elsewhere_is_off_here()
    {
        Open<SettingPanelCtrl_CN>(WindowID.SettingUIPanel);
        // The window has been built once before the music goes off, so the second opening proves
        // that the rows are read again and not kept from the first. Sound stays on to show that
        // the two switches are separate.
        QevGame.UI.CloseUI(WindowID.SettingUIPanel);
        SoundManager.Instance!.SetMusicEnable(false);
        var rows = Open<SettingPanelCtrl_CN>(WindowID.SettingUIPanel);
        Assert.Equal((false, true), (rows.MusicBtn.IsSettingEnable, rows.SoundBtn.IsSettingEnable));
    }

    [Fact]
    public void A_gift_code_is_answered_truly()
    {
        // Nothing is typed before the button is pressed. The answer must be exactly one tip, and
        // the window must be gone right after the click.
        Open<PopCodeUIPanel>(WindowID.NewSpringLabourPanel).ButtonSure.onClick!();
        Assert.Equal([MultiLanguageAssistant.GetLanguage("Tips_GetCodeReward")], _tips);
        Assert.False(QevGame.UI.TryGetUI(WindowID.NewSpringLabourPanel, out _));
    }

    [Fact]
    public void The_player_is_who_he_likes_until_somebody_else_plays()
    {
        var pass = Open<PersonalSettingsPanel>(WindowID.PersonalSettingsPanel);
        string nameless = pass.NameText.Value;
        // The spaces around the name must be trimmed: "  Lamplighter " is shown as "Lamplighter".
        Rename("  Lamplighter ");
        PlayerPrefsManager.Portrait = PlayerPrefsManager.PortraitFrame = 5100002;
        Assert.Equal("Lamplighter", pass.NameText.Value);
        Assert.False(QevGame.UI.TryGetUI(WindowID.ReviseNameUIPanel, out _));
        ulong id = User.Account.UserId;
        // Name, portrait and frame belong to the user id. Under id + 1 they read as an empty name
        // and the defaults, although they were just set for the first id.
        User.Account.UserId = id + 1;
        Assert.Equal(("", Const.Portrait.PortraitDefaultId, Const.Portrait.PortraitFrameDefaultId), (PlayerPrefsManager.PlayerName, PlayerPrefsManager.Portrait, PlayerPrefsManager.PortraitFrame));
        User.Account.UserId = id;
        // A name of nothing but spaces trims to empty, and the pass falls back to the text it
        // showed before any renaming.
        Rename(" ");
        Assert.Equal(nameless, pass.NameText.Value);

        void Rename(string name)
        {
            pass.ReviseButton.onClick!();
            var window = Window<ReviseNameUIPanel>(WindowID.ReviseNameUIPanel);
            window.Name.Value = name;
            window.SureButton.onClick!();
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(50, true)]
    public void A_new_name_may_have_a_price(int cost, bool shown)
    {
        string? asked = null;
        // This callback only records the name, and the window stays open afterwards. Closing is
        // thus up to whoever asked for the name, as the pass does in the test above.
        var window = Open<ReviseNameUIPanel>(WindowID.ReviseNameUIPanel, new ReviseNameParam("Bob", name => asked = name, cost));
        Assert.Equal((shown, !shown), (window.GoldText.Node.Active, window.TipsText.Node.Active));
        window.SureButton.onClick!();
        Assert.Equal("Bob", asked);
        Assert.True(QevGame.UI.TryGetUI(WindowID.ReviseNameUIPanel, out _));
    }

    [Fact]
    public void Where_the_law_wants_it_he_agrees_before_anything_else_and_once()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        LoginActivityManager.Instance.IsShown = true;
        // The consent switch must be on before the main screen opens, because the windows that
        // follow it are queued from there.
        QuarnCloudConfigManager.Instance.config.IfShowGDPR = true;
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.AskGDPRUIPanel, out _));
        Steps(2);
        Window<AskGDPRUIPanel>(WindowID.AskGDPRUIPanel).Consent.AgreeBtn.onClick!();
        // Waiting for quiet proves that agreeing lets the queue run to its end. If consent were
        // asked again, the queue would not come to rest.
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        Assert.True(PlayerPrefsManager.Instance.IfShowGdpr.Value);
    }

    static T Open<T>(WindowID id, object? data = null) where T : UIBase
    {
        QevGame.UI.OpenUI(id, data);
        return Window<T>(id);
    }

    /// <summary>
    /// A closed window throws with its id, which tells more than a null reference in the test
    /// would.
    /// </summary>
    static T Window<T>(WindowID id) where T : UIBase => QevGame.UI.TryGetUI(id, out var window) ? (T)window : throw new InvalidOperationException($"{id} is closed");

    sealed class Channel(EnumPlatformType type) : StandalonePlatform
    {
        public override EnumPlatformType GetCurrentPlatform() => type;
    }
}
