namespace FC.Tool
{
    using System.Globalization;

    /// <summary>How long a frame takes, and how many there are in a second: in the upper left corner of its box.</summary>
    public class FPSDisplay : Text
    {
        /// <summary>Height of the letters, as a part of the screen.</summary>
        const float Part = .02f;

        /// <summary>Weight of the latest frame.</summary>
        const float Share = .1f;

        float _frame;

        protected override void Wake()
        {
            base.Wake();
            (Px, Wrap, Align, Color) = (Screen.Height * Part, false, Align.TopLeft, new(0, 0, .5f));
        }

        protected override void Update()
        {
            _frame += (Time.UnscaledDelta - _frame) * Share;
            Value = string.Create(CultureInfo.InvariantCulture, $"{_frame * 1000:0.0} ms ({1 / _frame:0.} fps)");
        }
    }
}

namespace Brimwold
{
    /// <summary>The same, for developers only.</summary>
    public sealed class FPSDisplay : FC.Tool.FPSDisplay
    {
        protected override void Start()
        {
            base.Start();
            if (!FeatureSwitches.IsDebug) Destroy();
        }
    }
}
