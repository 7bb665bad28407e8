/*
 * Turns the text of one cell into numbers, arrays, grids or JSON objects. List splits at | and
 * hands each part to a converter, which may split it again at a comma or underscore; null or empty
 * text gives an empty array. ConvertCommaSymbol has to run after a line was cut into cells, as in
 * PackedTable.ReadRow, or a restored comma would cut the cell too. Numbers are read in the
 * invariant culture, whatever the locale of the machine.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Brimwold;

namespace Pellack.Customer;

/// <summary>
/// Makes values from the cells of a table. What reads numbers leniently logs a bad one and takes 0; the others throw: then the cell is left out.
/// </summary>
public static partial class CustomerGenCsv
{
    /// <summary>Stands for a comma inside a cell.</summary>
    public const string Comma = "▐Ⓟⓔⓛⓛⓐⓒⓚ▌";

    public static string ConvertCommaSymbol(string str) => str.Trim().Replace(Comma, ",");

    public static int ToInt(string? str)
    {
        if (string.IsNullOrWhiteSpace(str)) return 0;
        try { return ParseInt(str); }
        catch (Exception e) when (e is FormatException or OverflowException) { return Complain<int>(str, e); }
    }

    public static float ToFloat(string? str)
    {
        if (string.IsNullOrEmpty(str)) return 0;
        // Only a wrong format is caught: a number too large for a float becomes infinity and does
        // not throw.
        try { return float.Parse(str, NumberStyles.Float, CultureInfo.InvariantCulture); }
        catch (FormatException e) { return Complain<float>(str, e); }
    }

    public static bool ToBool(string? str)
    {
        if (string.IsNullOrWhiteSpace(str)) return false;
        if (bool.TryParse(str, out bool value)) return value;
        // After true and false in any case, whole numbers count: 1 is true, 0 and -1 are false.
        if (int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)) return number > 0;
        DataLog.Error($"Can't convert boolean type - {str}.");
        return false;
    }

    /// <summary>
    /// One bad part costs the whole array: 1|x|3 gives an empty one, while ToFloatArray gives 1, 0,
    /// 3.
    /// </summary>
    public static int[] ToIntArray(string? str)
    {
        try { return List(str, ParseInt); }
        catch (Exception e) when (e is FormatException or OverflowException) { return Complain<int[]>(str!, e) ?? []; }
    }

    public static float[] ToFloatArray(string? str) => List(str, ToFloat);
    public static float[] ToFloatList(string str, char split) => Array.ConvertAll(str.Split(split), ToFloat);
    public static string[] ToStringArray(string? str) => List(str, part => part);
    /// <summary>
    /// Stricter than ToBool: a part like 1 throws.
    /// </summary>
    public static bool[] ToBoolArray(string? str) => List(str, bool.Parse);

    public static List<int[]> ToListIntArray(string? str) => [.. List(str, group => Array.ConvertAll(group.Split(','), ParseInt))];
    public static List<float[]> ToListFloatArray(string? str) => [.. ToFloat2Array(str)];
    public static List<string[]> ToListStringArray(string? str) => [.. List(str, group => group.Split(','))];
    public static float[][] ToFloat2Array(string? str) => List(str, group => ToFloatList(group, ','));

    /// <summary>Points of the ground: x and z.</summary>
    public static Vector3[] ToVector3Array(string? str) => List(str, point =>
    {
        // 3,5 becomes (3, 0, 5); a point with a single number throws.
        var numbers = ToFloatList(point, ',');
        return new Vector3(numbers[0], 0, numbers[1]);
    });

    /// <summary>As wide as its first row.</summary>
    public static int[,] ToInt2Array(string? str)
    {
        var rows = List(str, row => row.Split('_'));
        // Shorter rows are filled up with 0, a longer one throws: 1_2|3 gives the rows 1 2 and 3
        // 0.
        var grid = new int[rows.Length, rows.Length == 0 ? 0 : rows[0].Length];
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                grid[y, x] = int.TryParse(rows[y][x], NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;
        return grid;
    }

    public static JsonObject ToJObject(string? str)
    {
        if (string.IsNullOrEmpty(str)) return [];
        // Tried as it stands first, so a curled mark inside a valid string is kept. A failure of
        // the second try reaches the caller.
        try { return ParseObject(str); }
        catch (JsonException)
        {
            // Spreadsheets like to curl the quotation marks.
            var straight = str.Replace('“', '"');
            return ParseObject(straight);
        }
    }

    /// <summary>
    /// The cut at | comes before the parsing, so no object may contain that character.
    /// </summary>
    public static JsonObject[] ToJObjects(string? str) => List(str, ParseObject);

    public static string? ToNull() => null;

    static T[] List<T>(string? str, Converter<string, T> convert) => string.IsNullOrEmpty(str) ? [] : Array.ConvertAll(str.Split('|'), convert);

    static int ParseInt(string str) => int.Parse(str, NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>A key that stands there twice would otherwise throw only when somebody reads the object.</summary>
    static JsonObject ParseObject(string str) => JsonNode.Parse(str, documentOptions: new() { AllowDuplicateProperties = false }) as JsonObject ?? throw new JsonException($"{str} is no object");

    /// <summary>
    /// For an array the default is null, which ToIntArray turns into an empty one.
    /// </summary>
    static T? Complain<T>(string str, Exception e)
    {
        DataLog.Error($"Parse string error: {str} - Exception : {e.Message}");
        return default;
    }
}
