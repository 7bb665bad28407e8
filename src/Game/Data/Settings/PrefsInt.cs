/*
 * Stores a whole number through Prefs; without one, missing counts.
 */
namespace Brimwold;

public sealed class PrefsInt(string key, int missing = 0) : PrefsValue<int>(key, missing, Prefs.GetInt, Prefs.SetInt);
