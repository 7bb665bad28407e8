/*
 * Gives MathQev its basic arithmetic: rounding, signs, limits, cutting of decimals and the
 * replacement of values that are not finite. The methods keep no state, and the vector forms apply
 * the number forms to each axis on its own. CheckValid passes the two replacement values to check,
 * which does the work.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Rounding, signs, limits, and numbers that are none.</summary>
public static class Numbers
{
    extension(MathQev)
    {
        /// <summary>What <see cref="CheckValid"/> puts in the place of infinity and of what is no number.</summary>
        public static float InfinityValue => 99999;
        public static float NaNValue => 0;

        // Towards positive infinity, so -2.1 gives -2, where FloorToInt gives -3. The result must
        // fit an int.
        public static int CeilToInt(float value) => (int)MathF.Ceiling(value);
        public static int FloorToInt(float value) => (int)MathF.Floor(value);

        /// <summary>Halves go to the even number.</summary>
        public static int RoundToInt(float value) => (int)MathF.Round(value);

        /// <summary>Away from zero.</summary>
        public static int CeilBig(float value) => MathQev.GetSymbol(value) * MathQev.CeilToInt(MathF.Abs(value));

        // Zero counts as negative, but is written with a plus.
        public static int GetSymbol(float value) => value > 0 ? 1 : -1;
        // Callers that multiply by the sign rely on it never being 0; CeilBig turns -2.1 into -1 *
        // 3 = -3, and 0 into -1 * 0 = 0.
        public static int GetSymbol(int value) => value > 0 ? 1 : -1;
        public static int GetSymbol(long value) => value > 0 ? 1 : -1;
        // Unlike the numeric overloads this one can return 0, for null and for any text but a lone
        // sign.
        public static int GetSymbol(string? s) => s switch { "+" => 1, "-" => -1, _ => 0 };
        public static string GetSymbolString(long value) => value < 0 ? "-" : "+";
        public static string GetSymbolString(float value) => value >= 0 ? "+" : "-";

        // Throws for int.MinValue, which has no positive counterpart; the long overload does so
        // for long.MinValue.
        public static int Abs(int value) => Math.Abs(value);
        public static float Abs(float value) => Math.Abs(value);
        public static long Abs(long value) => Math.Abs(value);
        public static int Min(int a, int b) => Math.Min(a, b);
        public static float Min(float a, float b) => Math.Min(a, b);
        public static int Max(int a, int b) => Math.Max(a, b);
        public static float Max(float a, float b) => Math.Max(a, b);
        public static float Pow(float f, float p) => MathF.Pow(f, p);

        public static float Clamp(float value, float min, float max) => Maths.Clamp(value, min, max);
        public static int Clamp(int value, int min, int max) => Maths.Clamp(value, min, max);
        public static long Clamp(long value, long min, long max) => Maths.Clamp(value, min, max);
        // Limits each axis separately, which can change the direction of the vector.
        public static Vector3 Clamp(Vector3 value, float min, float max) => new(MathQev.Clamp(value.X, min, max), MathQev.Clamp(value.Y, min, max), MathQev.Clamp(value.Z, min, max));
        public static float Clamp01(float value) => MathQev.Clamp(value, 0, 1);

        // Further decimals are cut off.
        public static float GetFloat1(float f) => (int)(f * 10) / 10f;
        // The cast cuts towards zero: 1.239 gives 1.23 and -1.239 gives -1.23. The multiplied
        // value must fit an int, so the range shrinks with each decimal kept.
        public static float GetFloat2(float f) => (int)(f * 100) / 100f;
        public static float GetFloat3(float f) => (int)(f * 1000) / 1000f;

        /// <summary>The rows that so many items need.</summary>
        public static int GetLine(int count, int lineCount)
        {
            // The cast to float comes before the division, which would otherwise drop the
            // remainder: 10 items at 4 a row give 2.5, hence 3 rows.
            if (lineCount != 0) return MathQev.CeilToInt((float)count / lineCount);
            GLog.LogError("QevMath.GetLine({0},{1}) error.", count, lineCount);
            return 0;
        }

        public static bool IsValid(float value) => float.IsFinite(value);
        public static bool IsValid(Vector3 pos) => MathQev.IsValid(pos.X) && MathQev.IsValid(pos.Y) && MathQev.IsValid(pos.Z);
        public static Vector3 CheckValid(Vector3 value) => MathQev.check(value, MathQev.InfinityValue, MathQev.NaNValue);

        // Both infinities get the same replacement, whatever their sign.
        public static float check(float value, float infinityvalue, float nanvalue) =>
            float.IsNaN(value) ? nanvalue : float.IsInfinity(value) ? infinityvalue : value;

        // With the values from CheckValid, (NaN, infinity, 2) becomes (0, 99999, 2); a finite axis
        // stays as it is.
        public static Vector3 check(Vector3 value, float infinityvalue, float nanvalue) =>
            new(MathQev.check(value.X, infinityvalue, nanvalue), MathQev.check(value.Y, infinityvalue, nanvalue), MathQev.check(value.Z, infinityvalue, nanvalue));
    }
}
