/*
 * Typed settings that differ only in the read and write functions they hand to their base, an
 * encrypted store with a key of its own, and a table of marks held in memory. PrefsFloat goes
 * through Prefs directly, while the Encrypted types put EncryptedPrefix before the name and go
 * through PlayerPrefsEncrypt. PlayerPrefsEncryptBase lends its own Encrypt and Decrypt to the
 * shared storage, so a value must be read with the same bytes it was written with.
 */
using System.Globalization;

namespace Brimwold;

public sealed class PrefsFloat(string key, float missing = 0) : PrefsValue<float>(key, missing, Prefs.GetFloat, Prefs.SetFloat);

public sealed class EncryptedIntPref(string name, int missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<int>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetInt, PlayerPrefsEncrypt.SetInt);

public sealed class EncryptedUIntPref(string name, uint missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<uint>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetUInt, PlayerPrefsEncrypt.SetUInt);

public sealed class EncryptedBoolPref(string name, bool missing = false) :
    PlayerPrefsManager.EncryptedPrefItem<bool>(PlayerPrefsManager.EncryptedPrefix + name, missing, PlayerPrefsEncrypt.GetBool, PlayerPrefsEncrypt.SetBool);

/// <summary>Settings like those of <see cref="PlayerPrefsEncrypt"/>, with a key of their own.</summary>
public sealed class PlayerPrefsEncryptBase(byte[] bytes_key, byte[] bytes_iv)
{
    public T Get<T>(string key, T missing) where T : IParsable<T> => PlayerPrefsEncrypt.Get(key, missing, Decrypt);

    /// <summary>
    /// The slot comes from the hash of the name alone, so stores with different keys need different
    /// names. The invariant culture keeps the text independent of the device's language; a float is
    /// cut to seven significant digits, 0.123456789 to 0.1234568.
    /// </summary>
    public void Set<T>(string key, T value) where T : notnull => Prefs.SetText(PlayerPrefsEncrypt.GetHash(key),
        Encrypt(value is float number ? number.ToString("G7", CultureInfo.InvariantCulture) : Convert.ToString(value, CultureInfo.InvariantCulture)!));

    public bool HasKey(string key) => PlayerPrefsEncrypt.HasKey(key);
    public void DeleteKey(string key) => PlayerPrefsEncrypt.DeleteKey(key);

    public string Encrypt(string value) => PlayerPrefsEncrypt.Encrypt(value, bytes_key, bytes_iv);
    public string Decrypt(string value) => PlayerPrefsEncrypt.Decrypt(value, bytes_key, bytes_iv);
}

/// <summary>Marks by names of tables; nothing reads them.</summary>
public sealed class ExcelDownloadMgr : CInstance<ExcelDownloadMgr>
{
    readonly Dictionary<string, bool> _marks = [];

    public void SetDownload(string name, bool value) => _marks[name] = value;
    /// <summary>
    /// False for a name that was not marked.
    /// </summary>
    public bool GetDownload(string name) => _marks.GetValueOrDefault(name);
}
