namespace Brimwold;

/// <summary>A source of chance whose seed gives the same numbers on every machine and in every version.</summary>
public sealed class XRandom
{
    const long Multiplier = 0x5DEECE66D, Addend = 0xB, Mask = (1L << 48) - 1;

    static long _seedUniquifier = 8682522807148012;

    long _seed;
    double? _nextGaussian;

    /// <summary>Seeded by the clock; two that are made at the same moment differ as well.</summary>
    public XRandom() : this((_seedUniquifier *= 181783497276652981) ^ Time.Clock.GetLocalNow().Ticks * 100) { }

    public XRandom(long seed) => setSeed(seed);

    public void setSeed(long seed) => (_seed, _nextGaussian) = ((seed ^ Multiplier) & Mask, null);

    /// <summary>So many random bits; with all 32 it may be negative.</summary>
    public int next(int bits)
    {
        _seed = (_seed * Multiplier + Addend) & Mask;
        return (int)(_seed >> 48 - bits);
    }

    public int nextInt() => next(32);

    /// <summary>From 0 up to, but not including, the bound.</summary>
    public int nextInt(int bound)
    {
        if (bound <= 0) throw new ArgumentException("bound must be positive");
        if (int.IsPow2(bound)) return (int)((long)bound * next(31) >> 31);
        int bits, result;
        // The last numbers do not fill a whole round: with them some results would come more often.
        do
        {
            bits = next(31);
            result = bits % bound;
        } while (bits - result + (bound - 1) < 0);
        return result;
    }

    /// <summary>Without the upper end; min when the range is empty.</summary>
    public int nextInt(int min, int max) => min >= max ? min : (int)(min + Math.Abs((long)next(32)) % ((long)max - min));

    public long nextLong() => ((long)next(32) << 32) + next(32);
    public bool nextBoolean() => next(1) != 0;
    public float nextFloat() => next(24) / (float)(1 << 24);
    public double nextDouble() => (((long)next(26) << 27) + next(27)) / (double)(1L << 53);

    /// <summary>Around 0, with a standard deviation of 1.</summary>
    public double nextGaussian()
    {
        if (_nextGaussian is { } waiting)
        {
            _nextGaussian = null;
            return waiting;
        }
        double x, y, square;
        do
        {
            (x, y) = (2 * nextDouble() - 1, 2 * nextDouble() - 1);
            square = x * x + y * y;
        } while (square is >= 1 or 0);
        double scale = Math.Sqrt(-2 * Math.Log(square) / square);
        _nextGaussian = y * scale;
        return x * scale;
    }

    public void nextBytes(byte[] bytes)
    {
        for (int i = 0, bits = 0; i < bytes.Length; i++, bits >>= 8)
        {
            if (i % 4 == 0) bits = next(32);
            bytes[i] = (byte)bits;
        }
    }
}
