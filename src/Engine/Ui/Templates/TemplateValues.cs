/*
 * Turns text into a boxed value of a type known only at run time. TryParse picks the way: a reader
 * from the table for the exact type, otherwise the rules for nullables, enums, primitive numbers
 * and lists. Compound values call back into it for their parts, so a list item follows the same
 * rules as a value that stands alone. Plain numbers are read with the invariant culture, so "1.5"
 * means the same on every machine.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Values as templates write them: numbers, words and colours with blanks between them.</summary>
static class TemplateValues
{
    /// <summary>
    /// On false the value may still hold a half-read result; only the answer tells whether it
    /// counts.
    /// </summary>
    delegate bool Reader(string text, out object? value);

    static readonly Dictionary<Type, Reader> Readers = new()
    {
        [typeof(string)] = (string text, out object? value) => { value = text; return true; },
        [typeof(bool)] = (string text, out object? value) => { value = text == "true"; return text is "true" or "false"; },
        [typeof(Color)] = (string text, out object? value) => { bool good = Color.TryParse(text, out var color); value = color; return good; },
        [typeof(Curve)] = (string text, out object? value) => { bool good = Curve.TryParse(text, out var curve); value = curve; return good; },
        [typeof(Align)] = (string text, out object? value) => { bool good = Aligns.TryParse(text, out var align); value = align; return good; },
        [typeof(Vector2)] = (string text, out object? value) => { bool good = Numbers(text, 2, out var n); value = new Vector2(n[0], n[1]); return good; },
        [typeof(Vector3)] = (string text, out object? value) => { bool good = Numbers(text, 3, out var n); value = new Vector3(n[0], n[1], n[2]); return good; },
        [typeof(Margins)] = (string text, out object? value) => { bool good = Numbers(text, 4, out var n); value = new Margins(n[0], n[1], n[2], n[3]); return good; },
        [typeof(Rect)] = (string text, out object? value) => { bool good = Numbers(text, 4, out var n); value = new Rect(n[0], n[1], n[2], n[3]); return good; },
        [typeof(Length)] = TryLength,
        [typeof(Spot)] = TrySpot,
    };

    public static bool TryParse<T>(string text, out T value)
    {
        bool good = TryParse(typeof(T), text, out var read);
        // A boxed int unboxes to int? as well, so T may be nullable. A failed read gives the
        // default, not what the reader left behind.
        value = good ? (T)read! : default!;
        return good;
    }

    public static bool TryParse(Type type, string text, out object? value)
    {
        value = null;
        // Goes first because bool is primitive too and would otherwise be read as a number.
        if (Readers.TryGetValue(type, out var reader)) return reader(text, out value);
        if (Nullable.GetUnderlyingType(type) is { } inner) return TryParse(inner, text, out value);
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out value);
        if (type.IsPrimitive) return TryNumber(type, text, out value);
        return ItemOf(type) is { } item && TryList(type, item, text, out value);
    }

    /// <summary>What a list or an array holds; null for other types.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    /// <summary>A list or an array of that type.</summary>
    public static object MakeList(Type type, Type item, List<object?> values)
    {
        // An array has its full length from the start and is filled by index; a List starts empty
        // and grows by Add.
        IList list = type.IsArray ? Array.CreateInstance(item, values.Count) : (IList)Activator.CreateInstance(type)!;
        for (int i = 0; i < values.Count; i++)
            if (type.IsArray) list[i] = values[i];
            else list.Add(values[i]);
        return list;
    }

    static bool TryList(Type type, Type item, string text, out object? value)
    {
        value = null;
        var values = new List<object?>();
        foreach (var word in TemplateAttributes.Words(text))
        {
            // One word is one item, so "10 20" as Vector2[] gives (10, 10) and (20, 20). A single
            // bad word fails the whole list.
            if (!TryParse(item, word, out var one)) return false;
            values.Add(one);
        }
        value = MakeList(type, item, values);
        return true;
    }

    /// <summary>"400", "hug" or "hug 1240".</summary>
    static bool TryLength(string text, out object? value)
    {
        bool hugs = text.StartsWith("hug", StringComparison.Ordinal);
        float number = float.PositiveInfinity;
        // "hug" alone keeps the infinite number; "hug 1240" passes on " 1240", whose leading blank
        // the number parser accepts.
        bool good = hugs && text.Length == 3 || TryParse(hugs ? text[3..] : text, out number);
        value = hugs ? Length.Hug(number) : number;
        return good;
    }

    static bool TrySpot(string text, out object? value)
    {
        int end = text.IndexOf(' ');
        var offset = Vector2.Zero;
        // Only the first blank splits, so both numbers of the offset stay together; without a
        // blank the offset is zero.
        bool good = Aligns.TryParse(end < 0 ? text : text[..end], out var point) && (end < 0 || TryParse(text[end..], out offset));
        value = new Spot(point, offset);
        return good;
    }

    static bool TryNumber(Type type, string text, out object? value)
    {
        value = null;
        if (!double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)) return false;
        // Whole types round, halves to the even side: "2.5" becomes 2 as int. "300" as byte
        // overflows and fails.
        try { value = Convert.ChangeType(number, type, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is OverflowException or InvalidCastException) { return false; }
        return true;
    }

    /// <summary>So many numbers; one stands for all, two for both axes in turn.</summary>
    static bool Numbers(string text, int count, out float[] numbers)
    {
        // Made at full length before any check, because the readers index it even when the answer
        // is false.
        numbers = new float[count];
        var words = TemplateAttributes.Words(text);
        // Zero words must be caught before the division. For a count of 4, "10 20" gives 10, 20,
        // 10, 20, while three words fail.
        if (words.Length == 0 || count % words.Length != 0) return false;
        for (int i = 0; i < count; i++)
            if (!float.TryParse(words[i % words.Length], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return false;
        return true;
    }
}
