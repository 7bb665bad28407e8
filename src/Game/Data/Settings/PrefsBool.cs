namespace Brimwold;

/// <summary>Stored as a number: 1 is true, any other one false.</summary>
public sealed class PrefsBool(string key, bool missing = false) : PrefsValue<bool>(key, missing,
    static (key, missing) => Prefs.GetInt(key, missing ? 1 : 0) == 1, static (key, value) => Prefs.SetInt(key, value ? 1 : 0));
