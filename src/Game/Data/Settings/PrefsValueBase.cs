namespace Brimwold;

/// <summary>A stored setting of any type.</summary>
public abstract class PrefsValueBase(string key)
{
    public string Key { get; } = key;

    /// <summary>Forgets what is stored; the default counts again.</summary>
    public virtual void Reset() => Prefs.Delete(Key);
}
