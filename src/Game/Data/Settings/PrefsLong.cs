/*
 * Does for 64-bit numbers what PrefsInt does for 32-bit ones.
 */
namespace Brimwold;

public sealed class PrefsLong(string key, long missing = 0) : PrefsValue<long>(key, missing, Prefs.GetLong, Prefs.SetLong);
