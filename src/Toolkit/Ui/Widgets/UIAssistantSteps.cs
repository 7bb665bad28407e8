namespace Brimwold;

/// <summary>Small steps that begin with <see cref="UIAssistant"/>.</summary>
public static class UIAssistantSteps
{
    extension(UIAssistant)
    {
        public static void SetSizeDeltaX(Box rect, float x) => rect.Width = x;
        public static void SetSizeDeltaY(Box rect, float y) => rect.Height = y;
        public static void RebuildLayoutImmediately(Box rect) => rect.RebuildNow();

        /// <summary>A new, empty one that can be stopped by its id.</summary>
        /// <param name="unscaled">It goes on while the game is paused.</param>
        public static Sequence GetTweenSequence(string id, bool unscaled) => Sequence.Of().WithId(id).Unscaled(unscaled);

        /// <summary>The same for one that belongs to an object and ends with it.</summary>
        public static Sequence GetTweenSequence(object target, bool unscaled) => Sequence.Of(target).Unscaled(unscaled);

        public static Sequence DoSequencePopupScaleInsert(Sequence sequence, float time, Node trans, float start, float max) =>
            sequence.Insert(time, UIAssistant.Popup(trans, start, max));

        /// <summary>Like 1h1m1s; whole days are left out, and so is what is 0.</summary>
        public static string GetAbbrTime(long seconds)
        {
            var time = TimeSpan.FromSeconds(seconds);
            string text = (time.Hours > 0 ? $"{time.Hours}h" : "") + (time.Minutes > 0 ? $"{time.Minutes}m" : "") + (time.Seconds > 0 ? $"{time.Seconds}s" : "");
            return text == "" ? "0s" : text;
        }
    }
}
