using Brimwold;

namespace Pellack.Framework.Utility.Readers;

/// <summary>Finds the text of a table: a newer one that was downloaded, or the packaged one.</summary>
public static class CsvReader
{
    const int Head = 2;

    /// <summary>Gives the text of a packaged table by its path without extension; null when there is none. Asked from any thread.</summary>
    public static Func<string, string?> Packaged { get; set; } = _ => null;

    /// <summary>Tells people where a row of a packaged table was written, counted from 0.</summary>
    public static Func<string, int, string> PlaceOf { get; set; } = PackedPlace;

    /// <summary>That of the game.</summary>
    public static TableSource Source { get; set; } = TableSource.Packaged;

    /// <param name="key">Resource path with extension.</param>
    /// <param name="accept">Looks at a downloaded text before it takes the place of the packaged one.</param>
    /// <param name="source">Null for that of the game.</param>
    public static void ReadCsv(string key, Action<string>? callback, Func<string, bool>? accept = null, TableSource? source = null)
    {
        source ??= Source;
        var path = key.Split('.')[0];
        DataLog.Info("CsvReader.ReadCsv key:" + path);
        var packaged = Packaged(path) ?? throw new FileNotFoundException($"There is no table {path}.");
        var downloaded = source.Downloads is { } folder ? Downloaded($"{folder}/{path.Split('/')[^1]}.bytes", packaged, accept) : null;
        if (downloaded is { IsWhole: false }) source.HasRefused = true;
        callback?.Invoke(downloaded is { IsWhole: true, Text: var text } ? text : packaged);
    }

    public static string ReadCsvWithPath(string fileFullPath) => File.ReadAllText(fileFullPath);

    /// <summary>The lines behind the header; null when there are not even so many.</summary>
    public static List<string>? ToListWithDeleteFirstLines(string str, int deleteLineCount)
    {
        var lines = str.Split('\n');
        if (lines.Length >= deleteLineCount) return [.. lines.AsSpan(deleteLineCount)];
        DataLog.Error($"操作失败，数据行数不足 {deleteLineCount} 行，请检查。 传入字符串： {str}");
        return null;
    }

    public static string PackedPlace(string path, int row) => $"{path}, row {row + 1}";

    /// <summary>The text of a downloaded table, and whether it is fit to take the place of the packaged one; null when there is none.</summary>
    static (string Text, bool IsWhole)? Downloaded(string file, string packaged, Func<string, bool>? accept)
    {
        if (!File.Exists(file)) return null;
        var text = "";
        try { text = TextCipher.Decrypt(ReadCsvWithPath(file)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DataLog.Error(e.Message); }
        var lines = text.Split('\n');
        string local = string.Concat(packaged.Split('\n').Take(Head)), streaming = string.Concat(lines.Take(Head));
        bool whole = false;
        if (lines.Length <= Head) DataLog.Error("Streaming csv asset head length less then 3. Make sure data download complete. Csv asset path: " + file);
        else if (streaming != local) DataLog.Error($"Streaming csv asset equals local asset failed. LocalHead: {local}, StreamingHead: {streaming}. Csv asset path: {file}");
        else whole = accept?.Invoke(text) ?? true;
        DataLog.Info("CsvReader.ReadCsv streamingInfo:" + file);
        return (text, whole);
    }
}
