namespace Brimwold;

/// <summary>
/// The level of the player and how far he is to the next one. It can rise to what he has gained, level by level; nothing can be touched
/// while one is reached.
/// </summary>
public sealed class CurrencyLevelCtrl : Component
{
    const float SecondsPerBar = .35f, LevelUpPause = .2f, FinishPause = .1f, Moment = .00001f;

    public Text TextLevel = null!;
    public ProgressbarCtrl ProgressCtrl = null!;

    Routine? _rise;
    bool _reachesLevel, _maskHeld;

    public int CurrentLevel { get; private set; } = 1;

    /// <summary>0 to 1; always full at the highest level.</summary>
    public float CurrentPercent { get; private set; }

    /// <summary>It is on its way to what the player has gained.</summary>
    public bool IsRising => _rise is { IsOver: false };

    public void InitData(int level, float percent)
    {
        Stop();
        SetLevelDisplay(level, percent);
    }

    /// <summary>A goal below what is shown is reached at once.</summary>
    /// <param name="onLevelUp">Comes with each new level. It may pause the game: the bar waits.</param>
    public void UpdateToLevel(int nextLevel, float nextPercent, Action<int>? onLevelUp = null, Action? onFinish = null)
    {
        Stop();
        _rise = StartRoutine(Rise(Math.Min(nextLevel, GameUtils.User.GetMaxLevel()), nextPercent, onLevelUp, onFinish));
    }

    public void OnClose() => Stop();

    // While the game is paused somebody else waits for a touch.
    protected override void Update() => SetMask(_reachesLevel && Time.Scale > 0);

    void Stop()
    {
        _rise?.Stop();
        _reachesLevel = false;
        SetMask(false);
    }

    IEnumerator<Wait> Rise(int nextLevel, float nextPercent, Action<int>? onLevelUp, Action? onFinish)
    {
        for (; CurrentLevel < nextLevel; SetLevelDisplay(CurrentLevel + 1, 0))
        {
            _reachesLevel = true;
            for (var fill = Fill(1); fill.MoveNext();) yield return fill.Current;
            yield return Wait.Seconds(LevelUpPause);
            onLevelUp?.Invoke(CurrentLevel + 1);
            _reachesLevel = false;
            yield return Wait.Seconds(Moment);
        }
        if (CurrentLevel == nextLevel && nextPercent > CurrentPercent)
        {
            for (var fill = Fill(nextPercent); fill.MoveNext();) yield return fill.Current;
            yield return Wait.Seconds(FinishPause);
        }
        onFinish?.Invoke();
    }

    /// <summary>Quickly at first, since every step starts from what the last one has reached.</summary>
    IEnumerator<Wait> Fill(float target)
    {
        float duration = (target - CurrentPercent) * SecondsPerBar;
        for (float elapsed = 0; elapsed < duration;)
        {
            yield return Wait.Frame;
            if (Time.Scale == 0) continue;
            elapsed += Time.UnscaledDelta;
            SetLevelDisplay(CurrentLevel, float.Lerp(CurrentPercent, target, Math.Min(elapsed / duration, 1)));
        }
    }

    void SetLevelDisplay(int level, float percent)
    {
        int maxLevel = GameUtils.User.GetMaxLevel();
        CurrentLevel = Math.Clamp(level, 1, maxLevel);
        CurrentPercent = CurrentLevel == maxLevel ? 1 : Math.Clamp(percent, 0, 1);
        TextLevel.Value = $"{CurrentLevel}";
        (ProgressCtrl.MaxValue, ProgressCtrl.CurrentPercent) = (100, CurrentPercent);
    }

    void SetMask(bool held)
    {
        if (held == _maskHeld) return;
        _maskHeld = held;
        QevGame.UI.ShowMask(held);
    }
}
