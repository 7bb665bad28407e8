using System.Globalization;
using System.Numerics;

namespace Brimwold;

/// <summary>More of <see cref="GameTools"/>.</summary>
public static class GameToolsMore
{
    extension(GameTools)
    {
        public static bool TryParseToLong(string? text, out long value) => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
        public static bool TryParseToFloat(string? text, out float value) => Utils.TryParseFloat(text, out value);
        public static bool TryParseToDouble(string? text, out double value) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
        public static bool TryParse(string? text, out float value) => Utils.TryParseFloat(text, out value);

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
            var numbers = new List<int>();
            foreach (string part in text.Split(separator))
                if (Utils.TryParseInt(part, out int number)) numbers.Add(number);
                else GLog.LogError(complaint?.Invoke(part) ?? $"GameTools.GetListInt[{text}] try parse int error");
            return numbers;
        }

        public static void Sort<T>(IList<T> list, Comparison<T> compare)
        {
            for (int i = 0; i < list.Count; i++)
                for (int j = i + 1; j < list.Count; j++)
                    if (compare(list[i], list[j]) > 0) (list[i], list[j]) = (list[j], list[i]);
        }

        public static string Debug<T>(IEnumerable<T> list) => $"{typeof(T).FullName} {string.Join(",", list)}";

        public static void Reset(Node trans) => trans.ResetPlace();

        /// <summary>The node has none from now on; they end with the frame.</summary>
        public static void DestroyChildren(Node trans)
        {
            while (trans.ChildCount > 0) GameTools.DestroyGameObject(trans.Child(0));
        }

        /// <summary>The topmost node above; null when there is none above.</summary>
        public static Node? GetFirstParent(Node trans) => GameTools.Parents(trans).LastOrDefault();

        /// <summary>The names from the node up to its root.</summary>
        public static string DebugParent(Node trans) => "parent : " + string.Join("->", GameTools.Parents(trans).Prepend(trans).Select(node => node.Name));

        /// <summary>Of the node and all below it.</summary>
        public static void ChangeChildLayer(Node obj, int layer)
        {
            obj.Layer = layer;
            foreach (var child in obj.Children) GameTools.ChangeChildLayer(child, layer);
        }

        /// <summary>Only if the node itself is on another one.</summary>
        public static void ChangeChildLayerDifferent(Node obj, int layer)
        {
            if (obj.Layer != layer) GameTools.ChangeChildLayer(obj, layer);
        }

        // Where a box holds to its parent, and the point that it holds with. Nothing happens to nodes without a box.
        public static void SetLeft(Node trans) => GameTools.Hold(trans, new(0, 1), new(0, .5f));
        public static void SetLeftTop(Node trans) => GameTools.Hold(trans, new(0, 1), new(0, 1));
        public static void SetTop(Node? trans) => GameTools.Hold(trans, new(.5f, 1), new(.5f, 1));

        static void Hold(Node? trans, Vector2 anchor, Vector2 pivot)
        {
            if (trans?.Box is { } box) (box.Anchor, box.Pivot) = (anchor, pivot);
        }

        static IEnumerable<Node> Parents(Node node)
        {
            for (var parent = node.Parent; parent != null; parent = parent.Parent) yield return parent;
        }
    }
}
