/*
 * Opens the windows from templates and keeps their texts in step with the battle's Clock and
 * Score. Wake finds the parts and hands the hero's Steering to the stick. After that Update polls
 * time, kills, gold and experience, while the level changes only through the LevelUp event.
 */
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The windows over the battle: level, clock, what was earned, and the stick.</summary>
sealed class Hud(Battle battle) : Component
{
    const int StickOrder = 1, PauseOrder = 2, CountersOrder = 3;

    Image _experience = null!;
    Text _level = null!, _clock = null!, _kills = null!, _gold = null!;
    Animator? _levelEffects;
    Effect? _sparkle;
    /// <summary>
    /// No real value is -1, so the first Update writes each text even when it is zero.
    /// </summary>
    int _seconds = -1, _shownKills = -1, _shownGold = -1;

    protected override void Wake()
    {
        var stick = Open("Window/Joystick", StickOrder);
        stick.FindBelow("Joy")?.Add(new Stick(battle.Hero.Steering));
        var counters = Open("Window/InGameBattle", CountersOrder);
        _clock = Find<Text>(counters, "Text_Time");
        _kills = Find<Text>(counters, "Text_EnemyKill");
        _gold = Find<Text>(counters, "Text_Gold");
        var sheet = Open("Common/pop_mask", PauseOrder);
        sheet.Active = false;
        // The pause sheet starts hidden and is handed to Pause, which sits on the button's own
        // node because it looks for the Button there.
        if (counters.FindBelow("ButtonPause")?.Get<Button>() is { } pause) pause.Node.Add(new Pause(sheet));
        var bar = Open("Window/InGameExpBar", CountersOrder);
        _experience = Find<Image>(bar, "FillImageSlicedFilled");
        _level = Find<Text>(bar, "Text_Level");
        _levelEffects = bar.GetBelow<Animator>();
        battle.Score.LevelUp += ShowLevel;
        _sparkle = bar.GetBelow<Effect>();
        _sparkle?.Stop(clear: true);
        // LevelUp tells only of later changes, so the first level is written by hand.
        ShowLevel();
    }

    protected override void Update()
    {
        var score = battle.Score;
        // Without the cast this would be a division of whole numbers if both are integers, and the
        // bar would stay empty until full.
        _experience.Amount = score.Experience / (float)score.Needed;
        // Text is built only when the whole second changes: 125.7 becomes 125 and reads 02:05.
        if (Changed(ref _seconds, (int)battle.Clock)) _clock.Value = $"{_seconds / 60:00}:{_seconds % 60:00}";
        if (Changed(ref _shownKills, score.Kills)) _kills.Value = $"{score.Kills}";
        if (Changed(ref _shownGold, score.Gold)) _gold.Value = $"{score.Gold}";
    }

    void ShowLevel()
    {
        _level.Value = $"{battle.Score.Level}";
        // At level 1 nothing has been gained yet, so the number appears without effects.
        if (battle.Score.Level == 1) return;
        _levelEffects?.Play("Full");
        _sparkle?.Play();
    }

    static bool Changed(ref int shown, int value)
    {
        if (shown == value) return false;
        shown = value;
        return true;
    }

    /// <summary>A window that lacks something goes on without it: then nobody sees what this one shows.</summary>
    static T Find<T>(Node window, string name) where T : Component, new() => window.FindBelow(name)?.Get<T>() ?? new T();

    /// <summary>
    /// If the template is missing, the bare screen is returned, and Find then supplies parts that
    /// stand on no node.
    /// </summary>
    Node Open(string template, int order)
    {
        var screen = new Node(template, Node);
        screen.Add<Box>();
        screen.Add<Canvas>().Order = order;
        return Assets.Load<Template>("UI/" + template)?.Create(screen) ?? screen;
    }
}
