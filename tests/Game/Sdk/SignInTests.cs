/*
 * Plays sign-ins on the start panel by pressing buttons by their names and stepping the game until
 * something can be seen. Begin starts the game under a clock set by hand and leads to the page
 * that asks who plays. From there Press, EnterPhone and Identify act as the player, while Answer
 * and ComeBack also queue a forged reply of the account service. What a test sets in Down, in the
 * server's switches or on the clock stays until it is set again, so an outage has to be ended
 * before a later try can succeed.
 */
using System.Text.Json.Nodes;
using Quarn.CNUser;
using Quarn.WebView;

namespace Brimwold.Game.Tests;

/// <summary>A player on the start panel, with the real account service.</summary>
[Collection("Game")]
public sealed class SignInTests : StartTest
{
    /// <summary>
    /// Digits seven to fourteen of an identity number are the date of birth. 20090601 gives
    /// seventeen years in December 2026 and eighteen from June 2027, so the tests with a minor hold
    /// only while the clock stands between.
    /// </summary>
    const string Phone = "13800002046", Adult = "11010519491231002X", SeventeenYearsOld = "440524200906010018", Name = "张三", Login = "user/login", Identity = "user/idcard/validate";

    /// <summary>How a sign-in can end without the player being in.</summary>
    static readonly Dictionary<string, Action<SignInTests>> Ends = new()
    {
        ["he closes the page"] = test => test.Press("close"),
        ["the page does not come"] = _ => Scene.All<PageView>().First().Load(BuildSettings.PagesUrl + "/nowhere"),
        ["he refuses"] = test => test.Press("qq", "Refuse"),
        ["he gives up"] = test => test.Press("qq", "Cancel"),
        ["the other service is busy"] = test =>
        {
            // The note has to be up before the button is pressed, so that the sign-in meets a
            // dialog that is already open.
            NoteDialog.Show("Tips_OK");
            test.Press("qq");
        },
        ["the proof of the other service is nonsense"] = test =>
        {
            // Neither Allow nor Refuse is pressed. The only answer is the one handed to the
            // bridge, which says Done but carries a text that is no proof.
            test.Press("qq");
            SdkRelay.Instance.PlatformBridge.Answer(SdkRelayDefine.EVENT_QQ_OAUTH_RESULT, SdkRelayDefine.Done, "boo");
        },
        ["nobody answers"] = test =>
        {
            // Set before the taps, so that the request that follows Allow finds nobody. The theory
            // ends the outage itself before its second try.
            test.Down = BuildSettings.AccountServerUrl;
            test.Press("qq", "Allow");
        },
        ["the disk is full"] = test =>
        {
            // The disk has to stay full until the error is on the screen, or the account might
            // still be saved. It is given room again at the end because the second try has to
            // save.
            test.Server.Switches.DiskFull = true;
            test.Press("qq", "Allow");
            StepUntil(() => Popups.errorPopup.Node.ActiveInTree);
            Assert.Equal("Disk_Failure", Popups.errorPopup.Detail.Key);
            test.Server.Switches.DiskFull = false;
        },
        ["the answer is nonsense"] = test => test.Answer(Login, "boo", "qq", "Allow"),
        ["the answer is empty"] = test => test.Answer(Login, """{"code":0}""", "qq", "Allow"),
        ["the answer has no data"] = test => test.Answer(Login, """{"code":0,"data":null}""", "qq", "Allow"),
        ["he is locked out"] = test => test.Answer(Login, """{"code":20009}""", "qq", "Allow"),
        ["the service is broken"] = test => test.Answer(Login, """{"code":30000}""", "qq", "Allow"),
        ["he does not show his age"] = test =>
        {
            // EnterPhone stops at the question for his age, so this cancels a sign-in whose phone
            // number is already proved.
            test.EnterPhone();
            test.Press("OnCancel");
        },
        ["nobody believes his age"] = test =>
        {
            // The number has the first seventeen digits of Adult, but ends in 1 where the check
            // character has to be X. The refusal shows as a notice inside the same popup.
            test.EnterPhone();
            test.Identify(Name, "110105194912310021");
            StepUntil(() => Popups.userIdentify.notice.Node.Active);
            Assert.Equal("Identity_Refused", Popups.userIdentify.notice.Key);
        },
        ["nobody can check his age"] = test =>
        {
            // The outage starts only after EnterPhone, because the code and the login by phone
            // need the account service too.
            test.EnterPhone();
            test.Down = BuildSettings.AccountServerUrl;
            test.Identify(Name, Adult);
        },
        ["he is too young for this hour"] = test =>
        {
            // The clock still stands at noon on a Wednesday, so the age is accepted and the hour
            // is what keeps him out.
            test.EnterPhone();
            test.Identify(Name, SeventeenYearsOld);
            StepUntil(() => Limits.underAgeNotGameTimePopup.Node.Active);
        },
        ["a child that is known comes too early"] = test =>
        {
            // validateIdentity 1 says that the age is known already, so the limit comes up without
            // the question for it.
            test.ComeBack("""{"code":0,"data":{"userId":"7","token":"t","validateIdentity":1,"addictLevel":2}}""");
            StepUntil(() => Limits.underAgeNotGameTimePopup.Node.Active);
        },
        ["he is known, but not his age"] = test =>
        {
            // Without validateIdentity in the answer the question for his age comes up, and
            // OnCancel closes it.
            test.ComeBack("""{"code":0,"data":{"userId":"7","token":"t"}}""");
            test.Press("OnCancel");
        },
        ["his hour is over"] = test =>
        {
            // A Friday at 20:10 passes the check of the hour that stops the other minors here.
            // What is left to refuse him is the 3600 of todayOnlineTime.
            test._clock.Now = new(2026, 12, 25, 20, 10, 0, TimeSpan.Zero);
            test.Answer(Login, """{"code":0,"data":{"userId":"7","token":"t","validateIdentity":1,"addictLevel":3,"todayOnlineTime":3600}}""", "qq", "Allow");
            StepUntil(() => Limits.underAgeNoTimeLeftPopup.Node.Active);
        },
    };

    readonly HandClock _clock = new() { Now = new(2026, 12, 23, 12, 0, 0, TimeSpan.Zero) };

    /// <summary>
    /// The cases are the keys, as a name can be shown and picked in a test run and a delegate
    /// cannot. A new entry in Ends becomes a case by itself.
    /// </summary>
    public static TheoryData<string> AllEnds => [.. Ends.Keys];

    protected override bool HasAccount => false;

    /// <summary>Whoever is seventeen stays so.</summary>
    protected override TimeProvider Clock => _clock;

    /// <summary>
    /// These three look up the instance at each use, so a test that stops and restarts the game
    /// asks the one that is there then.
    /// </summary>
    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static QuarnLoginPopupManager Popups => QuarnLoginPopupManager.Instance;
    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    /// <summary>
    /// Each end is followed by the same proof: the player gets back to a free start panel, is not
    /// signed in, and then comes in by the ordinary way.
    /// </summary>
    [Theory]
    [MemberData(nameof(AllEnds))]
    public void Whatever_happens_the_player_can_try_again(string end)
    {
        Begin();
        Ends[end](this);
        // What lies over the start panel can be left.
        StepUntil(() =>
        {
            // Back is held while an indicator turns, as there is nothing to leave yet. The last
            // Press in the condition has to come last: it acts, and only its false shows that
            // nothing was left to close.
            if (!IsWaiting) BackKey.Press();
            return Panel.buttonEnter.Node.ActiveInTree && !Popups.isPopupOn && !Limits.isPopupOn && !BackKey.Press();
        });
        // QuitAsked guards against one press of Back too many, which would ask to leave the game
        // itself.
        Assert.Equal((false, GameLogicState.Login, false), (App.QuitAsked, Phase, Accounts.IsLogin));

        // Some ends leave a server down. Without this the second try would fail for that reason
        // and prove nothing.
        Down = "";
        Panel.buttonEnter.Click();
        Press("qq", "Allow");
        StepUntil(IsIn);
    }

    [Fact]
    public void Who_is_known_is_asked_nothing_any_more()
    {
        Begin();
        Press("qq", "Allow");
        StepUntil(IsIn);
        // Taken before the stop, to be compared with the token of the second run. The same token
        // and no page on the screen show that the saved account was used.
        string token = Accounts.CurrentAccount!.AccessToken;
        App.Stop();
        Begin();
        StepUntil(IsIn);
        Assert.Equal(("早起鸟", token), (Accounts.CurrentAccount!.NickName, Accounts.CurrentAccount.AccessToken));
        Assert.Empty(Scene.All<PageView>());
    }

    [Fact]
    public void Who_takes_his_agreement_back_is_asked_for_it_again()
    {
        Begin();
        StepUntil(() => Scene.All<LoginPage>().Count > 0);
        Scene.All<LoginPage>().First().userAgreeChange.Value = false;
        Press("close");
        // One assertion for two places: it holds only if the toggle of the panel and the stored
        // agreement are both off.
        Assert.False(Panel.mToggle.Value || SdkRelay.IsUserAgreeUserAgreement);
        Panel.buttonEnter.Click();
        // An absence cannot be waited for, so thirty steps give the page time to come up wrongly.
        Steps(30);
        Assert.Empty(Scene.All<LoginPage>());
    }

    [Theory]
    [InlineData(UserAccount.ChannelQQ, "Allow")]
    [InlineData(UserAccount.ChannelTraditional, "")]
    [InlineData(UserAccount.ChannelTapTap, "qq Allow")]
    [InlineData(UserAccount.ChannelPhone, "qq Allow")]
    public void An_old_sign_in_is_made_anew_where_that_is_possible(string channel, string taps)
    {
        // The account is saved in Begin's prepare, which runs before SignIn, so the start panel
        // finds it as one left from an earlier day.
        Begin(() => FileSaveLoad.SaveAccount(new() { UID = "7", LoginChannel = channel, AccessToken = "old", AgeRange = UserAccount.AgeLevel.Adult }));
        if (channel == UserAccount.ChannelPhone) StepUntil(static () => Scene.All<Text>().Any(static tip => tip.Value == Texts.Get("Identity_Expired")));
        // The taps show how far the old sign-in still carries: QQ needs only Allow, the
        // traditional one nothing, the others start from the page. RemoveEmptyEntries matters for
        // the empty text, which would otherwise become a button without a name to wait for.
        Press(taps.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        StepUntil(IsIn);
    }

    /// <summary>The game server cannot be reached until he is in.</summary>
    [Theory]
    [InlineData(true, false, GameMode.Daily)]
    [InlineData(true, false, GameMode.MainMission)]
    [InlineData(true, true, GameMode.MainMission)]
    [InlineData(false, true, GameMode.MainMission)]
    public void Nobody_plays_in_the_name_of_the_last_player(bool signsOut, bool restarts, GameMode battle)
    {
        // The first player signs in with the game server up, so his data and his id are there to
        // be mixed up with those of the next.
        Begin();
        Press("qq", "Allow");
        StepUntil(IsOutside);
        ulong last = GameDataHub.User.Account.UserId;
        if (signsOut) AccountSteps.SignOut();
        // As after a sign-in that was refused.
        else Accounts.ClearCurrent();
        // From here the second player comes in without the game server, so nothing from there can
        // correct whose data the game holds.
        Down = BuildSettings.GameServerUrl;
        if (restarts)
        {
            App.Stop();
            Begin();
        }
        else
        {
            StepUntil(() => Phase == GameLogicState.Login);
            SignIn();
        }
        // The phone is another way in than the qq of the first player, so the account service sees
        // a different person.
        EnterPhone();
        Identify(Name, Adult);
        StepUntil(IsOutside);
        Down = "";
        bool done = false;
        // The first request after the outage has to log in as the new player. The server counts
        // its ids up, so last + 1 is he, while last would mean that the battle went to the player
        // before.
        NetworkManager.RequestMissionStart(battle, _ => done = true, error => Assert.Fail($"{error}"));
        StepUntil(() => done);
        Assert.Equal(last + 1, GameDataHub.User.Account.UserId);
    }

    /// <summary>The server would take him for somebody new, and give that one what was played.</summary>
    [Fact]
    public void What_is_on_its_way_logs_nobody_in_who_has_signed_out()
    {
        // Down before the start, so that he gets outside without the game server having heard of
        // him.
        Down = BuildSettings.GameServerUrl;
        Begin();
        Press("qq", "Allow");
        StepUntil(IsOutside);
        // This request cannot be delivered and is still open when he signs out. The long step
        // after the server's return gives it every chance to go out after all.
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, null);
        AccountSteps.SignOut();
        Down = "";
        Step(120);
        SignIn();
        Press("qq", "Allow");
        StepUntil(IsOutside);
        // A login made by the left-over request would have created a user of its own, and this
        // player would not be number 10001.
        Assert.Equal(10001UL, GameDataHub.User.Account.UserId);
    }

    [Fact]
    public void Who_is_taken_off_the_list_does_not_come_back()
    {
        // The same account is kept in two places, as the current one and in the history. Deleting
        // has to clear both, or the restart would offer it again.
        var old = new UserAccount { UID = "7", LoginChannel = UserAccount.ChannelPhone, AccessToken = "old" };
        Begin(() =>
        {
            FileSaveLoad.SaveAccount(old);
            Accounts.AccountHistory.SaveAccount(old);
        });
        Press("deleteRecord");
        App.Stop();
        Begin();
        StepUntil(() => Scene.All<LoginPage>().Any(page => page.phone.Node.ActiveInTree));
        Assert.False(Scene.All<LoginPage>().First().Known.Active);
    }

    [Fact]
    public void A_minor_reads_his_rules_before_he_comes_in()
    {
        // A Friday evening at 20:10, when a minor may play. At the clock's usual noon he would be
        // turned away before the rules.
        _clock.Now = new(2026, 12, 25, 20, 10, 0, TimeSpan.Zero);
        Begin();
        EnterPhone();
        Identify(Name, SeventeenYearsOld);
        StepUntil(() => Limits.antiAddictionRules.Node.Active);
        // Ten more steps show that he is held: the account is logged in, yet the phase stays at
        // Login until he confirms.
        Steps(10);
        Assert.Equal((GameLogicState.Login, true), (Phase, Accounts.IsLogin));
        Limits.antiAddictionRules.btn_sure.Click();
        StepUntil(IsIn);
    }

    [Fact]
    public void Each_step_of_a_new_player_is_told()
    {
        Begin();
        EnterPhone();
        // A blank name is refused on the spot and gives SUBMIT LOCALFAILED. The popup stays open,
        // so the next call can fill it again.
        Identify(" ", Adult);
        Identify(Name, Adult);
        StepUntil(IsIn);
        App.Stop();
        // Single also demands that the whole run went into one file. It is read after the stop,
        // when the game writes no more.
        var told = File.ReadAllLines(Directory.GetFiles(Path.Combine(Folder, "events")).Single()).Select(line => JsonNode.Parse(line)!);
        // A line is told by its name, or by its step where it has none, and then its result.
        // TrimEnd takes off the blank that a missing result leaves, as in SHOW.
        Assert.Equal(["CLICK SUCCESS", "code_send SUCCESS", "code_verify SUCCESS", "FINISH GET_DATA_SUCCESS", "SHOW", "register_finish", "SUBMIT LOCALFAILED", "SUBMIT SUCCESS", "FINISH SUCCESS", "FINISH SUCCESS"],
            told.Where(line => $"{line["event"]}" is "cnlogin_official" or "Verified" || $"{line["name"]}" == "register_finish").Select(line => $"{line["name"] ?? line["step"]} {line["result"]}".TrimEnd()));
        Assert.Contains(Logged, entry => entry.Text.Contains("RangerWarrper newUser", StringComparison.Ordinal));
    }

    /// <summary>Proofs and numbers stand in no file and in no log, whichever way the player takes.</summary>
    [Fact]
    public void What_is_secret_stays_secret()
    {
        var secrets = new List<string> { Phone, Adult, Name };
        Begin();
        QuarnCloudConfigManager.Instance.config.IfShowWeChat = true;
        // A wrong code first, so that the path of a failed login is searched for secrets too.
        EnterPhone(wrongCodeFirst: true);
        Identify(Name, Adult);
        // The empty way stands for the sign-in by phone that is already under way. The other two
        // begin anew, after the stop at the end of the round before.
        foreach (string way in new[] { "", "chat", "qq" })
        {
            if (way != "")
            {
                // Without this the saved account would sign in by itself and the page with the
                // buttons would not come.
                Accounts.ClearCurrent();
                Begin();
                QuarnCloudConfigManager.Instance.config.IfShowWeChat = true;
                Press(way, "Allow");
            }
            StepUntil(IsIn);
            secrets.Add(Accounts.CurrentAccount!.AccessToken);
            App.Stop();
        }
        Secrets.AssertHidden(secrets, Folder, Logged);
    }

    /// <summary>
    /// Loading counts as being in, so a test need not wait for the game behind it.
    /// </summary>
    static bool IsIn() => Phase is GameLogicState.StartLoading or GameLogicState.Outside;
    static bool IsWaiting => Popups.IsOpen(Popups.indicator) || Limits.indicator.Node.Active;

    /// <summary>Up to the page that asks who plays, or beyond it.</summary>
    void Begin(Action? prepare = null)
    {
        // The order matters: the clock is set before prepare saves anything, and both come before
        // SignIn, which already works with the saved account and the date.
        Start();
        Time.Clock = _clock;
        prepare?.Invoke();
        VideoPanel.IsSeen = true;
        SignIn();
    }

    void Answer(string path, string json, params string[] taps)
    {
        // The answer is queued before the taps, because the last of them sends the request that it
        // is meant for.
        Server.Switches.AnswerNext(path, json);
        Press(taps);
    }

    /// <summary>As somebody who has signed in on this computer before.</summary>
    /// <param name="answer">Of the account service.</param>
    void ComeBack(string answer)
    {
        // The page has to be closed first, as it came up while no account was saved. The click on
        // the panel then sends the saved one to the service, which gives the queued answer.
        Press("close");
        FileSaveLoad.SaveAccount(new() { UID = "7", LoginChannel = UserAccount.ChannelQQ, AccessToken = "t" });
        Server.Switches.AnswerNext(Login, answer);
        Panel.buttonEnter.Click();
    }

    /// <summary>By a code that comes to the phone, up to the question for his age.</summary>
    void EnterPhone(bool wrongCodeFirst = false)
    {
        Press("phone");
        var page = Scene.All<LoginPage>().First();
        page.Number.Value = Phone;
        Press("loginPhone");
        string code = TakeCode();
        if (wrongCodeFirst)
        {
            // A fixed wrong code could by chance be the right one, so 0000 gives way to 1111.
            page.Code.Value = code == "0000" ? "1111" : "0000";
            Press("loginPhoneVerify");
            StepUntil(() => page.Message.Node.Active);
            Assert.Equal("Login_WrongCode", page.Message.Key);
        }
        page.Code.Value = code;
        Press("loginPhoneVerify");
        StepUntil(() => Popups.userIdentify.Node.Active);
    }

    void Identify(string name, string number)
    {
        (Popups.userIdentify.nameInput.Value, Popups.userIdentify.idInput.Value) = (name, number);
        Press("btConfirm");
    }

    /// <summary>One after the other, each as soon as it is there.</summary>
    void Press(params string[] buttons)
    {
        foreach (string name in buttons)
        {
            ButtonCtrl? button = null;
            // Hidden and disabled buttons are passed over, so this also waits until a button can
            // be used. Of several with one name the last in the scene is taken.
            StepUntil(() => (button = Scene.All<ButtonCtrl>().LastOrDefault(shown => shown.Node.Name == name && shown.Node.ActiveInTree && shown.bEnable)) != null);
            button!.IfSkipClickValid = true;
            button.Click();
            // One step more than the click delay, so that the click has done its work before the
            // next button is looked for.
            Steps(ButtonCtrl.ClickDelay + 1);
        }
    }
}
