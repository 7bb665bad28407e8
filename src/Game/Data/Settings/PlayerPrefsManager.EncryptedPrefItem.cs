namespace Brimwold;

public sealed partial class PlayerPrefsManager
{
    /// <summary>An encrypted setting that is read once and then kept in memory.</summary>
    public abstract class EncryptedPrefItem<T>(string key, T missing, Func<string, T, T> read, Action<string, T> write)
    {
        /// <summary>Stored by <see cref="Save"/>.</summary>
        public T Value { get; set; } = read(key, missing);

        public EncryptedPrefItem<T> SetValue(T value)
        {
            Value = value;
            return this;
        }

        public void Save() => write(key, Value);
        public bool HasKey() => PlayerPrefsEncrypt.HasKey(key);

        /// <summary>Forgets what is stored; the value in memory stays.</summary>
        public void Delete() => PlayerPrefsEncrypt.DeleteKey(key);
    }

    public sealed class EncryptedStringPref(string name) :
        EncryptedPrefItem<string>(EncryptedPrefix + name, "", PlayerPrefsEncrypt.GetString, PlayerPrefsEncrypt.SetString);

    public sealed class EncryptedLongPref(string name) :
        EncryptedPrefItem<long>(EncryptedPrefix + name, 0, PlayerPrefsEncrypt.GetLong, PlayerPrefsEncrypt.SetLong);

    internal const string EncryptedPrefix = "PlayerPrefsMgr_";
}
