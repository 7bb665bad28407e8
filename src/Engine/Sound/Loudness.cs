namespace Brimwold.Engine;

/// <summary>How loud something is to the ear, after ITU-R BS.1770: in LUFS, with pauses left out.</summary>
sealed class Loudness
{
    public const int Rate = 44100;

    /// <summary>Blocks of 0.1 s, four of which are heard as one.</summary>
    const int Block = Rate / 10, Heard = 4;

    /// <summary>Pauses: below this power, and below this part of the rest.</summary>
    const double Silence = 1.17e-7, Quiet = .1;

    readonly List<double> _blocks = [];
    readonly Ear[] _ears = [new(), new()];
    double _power;
    int _count;
    float _peak;

    double Level
    {
        get
        {
            double[] heard = [.. Enumerable.Range(0, Math.Max(_blocks.Count - Heard + 1, 0)).Select(i => _blocks.GetRange(i, Heard).Average()).Where(static power => power > Silence)];
            double least = Quiet * heard.DefaultIfEmpty().Average();
            return heard.Where(power => power > least).DefaultIfEmpty().Average();
        }
    }

    /// <param name="samples">Of two channels.</param>
    public void Add(ReadOnlySpan<float> samples)
    {
        for (int i = 0; i < samples.Length; i++)
        {
            _peak = Math.Max(_peak, Math.Abs(samples[i]));
            double heard = _ears[i % 2].Hear(samples[i]);
            _power += heard * heard;
            if (i % 2 == 0 || ++_count < Block) continue;
            _blocks.Add(_power / Block);
            (_power, _count) = (0, 0);
        }
    }

    public double Lufs => -.691 + 10 * Math.Log10(Level);

    public override string ToString() => $"{Lufs:0.0} LUFS, peak {20 * Math.Log10(_peak):0.0} dB";

    /// <summary>The head lifts what is high, and low tones are hardly heard: two filters, one behind the other.</summary>
    sealed class Ear
    {
        Filter _head = new(1.53084123, -2.65097999, 1.16907908, -1.66365511, .71259543), _lows = new(1, -2, 1, -1.98916967, .98919904);

        public double Hear(double sample) => _lows.Pass(_head.Pass(sample));
    }

    struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double _first, _second;

        public double Pass(double x)
        {
            double y = b0 * x + _first;
            (_first, _second) = (b1 * x - a1 * y + _second, b2 * x - a2 * y);
            return y;
        }
    }
}
