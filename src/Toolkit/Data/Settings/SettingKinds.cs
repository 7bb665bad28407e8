/*
 * Ties a key and a fallback to the getter and setter of one value type, so that a setting is
 * declared once and then used as an object.
 */
namespace Brimwold;

public sealed class PrefsFloat(string key, float missing = 0) : PrefsValue<float>(key, missing, Prefs.GetFloat, Prefs.SetFloat);

/// <summary>
/// The prefix is added here, so pass the bare name; a name that has it already would get it twice.
/// </summary>
public sealed class EncryptedIntPref(string name, int missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<int>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetInt, PlayerPrefsEncrypt.SetInt);

public sealed class EncryptedUIntPref(string name, uint missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<uint>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetUInt, PlayerPrefsEncrypt.SetUInt);

public sealed class EncryptedBoolPref(string name, bool missing = false) :
    PlayerPrefsManager.EncryptedPrefItem<bool>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetBool, PlayerPrefsEncrypt.SetBool);
