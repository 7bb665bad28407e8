namespace Qev;

public static class ExtensionMethods
{
    /// <summary>The nearest whole number, halves to the even one. One that is too large throws.</summary>
    public static int ToInt(this float x) => Convert.ToInt32(x);

    public static float ToFloat(this int a) => a;

    /// <summary>Whether a mask of layers has this one; the last layer, 31, never counts.</summary>
    public static bool Contains(this int mask, int layer) => (mask & 1 << layer) > 0;

    public static bool Contains(this int mask, Node node) => mask.Contains(node.Layer);
}
