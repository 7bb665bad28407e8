using System.Numerics;
using Pellack.Framework.Game;

namespace Qev.Util;

/// <summary>More of <see cref="Utils"/>.</summary>
public static class UtilsMore
{
    extension(Utils)
    {
        /// <summary>32 hexadecimal and 5 decimal digits.</summary>
        public static string GenerateUUID() => $"{Guid.NewGuid():N}{MathQev.Random(0, 100000):D5}";

        /// <summary>Two large hexadecimal digits a byte; empty for null.</summary>
        public static string ToHexString(byte[]? bytes) => Convert.ToHexString(bytes ?? []);

        public static string ByteArrayToString(byte[] bytes) => Utils.ToHexString(bytes);
        public static byte[] StringToByteArray(string hex) => Convert.FromHexString(hex);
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

        /// <summary>0 for what is no number.</summary>
        public static float ParseFloat(string? str) => Utils.TryParseFloat(str, out float value) ? value : 0;

        /// <summary>0 for what is no whole number.</summary>
        public static float ParseInt(string? str) => Utils.TryParseInt(str, out int value) ? value : 0;

        /// <summary>Whether a mask has this bit; 0 is the lowest.</summary>
        public static bool GetBigIntegerBoolByPos(BigInteger mask, int position) => !(mask >> position).IsEven;

        /// <summary>Where a point of the battle is seen, from the middle of the screen.</summary>
        public static Vector3 World2Screen(Vector3 worldpos) => Utils.World2ScreenPos(worldpos) - new Vector3(Screen.Width / 2, Screen.Height / 2, 0);

        /// <summary>Where a point of the battle is seen, from the lower left corner of the screen; there without a battle.</summary>
        public static Vector3 World2ScreenPos(Vector3 worldpos) => new(Camera.Current?.ToScreen(worldpos) ?? default, 0);

        /// <summary>Moved sideways as far as a box around the position needs to stay on the screen with a border.</summary>
        /// <param name="targetPos">From the middle of the screen.</param>
        public static Vector2 GetValidPositionWithInScreen(Vector2 targetPos, Vector2 targetSize, float border)
        {
            float most = WindowNavigator.GetDesignWidth() / 2f - targetSize.X / 2 - border;
            return MathF.Abs(targetPos.X) <= most ? targetPos : targetPos with { X = targetPos.X < 0 ? -most : most };
        }

        /// <summary>The heading of a direction with two decimals.</summary>
        public static float getAngle(float x, float y) => Utils.GetFloat2(MathQev.GetAngle(x, y));
        public static float getAngle(Vector2 dir) => Utils.getAngle(dir.X, dir.Y);
        public static float getAngle(Vector3 dir) => Utils.getAngle(dir.X, dir.Z);
        public static Vector3 GetDirection(float angle) => MathQev.GetDirection(angle);

        public static string FormatStringThread(string format, params object?[] args) => Utils.FormatString(format, args);

        public static string GetString(params object?[] args) => string.Concat(args);

        /// <summary>Not longer than so many letters, of which the last three are dots when something is cut off.</summary>
        public static string CutString(string str, int maxlength) => str.Length <= maxlength ? str : $"{str[..(maxlength - 3)]}...";

        /// <summary>Hours, minutes and seconds; a day has more than 24 hours if need be.</summary>
        public static string GetSecond3String(long second) => $"{second / 3600:D2}:{second % 3600 / 60:D2}:{second % 60:D2}";

        /// <summary>The day on which so many seconds are over.</summary>
        public static string NormalizeTimpstamp0(long timpStamp) => DateTime.UnixEpoch.AddSeconds(timpStamp).ToString("yyyy-MM-dd");

        /// <summary>The local clock at that moment.</summary>
        public static DateTime ConvertIntDateTime(double d) => DateTime.UnixEpoch.ToLocalTime().AddSeconds(d);

        /// <summary>The seconds since the beginning of 1970 on the same clock.</summary>
        public static double ConvertDateTimeInt(DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;

        /// <summary>A moment on the same kind of clock as the target.</summary>
        public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) => DateTime.SpecifyKind(DateTime.UnixEpoch, target.Kind).AddSeconds(timestamp);

        /// <summary>The whole days between two moments, each 24 hours long.</summary>
        public static int GetPassDay(long time1, long time2) => Math.Abs(Utils.GetTime(time1 - time2).Days);

        public static bool isPurchaseNumber(char value) => char.IsAsciiDigit(value) || value == '.';

        /// <summary>Where the currency begins and ends in a price; -1 without one.</summary>
        public static (int First, int Last) GetPurchaseNumberSymbolIndex(string value)
        {
            int[] places = [.. Enumerable.Range(0, value.Length).Where(place => !Utils.isPurchaseNumber(value[place]))];
            return places.Length == 0 ? (-1, -1) : (places[0], places[^1]);
        }

        /// <summary>The currency of a price, and whether it stands before the number.</summary>
        public static (string Symbol, bool IsFirst) getPurchaseNumberSymbol(string value)
        {
            var (first, last) = Utils.GetPurchaseNumberSymbolIndex(value);
            return first < 0 ? ("", false) : (value[first..(last + 1)], first == 0);
        }
    }

    extension<T>(WeightRandom<T> random) where T : WeightRandomDataBase
    {
        public bool IfEmpty => random.GetAllWeight() == 0;

        /// <exception cref="InvalidOperationException">No entry has any weight.</exception>
        public T GetRandom() => random.Draw() ?? throw new InvalidOperationException($"WeightRandom<{random.GetType().Name}>.GetRandom Weight Random Error!!!");
    }
}
