namespace Brimwold.Engine;

/// <summary>
/// Texts straight from the files of the content, for galleries and tools: text/*.csv with id, key and a column for some
/// languages, text/languages/*.csv with id and text for each of the others. What is missing there comes from English.
/// </summary>
public sealed class TextTable(IFileSource files)
{
    const string Folder = "text", Fallback = "EN";

    readonly Dictionary<string, Dictionary<string, string>> _languages = [];

    /// <summary>The text of an id or a key in the current language.</summary>
    public string? Find(string key)
    {
        if (!_languages.TryGetValue(Texts.Language, out var texts)) _languages[Texts.Language] = texts = Read(Texts.Language);
        return texts.GetValueOrDefault(key);
    }

    Dictionary<string, string> Read(string language)
    {
        var own = new Dictionary<string, string>();
        foreach (var row in Rows($"{Folder}/languages/{language}.csv")) own[row["id"]] = row["text"];

        var texts = new Dictionary<string, string>();
        foreach (var path in files.List(Folder))
        {
            if (!path.EndsWith(".csv") || path.LastIndexOf('/') != Folder.Length) continue;
            foreach (var row in Rows(path))
            {
                string id = row["id"], text = own.GetValueOrDefault(id) is { Length: > 0 } other ? other : row[language];
                if (text == "") text = row[Fallback];
                texts.TryAdd(id, text);
                if (row["key"] is { Length: > 0 } key) texts.TryAdd(key, text);
            }
        }
        return texts;
    }

    IReadOnlyList<Csv.Row> Rows(string path)
    {
        if (files.ReadText(path) is not { } text) return [];
        try { return Csv.Parse(text, path).Rows; }
        catch (ContentException e)
        {
            Log.Error(e.Message);
            return [];
        }
    }
}
