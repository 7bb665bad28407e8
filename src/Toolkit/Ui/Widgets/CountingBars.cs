using Brimwold.UI;

namespace Brimwold;

/// <summary>Bars that count while one looks.</summary>
public static class CountingBars
{
    extension(ProgressTextCtrl text)
    {
        /// <summary>Changes what is written, while the bar stays where it is and nobody hears of it.</summary>
        public int currentcount
        {
            get => text._current;
            set
            {
                if (value < 0) return;
                text._current = value;
                text.SetText($"{value}/{text.max}");
            }
        }

        /// <summary>Counts one by one, in the given time or faster, also while the game is paused.</summary>
        /// <param name="onFinish">Comes one step before the last number.</param>
        /// <returns>Ends with the count.</returns>
        public Sequence PlayCount(int target, float duration, Action? onFinish = null)
        {
            const float longestStep = .15f, swellTime = .15f, swollen = 1.4f;
            int steps = Math.Abs(target - text.current);
            float step = Math.Clamp(duration / Math.Max(steps, 1), 0, longestStep);
            text.PlayTextScale(swollen, swellTime);
            Tween.Int(() => text.current, value =>
            {
                if (value != text.current) text.current = value;
            }, target, step * steps).Unscaled().WithTarget(text);
            return Sequence.Of(text).Unscaled().Wait(step * Math.Max(steps - 1, 0)).Call(() =>
            {
                onFinish?.Invoke();
                text.PlayTextScale(1, swellTime);
            }).Wait(step);
        }

        public void PlayTextScale(float scale, float duration)
        {
            if (text.Text.Alive()) text.Text.Node.ScaleTo(scale, duration).Unscaled();
        }

        /// <summary>Moves the bar alone.</summary>
        public void PlayPercent(float target, float duration) => Tween.Float(() => text.Value, value => text.Value = value, target, duration).Unscaled().WithTarget(text);
    }
}
