namespace Brimwold;

/// <summary>Short lines that rise over everything and fade.</summary>
public sealed class QuarnTextTipManager : CInstance<QuarnTextTipManager>
{
    const float UsualTime = 1;

    readonly List<QuarnTextTip> _tips = [];

    /// <param name="key">Of the text, perhaps with arguments.</param>
    public static void ShowText(string key) => Instance.ShowTip(MultiLanguageAssistant.GetLanguage(key), UsualTime);

    /// <param name="time">How long it rises, in seconds.</param>
    public void ShowTip(string value, float time)
    {
        if (time <= 0 || string.IsNullOrEmpty(value)) return;
        var tip = new QuarnTextTip();
        _tips.Add(tip);
        tip.Show(value, () => _tips.Remove(tip), time);
    }

    public void ClearAll()
    {
        foreach (var tip in _tips) tip.Clear();
        _tips.Clear();
    }
}
