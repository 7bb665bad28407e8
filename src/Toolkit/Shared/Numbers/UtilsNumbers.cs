using System.Numerics;
using Pellack.Framework.Game;

namespace Qev.Util;

/// <summary>Numbers, lists and listeners that begin with <see cref="Utils"/>.</summary>
public static class UtilsNumbers
{
    extension(Utils)
    {
        /// <summary>Shuffles in place; each round swaps every element with a random one.</summary>
        public static void MixList<T>(IList<T>? list, int mixTimes)
        {
            if (list == null) return;
            for (int round = 0; round < mixTimes; round++)
                for (int i = 0; i < list.Count; i++)
                {
                    int other = Rand.Int(0, list.Count);
                    (list[i], list[other]) = (list[other], list[i]);
                }
        }

        public static void MixArray(int[]? array, int mixTimes) => Utils.MixList(array, mixTimes);

        /// <summary>Drops everybody who listens.</summary>
        public static void ClearEvents(Listener? ctrl) => ctrl?.Clear();

        /// <summary>The same for all numbers that look the same when they are short.</summary>
        public static long GetFormatNumberKey(long num) => num switch
        {
            < 10_000 => num,
            < 10_000_000 => num - num % 100,
            < 10_000_000_000 => num - num % 100_000,
            _ => num - num % 100_000_000,
        };

        public static float GetFloat1(float f) => MathQev.GetFloat1(f);
        public static float GetFloat2(float f) => MathQev.GetFloat2(f);
        public static float GetFloat3(float f) => MathQev.GetFloat3(f);
        public static int Ceil(float value) => MathQev.CeilToInt(value);
        public static int Floor(float value) => MathQev.FloorToInt(value);

        /// <summary>Whether a mask has this bit; 0 is the lowest.</summary>
        public static bool GetBigIntegerBoolByPos(BigInteger mask, int position) => !(mask >> position).IsEven;
    }
}
