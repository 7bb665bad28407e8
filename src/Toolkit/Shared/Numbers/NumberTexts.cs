/*
 * Reads numbers from texts and offers small helpers for lists and bit masks. The TryParse methods
 * report failure by their result, and the ParseTo methods build on them to return a fallback
 * instead. GetListInt skips and logs bad parts, while RandomSort and Sort change the list they are
 * given.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>Numbers from texts, and lists and masks of numbers.</summary>
public static class NumberTexts
{
    extension(GameTools)
    {
        // The invariant culture keeps the result the same whatever the language of the device.
        // Null, "1.0" and numbers too large for the type give false.
        public static bool TryParseToInt(string? text, out int value) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
        public static bool TryParseToLong(string? text, out long value) => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
        public static bool TryParseToFloat(string? text, out float value) => Utils.TryParseFloat(text, out value);
        public static bool TryParseToDouble(string? text, out double value) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
        public static bool TryParse(string? text, out float value) => Utils.TryParseFloat(text, out value);

        // The fallback stands only for a text that cannot be read: "0" with a fallback of 5 gives
        // 0.
        public static int ParseToInt(string? text, int otherwise) => GameTools.TryParseToInt(text, out int value) ? value : otherwise;
        public static long ParseToLong(string? text, long otherwise) => GameTools.TryParseToLong(text, out long value) ? value : otherwise;
        public static float ParseToFloat(string? text, float otherwise) => GameTools.TryParseToFloat(text, out float value) ? value : otherwise;
        public static double ParseToDouble(string? text, double otherwise) => GameTools.TryParseToDouble(text, out double value) ? value : otherwise;

        public static bool IsEmpty(string? text) => string.IsNullOrEmpty(text);

        /// <summary>Whether a mask has this bit. After the last one it begins anew.</summary>
        public static bool IsHave(ulong mask, int index) => (mask >> index & 1) != 0;

        /// <summary>Leaves out what is no number, and tells so.</summary>
        /// <param name="complaint">What the log tells of a part that is no number.</param>
        public static List<int> GetListInt(string text, char separator, Func<string, string>? complaint = null)
        {
            // Skipped parts leave no gap, so later numbers move up: "4,x,6" gives [4, 6] and one
            // log entry.
            var numbers = new List<int>();
            foreach (string part in text.Split(separator))
                if (Utils.TryParseInt(part, out int number)) numbers.Add(number);
                else GLog.LogError(complaint?.Invoke(part) ?? $"GameTools.GetListInt[{text}] try parse int error");
            return numbers;
        }

        /// <summary>Shuffles.</summary>
        public static void RandomSort<T>(List<T> list) => Utils.MixList(list, 1);

        public static void Sort<T>(IList<T> list, Comparison<T> compare)
        {
            // After each outer round, place i holds the smallest of what remained. Equal elements
            // may change their order: with 2a, 2b, 1 the 1 trades places with 2a, which leaves 1,
            // 2b, 2a. The comparisons grow with the square of the length, 45 for ten elements.
            for (int i = 0; i < list.Count; i++)
                for (int j = i + 1; j < list.Count; j++)
                    if (compare(list[i], list[j]) > 0) (list[i], list[j]) = (list[j], list[i]);
        }

        public static string Debug<T>(IEnumerable<T> list) => $"{typeof(T).FullName} {string.Join(",", list)}";
    }
}
