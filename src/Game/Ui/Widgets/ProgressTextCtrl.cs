namespace Brimwold.UI;

/// <summary>A bar that says how many there are of how many.</summary>
public sealed class ProgressTextCtrl : TipsProgressCtrl
{
    public QevText? Text;

    /// <summary>Hears the current number and the largest.</summary>
    public Action<int, int>? OnValueChanged;

    internal int _current;
    int _max = 10;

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

    public void SetText(string text)
    {
        if (Text.Alive()) Text.Value = text;
    }

    void Show()
    {
        Value = (float)_current / _max;
        SetText($"{_current}/{_max}");
    }
}
