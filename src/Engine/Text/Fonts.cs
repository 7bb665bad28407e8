using System.Text;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>
/// Finds the glyph of a character: in the display font of the content, else in the heaviest font of the system that has it and
/// fits the language. May be used from several threads.
/// </summary>
static class Fonts
{
    const string Folder = "fonts";
    static readonly string[] NoLanguage = ["en"];

    /// <summary>The scripts that the display font lacks, each with a letter by which its font is found.</summary>
    static readonly Dictionary<string, (string Code, int Letter)> Foreign = new()
    {
        ["CN_s"] = ("zh-CN", '国'), ["CN_t"] = ("zh-TW", '國'), ["JPN"] = ("ja", 'あ'), ["KOR"] = ("ko", '가'),
        ["THA"] = ("th", 'ก'), [Arabic.Language] = ("ar", 'ﻋ'),
    };

    static readonly Lock Gate = new();
    static readonly Dictionary<string, Font> Known = [];
    static readonly Dictionary<string, Dictionary<int, Glyph>> Glyphs = [];
    static Font? _display;
    static bool _opened;

    public static Glyph Get(int character, string language)
    {
        lock (Gate)
        {
            if (!Foreign.ContainsKey(language)) language = "";
            if (!Glyphs.TryGetValue(language, out var glyphs)) Glyphs[language] = glyphs = [];
            if (!glyphs.TryGetValue(character, out var glyph)) glyphs[character] = glyph = Find(character, language);
            return glyph;
        }
    }

    /// <summary>Not every system has letters for every language.</summary>
    public static bool Has(string language) => !Foreign.TryGetValue(language, out var foreign) || Get(foreign.Letter, language).Font != null;

    /// <summary>Opens the fonts of a language in the background, since the system may take its time.</summary>
    public static void Prepare(string language) => Prepare([new(Foreign.TryGetValue(language, out var foreign) ? foreign.Letter : 'A')], language);

    /// <summary>Finds the glyphs of some letters in the background.</summary>
    public static void Prepare(IEnumerable<Rune> letters, string language)
    {
        var run = App.UntilStop;
        Task.Run(() =>
        {
            foreach (var letter in letters)
            {
                lock (Gate)
                    if (!run.IsCancellationRequested) Get(letter.Value, language);
                // Whoever draws must not wait for all of them.
                Thread.Sleep(1);
            }
        });
    }

    public static void Clear()
    {
        lock (Gate)
        {
            Known.Clear();
            Glyphs.Clear();
            _display = null;
            _opened = false;
        }
    }

    static Glyph Find(int character, string language)
    {
        if (Display?.Get(character) is { } own) return own;
        if ((SignsOf.Character(character) & Signs.Silent) != 0) return new(null, character, 0, 0);

        // One font for the whole language, so that no single character falls out of the line.
        if (Foreign.TryGetValue(language, out var foreign) && character != foreign.Letter && Get(foreign.Letter, language).Font?.Get(character) is { } glyph) return glyph;
        if (System(character, foreign.Code) is { } found) return found;
        Log.Warning($"No font has the character {char.ConvertFromUtf32(character)} (U+{character:X4})");
        return Box(character);
    }

    static Font? Display
    {
        get
        {
            if (_opened) return _display;
            _opened = true;
            if (Assets.Files is not { } files) return null;
            foreach (var path in files.List(Folder))
            {
                if (!path.EndsWith(".ttf") && !path.EndsWith(".otf")) continue;
                using var stream = files.Open(path);
                if (stream != null && SKTypeface.FromStream(stream) is { } face) return _display = new Font(face, foreign: false);
                Log.Error($"{path}: this is no font");
            }
            return null;
        }
    }

    static Glyph? System(int character, string? language)
    {
        var face = SKFontManager.Default.MatchCharacter("sans", SKFontStyleWeight.Black, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright,
            language == null ? NoLanguage : [language], character);
        if (face == null) return null;
        string name = $"{face.FamilyName}/{face.FontWeight}";
        if (!Known.TryGetValue(name, out var font)) Known[name] = font = new Font(face, foreign: true);
        // Coloured pictures have no outline.
        return font.Get(character) is { } glyph && (glyph.Outline != null || Rune.IsWhiteSpace(new(character))) ? glyph : null;
    }

    /// <summary>An empty frame that shows where a character is missing.</summary>
    static Glyph Box(int character)
    {
        using var frame = new SKPathBuilder();
        frame.AddRect(new(60, -700, 540, 0), SKPathDirection.Clockwise);
        frame.AddRect(new(120, -640, 480, -60), SKPathDirection.CounterClockwise);
        return new(null, character, 0, 600) { Outline = frame.Detach() };
    }
}
