using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brimwold.Engine;

/// <summary>
/// The program's small settings by key, one store for the whole process, written in the background soon after a change.
/// What is absent, or cannot be read as what is asked for, gives the default.
/// </summary>
public static class Prefs
{
    const int Delay = 100, DelayAfterFailure = 5000;

    /// <summary>Behind all others, and without it whoever edits the file by hand is believed.</summary>
    const string DigestKey = "";

    // Every value is kept as text; so a long one comes back exactly.
    static readonly Dictionary<string, string> Values = [];
    static string? _path;
    static bool _changed, _failed;
    static long _due;
    // Tells why it failed, or null.
    static Task<string?>? _writing;

    public static string GetText(string key, string missing = "") => Values.GetValueOrDefault(key, missing);
    public static int GetInt(string key, int missing = 0) => Get(key, missing);
    public static long GetLong(string key, long missing = 0) => Get(key, missing);
    public static float GetFloat(string key, float missing = 0) => Get(key, missing);

    public static void SetText(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        Changed();
    }

    public static void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetLong(string key, long value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Values.Remove(key)) Changed();
    }

    public static void DeleteAll()
    {
        if (Values.Count == 0) return;
        Values.Clear();
        Changed();
    }

    /// <summary>Has changes written at the end of this frame, without the short delay that gathers them.</summary>
    public static void Save() => _due = 0;

    /// <summary>Returns when changes are on the disk: for what must outlive a kill in the next moment.</summary>
    public static void SaveNow()
    {
        if (_writing != null) TakeResult();
        if (!_changed || _path == null) return;
        (_changed, _writing) = (false, Task.FromResult(Write(_path, Values)));
        TakeResult();
    }

    internal static void Open(string? folder)
    {
        SafeFile.HoldRoom(folder);
        _path = folder == null ? null : Path.Combine(folder, "prefs.json");
        string copy = _path + ".copy";
        if (_path == null || !Path.Exists(_path) && !File.Exists(copy)) return;
        SafeFile.ClearWay(copy);
        if (Load(_path) is not { } fault)
        {
            // The disk may take its time, and nobody waits for it before something is to be written.
            _writing = Keep(copy, new(Values));
            return;
        }
        string? aside = SafeFile.SetAside(_path);
        bool hasCopy = Load(copy) == null;
        string rest = aside == null ? "; the old ones stay there, and new ones are not kept" : aside == "" ? "" : $"; the old ones lie in {aside}";
        Log.Error($"{fault} {(hasCopy ? "The settings of the last start count" : "All settings start afresh")}{rest}");
        // What can be neither read nor moved may be whole: it is not written over.
        if (aside == null) _path = null;
        else if (hasCopy) Changed();
    }

    internal static void Step()
    {
        if (_writing is { IsCompleted: true }) TakeResult();
        if (_changed && _writing == null && _path != null && Environment.TickCount64 >= _due) _writing = WriteSoon(_path, new(Values));
    }

    internal static void Close()
    {
        if (_writing != null) TakeResult();
        if (_changed && _path != null && Write(_path, Values) is { } reason) Log.Error($"{_path}: {reason} The last settings are lost");
        Values.Clear();
        (_path, _changed, _failed) = (null, false, false);
    }

    static T Get<T>(string key, T missing) where T : IParsable<T> =>
        Values.TryGetValue(key, out var text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : missing;

    static void Changed()
    {
        if (!_changed) _due = Environment.TickCount64 + Delay;
        _changed = true;
    }

    /// <summary>Goes on without a copy when there can be none.</summary>
    static Task<string?> Keep(string copy, Dictionary<string, string> values) => Task.Run(() =>
    {
        if (Write(copy, values) is { } reason) Log.Warning($"{copy}: {reason}");
        return (string?)null;
    });

    static Task<string?> WriteSoon(string path, Dictionary<string, string> values)
    {
        _changed = false;
        return Task.Run(() => Write(path, values));
    }

    static void TakeResult()
    {
        string? reason = _writing!.Result;
        _writing = null;
        if (reason != null)
        {
            if (!_failed) Log.Error($"{_path}: {reason} The settings are kept in memory and written when it is possible");
            _changed = true;
            _due = Environment.TickCount64 + DelayAfterFailure;
        }
        _failed = reason != null;
    }

    /// <returns>Why nothing was loaded.</returns>
    static string? Load(string path)
    {
        try
        {
            Read(File.ReadAllBytes(path));
            return null;
        }
        catch (Exception e)
        {
            Values.Clear();
            string place = e is JsonException { LineNumber: { } line } ? $"{path}, line {line + 1}" : path;
            return $"{place}: {e.Message.Split(" LineNumber:")[0]}";
        }
    }

    static void Read(byte[] bytes)
    {
        var reader = new Utf8JsonReader(bytes);
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("There is no object.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            reader.Read();
            Values[key] = reader.GetString() ?? "";
        }
        reader.Read();
        if (Values.Remove(DigestKey, out var digest) && digest != Digest(Values)) throw new InvalidDataException("It is not what was written.");
    }

    static string Digest(Dictionary<string, string> values)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (key, value) in values) hash.AppendData(Encoding.Unicode.GetBytes($"{key}={value}\n"));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    static string? Write(string path, Dictionary<string, string> values)
    {
        try
        {
            using var bytes = new MemoryStream();
            using (var writer = new Utf8JsonWriter(bytes, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
            {
                writer.WriteStartObject();
                foreach (var (key, value) in values) writer.WriteString(key, value);
                writer.WriteString(DigestKey, Digest(values));
                writer.WriteEndObject();
            }
            SafeFile.Write(path, bytes.GetBuffer().AsSpan(0, (int)bytes.Length));
            return null;
        }
        catch (Exception e) { return e.Message; }
    }
}
