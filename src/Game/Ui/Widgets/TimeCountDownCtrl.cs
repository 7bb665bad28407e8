namespace Brimwold.UI;

/// <summary>Shows how long something lasts that ends at a time of the server.</summary>
public sealed class TimeCountDownCtrl : Component
{
    public QevText TimeText = null!;

    /// <summary>Seconds from one look at the clock to the next.</summary>
    public float deltaCheckTime = .9f;

    /// <summary>Key of a text that has the time in its {0}; empty = the time alone.</summary>
    public string TimeCountDownLan = "";

    Routine? _run;

    /// <summary>Takes the place of the one before, whose end is not told then. It ends with its node, also when that is only hidden.</summary>
    /// <param name="endTime">In seconds of the server; 0 = there is no end, and nothing to show.</param>
    public void ShowTimeCountDown(long endTime, Action? onFinish = null)
    {
        StopTimeCountDown();
        if (endTime == 0) TimeText.Value = "";
        else _run = StartRoutine(CountDown(endTime, onFinish));
    }

    /// <summary>The text stays as it is.</summary>
    public void StopTimeCountDown() => _run?.Stop();

    protected override void Wake() => TimeText.Value = "";

    IEnumerator<Wait> CountDown(long endTime, Action? onFinish)
    {
        (long, string)? told = null;
        do
        {
            long left = Math.Max(Left(endTime), 0);
            var news = (left - left % SmallerUnit(left), Texts.Language);
            // No new text that reads like the old one.
            if (told != news) Show(left);
            told = news;
            yield return Wait.RealSeconds(deltaCheckTime);
        }
        while (Left(endTime) >= 0);
        TimeText.Value = "";
        yield return Wait.Frame;
        onFinish?.Invoke();
    }

    /// <summary>In seconds: the text tells two units.</summary>
    static long SmallerUnit(long seconds) => seconds >= 86400 ? 3600 : seconds >= 3600 ? 60 : 1;

    static long Left(long endTime) => endTime - GameUtils.TimeMgr.FakeServeUTC;

    void Show(long seconds)
    {
        var time = LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(seconds));
        TimeText.Value = TimeCountDownLan == "" ? time : MultiLanguageAssistant.GetLanguage(TimeCountDownLan, time);
    }
}
