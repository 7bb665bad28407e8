namespace Brimwold;

/// <summary>Lists of whole numbers from texts like "1,2,3". A part that is no number throws.</summary>
public static class ConvertExtension
{
    public static int[] Convert_Str2IntArray(string str) => Array.ConvertAll(str.Split(','), int.Parse);
    public static List<int[]> Convert_StrArray2ListIntArray(string[] strs) => [.. strs.Select(Convert_Str2IntArray)];
}
