using System.Globalization;
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>A place on the screen: a point in design units, or the middle of a node.</summary>
public readonly record struct Spot(string? Name, Vector2 Point = default);

/// <summary>The words of one line of a tour, taken from left to right.</summary>
sealed class TourWords(string line)
{
    string _rest = line;

    public string Next(string what)
    {
        if (_rest.Length == 0) throw new TourException($"{what} is missing");
        int end = _rest.IndexOf(' ');
        var word = end < 0 ? _rest : _rest[..end];
        _rest = _rest[word.Length..].TrimStart();
        return word;
    }

    /// <summary>Takes this word if it comes next.</summary>
    public bool Take(string word)
    {
        if (!Comes(word)) return false;
        Next(word);
        return true;
    }

    public void Skip(string word)
    {
        if (!Take(word)) throw new TourException($"\"{word}\" is missing");
    }

    public float Number()
    {
        var word = Next("a number");
        return IsNumber(word, out float number) ? number : throw new TourException($"{word} is no number");
    }

    public Spot Spot()
    {
        var word = Next("a name or a place");
        return IsNumber(word, out float x) ? new(null, new(x, Number())) : new(word, default);
    }

    public Key Key()
    {
        var word = Next("a key");
        return Enum.TryParse<Key>(word, out var key) && key != default ? key : throw new TourException($"there is no key {word}");
    }

    public string Language()
    {
        var word = Next("a language");
        var columns = LanguageManager.LanguageInfos.Values.Select(static info => info.Column);
        return columns.Contains(word) ? word : throw new TourException($"there is no language {word}; there are {string.Join(", ", columns)}");
    }

    public int WholeNumber()
    {
        var word = Next("a number");
        return int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : throw new TourException($"{word} is no number");
    }

    /// <summary>Names of several words each, with "and" between them, up to one of the words that end them.</summary>
    /// <param name="known">Such a name may hold any of these words itself.</param>
    public string[] Names(string what, string[] ends, string[] known)
    {
        List<string> names = [];
        do
        {
            int whole = known.Where(name => Comes(name, StringComparison.OrdinalIgnoreCase)).Select(static name => name.Split(' ').Length).DefaultIfEmpty(1).Max();
            List<string> words = [];
            while (words.Count < whole || _rest.Length > 0 && !Comes("and") && !Array.Exists(ends, end => Comes(end))) words.Add(Next(what));
            names.Add(string.Join(' ', words));
        }
        while (Take("and"));
        return [.. names];
    }

    public string Rest()
    {
        var rest = _rest;
        _rest = "";
        return rest;
    }

    public void End()
    {
        if (_rest.Length > 0) throw new TourException($"\"{_rest}\" is too much");
    }

    bool Comes(string words, StringComparison how = StringComparison.Ordinal) => _rest.Equals(words, how) || _rest.StartsWith(words + " ", how);

    static bool IsNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
