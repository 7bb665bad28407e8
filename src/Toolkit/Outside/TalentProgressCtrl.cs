namespace Brimwold;

/// <summary>A bar that grows upwards. Its foot lights up as soon as there is anything to show.</summary>
public sealed class TalentProgressCtrl : Component
{
    public Box ProgressBg = null!, ProgressFg = null!;
    public Node BottomFg = null!;
    public Curve ProgressUpCurve = null!;

    public float ProgressLength { get; private set; } = 1280;

    /// <summary>Of its length.</summary>
    public float CurrentProgress { get; private set; }

    public void InitProgress(float length, float progress)
    {
        SetLength(length);
        SetProgress(progress);
    }

    public void SetLength(float length) => ProgressBg.Height = ProgressLength = length;

    public void SetProgress(float value)
    {
        CurrentProgress = Math.Max(value, 0);
        ProgressFg.Height = ProgressLength * CurrentProgress;
        BottomFg.Active = CurrentProgress > 0;
    }

    /// <param name="duration">In seconds; a new one takes the place of one that still runs.</param>
    public void PlayProgressUp(float target, float duration, Action? onFinish = null)
    {
        StopRoutines();
        StartRoutine(Grow(CurrentProgress, target, duration, onFinish));
    }

    IEnumerator<Wait> Grow(float from, float to, float duration, Action? onFinish)
    {
        for (float time = 0; time < duration; time += Time.Delta)
        {
            SetProgress(from + (to - from) * Math.Clamp(ProgressUpCurve.At(time / duration), 0, 1));
            yield return Wait.Frame;
        }
        SetProgress(to);
        onFinish?.Invoke();
    }
}
