namespace Brimwold.UI;

/// <summary>A bar that says how many there are of how many, and can count up to a new number. It goes on while the game is paused.</summary>
public sealed class ProgressTextCtrl : TipsProgressCtrl
{
    const float LongestStep = .15f, SwellTime = .15f, Swollen = 1.4f;

    public QevText? Text;

    /// <summary>Hears the current number and the largest.</summary>
    public Action<int, int>? OnValueChanged;

    int _current, _max = 10;

    /// <summary>The text shows it as it is, also when it is more than the bar can hold.</summary>
    [NotKept]
    public int current
    {
        get => _current;
        set
        {
            _current = value;
            Show();
            OnValueChanged?.Invoke(_current, _max);
        }
    }

    /// <summary>At least 1; what is less is ignored.</summary>
    [NotKept]
    public int max
    {
        get => _max;
        set
        {
            if (value < 1) return;
            _max = value;
            Show();
        }
    }

    /// <summary>Changes what is written, while the bar stays where it is and nobody hears of it.</summary>
    [NotKept]
    public int currentcount
    {
        get => _current;
        set
        {
            if (value < 0) return;
            _current = value;
            ShowCount();
        }
    }

    public void SetText(string text)
    {
        if (Text.Alive()) Text.Value = text;
    }

    /// <summary>Counts one by one, in the given time or faster.</summary>
    /// <param name="onFinish">Comes one step before the last number.</param>
    /// <returns>Ends with the count.</returns>
    public Sequence PlayCount(int target, float duration, Action? onFinish = null)
    {
        int steps = Math.Abs(target - _current);
        float step = Math.Clamp(duration / Math.Max(steps, 1), 0, LongestStep);
        PlayTextScale(Swollen, SwellTime);
        Tween.Int(() => _current, CountTo, target, step * steps).Unscaled().WithTarget(this);
        return Sequence.Of(this).Unscaled().Wait(step * Math.Max(steps - 1, 0)).Call(() =>
        {
            onFinish?.Invoke();
            PlayTextScale(1, SwellTime);
        }).Wait(step);
    }

    public void PlayTextScale(float scale, float duration)
    {
        if (Text.Alive()) Text.Node.ScaleTo(scale, duration).Unscaled();
    }

    void CountTo(int value)
    {
        if (value != _current) current = value;
    }

    void Show()
    {
        Value = (float)_current / _max;
        ShowCount();
    }

    void ShowCount() => SetText($"{_current}/{_max}");
}
