using System.IO.Enumeration;
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>
/// The player of a tour: one finger, a keyboard and a camera. What he looks for may take a while to come; only then it counts as missing.
/// </summary>
/// <param name="errors">What the log has told since before the game began: an error fails the line that is played.</param>
/// <param name="save">Writes the screen as a picture of that name.</param>
/// <param name="restart">Ends the game and starts it with the same data, and with this in place of the start panel.</param>
/// <param name="update">Makes one update of the game.</param>
/// <param name="resize">Gives the window another size.</param>
public sealed class TourPlayer(ErrorWatch errors, Action<string> save, Action<Action?>? restart = null, Action? update = null, Action<int, int>? resize = null)
{
    const float Patience = 10, NewsPatience = 60, LongPatience = 600, DragTime = .4f;

    /// <summary>By these close the windows that come by themselves. The last one gives up a battle that was cut off.</summary>
    static readonly string[] Closers = ["Button_Close", "ButtonClose", "CloseBtn", "PopListCommonUIPanel/Button_Cancel"];

    readonly Action _update = update ?? (static () => App.Step());
    Vector2? _finger;
    float _lifted;

    public ErrorWatch Errors => errors;

    public void Resize(int width, int height) => resize?.Invoke(width, height);

    public void Tap(Spot spot)
    {
        Press(spot);
        Release();
        // Only then a button acts.
        Wait(ButtonCtrl.ClickDelay * Time.Step);
    }

    /// <summary>The first of them that can be touched, again and again, however long it takes until the other comes.</summary>
    public void TapUntil(List<Spot> spots, string name) => Until(() =>
    {
        if (TourSight.Find(name) != null) return true;
        int next = spots.FindIndex(static spot => spot.Name == null || TourSight.CanTouch(spot.Name));
        if (next >= 0) Tap(spots[next]);
        return false;
    }, () => $"there is no {name} on the screen", LongPatience, pause: Group.Glance);

    /// <summary>Signs in, and closes all that greets him, until nothing lies over the main screen.</summary>
    public void Enter()
    {
        WaitFor("buttonEnter");
        WaitForNo("splash");
        // The story would lead somebody new into his first battle.
        VideoPanel.IsSeen = true;
        if (!SdkRelay.IsUserAgreeUserAgreement) Tap(new("mToggle"));
        Tap(new("buttonEnter"));
        CloseAll();
    }

    /// <summary>Back from the result of a battle, as after signing in.</summary>
    public void GoHome()
    {
        Tap(new("ButtonBack"));
        WaitFor(nameof(WindowID.MainUIPanel));
        CloseAll();
    }

    void CloseAll()
    {
        Until(() =>
        {
            if (MainUIPopSequence.IsQuiet) return true;
            if (Array.Find(Closers, TourSight.CanTouch) is { } closer) Tap(new(closer));
            // The greeting closes when somebody taps beside it.
            else if (TourSight.CanTouch("LoginActivityPanel/gotoBtn")) Tap(new(null, new(540, 200)));
            return false;
        }, () => $"{Canvases.Touched(new(540, 960))} still lies over the main screen", NewsPatience, Group.Glance);
    }

    public void Press(Spot spot)
    {
        if (spot.Name is { } name) WaitToTouch(name);
        Until(() => !TourSight.Glides(Find(spot)), () => "the list still moves");
        // A second tap in less than a glance would mean what the first one did, or what has gone since.
        while (Time.UnscaledNow - _lifted is >= 0 and < Group.Glance || Group.HasNews) Step();
        _finger = Find(spot);
        Input.PointerDown(Input.Mouse, _finger.Value);
        Step();
    }

    /// <summary>Glides there, as a hand does.</summary>
    public void Move(Spot spot)
    {
        var from = _finger ?? throw new TourException("nothing is pressed");
        var to = Find(spot);
        int steps = Steps(DragTime);
        for (int i = 1; i <= steps; i++)
        {
            _finger = Vector2.Lerp(from, to, i / (float)steps);
            Input.PointerMove(Input.Mouse, _finger.Value);
            Step();
        }
    }

    public void Release()
    {
        Input.PointerUp(Input.Mouse, _finger ?? throw new TourException("nothing is pressed"));
        _finger = null;
        _lifted = Time.UnscaledNow;
        Step();
    }

    public void Drag(Spot from, Spot to)
    {
        Press(from);
        Move(to);
        Release();
    }

    public void Strike(Key key)
    {
        Input.KeyDown(key);
        Step();
        Input.KeyUp(key);
        Step();
    }

    public void Type(string text)
    {
        if (InputField.Focused == null) throw new TourException("no field takes what is typed: tap one");
        Input.Typed(text);
        Step();
    }

    /// <summary>All that is on the screen changes too, as from the settings.</summary>
    public void Speak(string language)
    {
        Texts.Language = language;
        QevGame.Event.PushEvent(EventType.Global_LanguageUpdate);
        Step();
    }

    /// <summary>Types the digits that stand somewhere else, such as a code.</summary>
    public void Copy(string name)
    {
        WaitFor(name);
        Type(string.Concat(TourSight.Read(name).Where(char.IsAsciiDigit)));
    }

    public void Wait(float seconds)
    {
        for (int i = Steps(seconds); i > 0; i--) Step();
    }

    public void WaitFor(string name) => Until(() => TourSight.Find(name) != null, () => $"there is no {name} on the screen");

    /// <summary>Until a finger would reach it.</summary>
    public void WaitToTouch(string name)
    {
        WaitFor(name);
        Until(() => TourSight.CanTouch(name), () => $"{Canvases.Touched(Find(new(name)))?.Name ?? "nothing"} gets the touch");
    }

    public void WaitForNo(string name) => Until(() => TourSight.Find(name) == null, () => $"{name} is still there");

    /// <param name="what">A word for what is looked for.</param>
    public void WaitForSight(Func<bool> isInSight, string what) => Until(isInSight, () => $"there is no {what} in sight");

    /// <summary>* in the text stands for anything.</summary>
    public void Expect(string name, string text)
    {
        WaitFor(name);
        Until(() => FileSystemName.MatchesSimpleExpression(text, TourSight.Read(name), ignoreCase: false), () => $"it reads \"{TourSight.Read(name)}\"");
    }

    /// <summary>Leaves the game and opens a template alone.</summary>
    public void Show(string template)
    {
        Scene.Change();
        try { Preview.Open(Preview.Find(Assets.Files!, template)); }
        catch (ArgumentException e) { throw new TourException(e.Message); }
        Step();
    }

    public void Restart(Action? begin = null) => restart?.Invoke(begin);

    public void Picture(string name) => save(name);

    /// <summary>A picture in each language: NAME_EN, NAME_FRA …</summary>
    public void PictureAll(string name)
    {
        string before = Texts.Language;
        foreach (var language in LanguageManager.LanguageInfos.Values)
        {
            Speak(language.Column);
            Picture($"{name}_{language.Column}");
        }
        Speak(before);
    }

    /// <summary>A picture every tenth of a second: NAME01, NAME02 …</summary>
    public void Film(string name, float seconds)
    {
        const float pause = .1f;
        for (int i = 1; i <= MathF.Round(seconds / pause); i++)
        {
            Picture($"{name}{i:00}");
            Wait(pause);
        }
    }

    void Step()
    {
        HttpHosts.FinishAnswers();
        Pictures.FinishLoading();
        _update();
    }

    Vector2 Find(Spot spot)
    {
        if (spot.Name == null) return spot.Point;
        WaitFor(spot.Name);
        return TourSight.Middle(TourSight.Find(spot.Name)!);
    }

    /// <param name="pause">Seconds until he looks again.</param>
    void Until(Func<bool> condition, Func<string> complaint, float patience = Patience, float pause = Time.Step)
    {
        for (float left = patience; !condition(); left -= pause)
        {
            if (left <= 0) throw new TourException(complaint());
            Wait(pause);
        }
    }

    static int Steps(float seconds) => (int)MathF.Round(seconds / Time.Step);
}
