/*
 * Stores typed settings that are encrypted with the two arrays given to the constructor. The
 * setters turn their value into text and end in SetString, which hashes the name and encrypts the
 * text; the getters give their own Decrypt to PlayerPrefsEncrypt.Get. The hash does not depend on
 * the arrays, so two objects with different keys that use the same name write to the same entry.
 */
using System.Globalization;

namespace Brimwold;

/// <summary>Settings like those of <see cref="PlayerPrefsEncrypt"/>, with a key of their own.</summary>
public sealed class PlayerPrefsEncryptBase(byte[] bytes_key, byte[] bytes_iv)
{
    /// <summary>
    /// Decrypt here is the method of this object, so Get reads with its key and not with the one of
    /// PlayerPrefsEncrypt.
    /// </summary>
    public int GetInt(string key, int missing = 0) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public uint GetUInt(string key, uint missing = 0) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public long GetLong(string key, long missing = 0) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public ulong GetULong(string key, ulong missing = 0) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public float GetFloat(string key, float missing = 0) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public bool GetBool(string key, bool missing = false) => PlayerPrefsEncrypt.Get(key, missing, Decrypt);
    public string GetString(string key, string missing = "") => PlayerPrefsEncrypt.Get(key, missing, Decrypt);

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetUInt(string key, uint value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetULong(string key, ulong value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    /// <summary>
    /// Rounds to seven digits: 0.123456789 is stored as 0.1234568.
    /// </summary>
    public void SetFloat(string key, float value) => SetString(key, value.ToString("G7", CultureInfo.InvariantCulture));
    public void SetBool(string key, bool value) => SetString(key, value.ToString());
    public void SetString(string key, string value) => Prefs.SetText(PlayerPrefsEncrypt.GetHash(key), Encrypt(value));

    /// <summary>
    /// The arrays are held by reference. Whoever changes their contents later can no longer read
    /// what was encrypted before.
    /// </summary>
    public string Encrypt(string value) => PlayerPrefsEncrypt.Encrypt(value, bytes_key, bytes_iv);
    public string Decrypt(string value) => PlayerPrefsEncrypt.Decrypt(value, bytes_key, bytes_iv);

    // What the key does not change.
    public bool HasKey(string key) => PlayerPrefsEncrypt.HasKey(key);
    public void DeleteKey(string key) => PlayerPrefsEncrypt.DeleteKey(key);
    /// <summary>
    /// Goes far beyond this object: it ends in Prefs.DeleteAll, which takes the settings of
    /// everybody else too.
    /// </summary>
    public void DeleteAll() => PlayerPrefsEncrypt.DeleteAll();
    public void Save() => PlayerPrefsEncrypt.Save();
    public string GetHash(string key) => PlayerPrefsEncrypt.GetHash(key);
    public string MD5Encrypt(string password, int bit) => PlayerPrefsEncrypt.MD5Encrypt(password, bit);
}
