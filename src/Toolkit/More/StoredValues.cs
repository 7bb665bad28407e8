using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

public sealed class PrefsFloat(string key, float missing = 0) : PrefsValue<float>(key, missing, Prefs.GetFloat, Prefs.SetFloat);

public sealed class EncryptedIntPref(string name, int missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<int>("PlayerPrefsMgr_" + name, missing, PlayerPrefsEncrypt.GetInt, PlayerPrefsEncrypt.SetInt);

public sealed class EncryptedUIntPref(string name, uint missing = 0) :
    PlayerPrefsManager.EncryptedPrefItem<uint>("PlayerPrefsMgr_" + name, missing, PlayerPrefsEncrypt.GetUInt, PlayerPrefsEncrypt.SetUInt);

public sealed class EncryptedBoolPref(string name, bool missing = false) :
    PlayerPrefsManager.EncryptedPrefItem<bool>("PlayerPrefsMgr_" + name, missing, PlayerPrefsEncrypt.GetBool, PlayerPrefsEncrypt.SetBool);

/// <summary>Settings like those of <see cref="PlayerPrefsEncrypt"/>, with a key of their own.</summary>
public sealed class PlayerPrefsEncryptBase(byte[] bytes_key, byte[] bytes_iv)
{
    public T Get<T>(string key, T missing) where T : IParsable<T>
    {
        string hash = PlayerPrefsEncrypt.GetHash(key);
        try { return Prefs.Has(hash) && T.TryParse(Decrypt(Prefs.GetText(hash)), CultureInfo.InvariantCulture, out var value) ? value : missing; }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            GLog.LogError("The stored setting {0} is damaged, its default counts: {1}", key, e.Message);
            return missing;
        }
    }

    public void Set<T>(string key, T value) where T : notnull => Prefs.SetText(PlayerPrefsEncrypt.GetHash(key),
        Encrypt(value is float number ? number.ToString("G7", CultureInfo.InvariantCulture) : Convert.ToString(value, CultureInfo.InvariantCulture)!));

    public bool HasKey(string key) => PlayerPrefsEncrypt.HasKey(key);
    public void DeleteKey(string key) => PlayerPrefsEncrypt.DeleteKey(key);

    public string Encrypt(string value)
    {
        using var aes = Create();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(value), bytes_iv, PaddingMode.Zeros));
    }

    public string Decrypt(string value)
    {
        using var aes = Create();
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(value), bytes_iv, PaddingMode.Zeros)).TrimEnd('\0');
    }

    Aes Create()
    {
        var aes = Aes.Create();
        aes.Key = bytes_key;
        return aes;
    }
}

/// <summary>Marks by names of tables; nothing reads them.</summary>
public sealed class ExcelDownloadMgr : CInstance<ExcelDownloadMgr>
{
    readonly Dictionary<string, bool> _marks = [];

    public void SetDownload(string name, bool value) => _marks[name] = value;
    public bool GetDownload(string name) => _marks.GetValueOrDefault(name);
}
