namespace Brimwold;

/// <summary>A stored setting that is read once and then kept in memory.</summary>
public abstract class PrefsValue<T>(string key, T missing, Func<string, T, T> read, Action<string, T> write) : PrefsValueBase(key)
{
    /// <summary>Stored by <see cref="Save"/>.</summary>
    public T Value { get; set; } = read(key, missing);

    public T DefaultValue { get; } = missing;

    public virtual void Save() => write(Key, Value);

    public void SetValue(T value)
    {
        Value = value;
        Save();
    }

    /// <summary>False, and nothing is written, when it is that already.</summary>
    public bool Change(T value)
    {
        if (EqualityComparer<T>.Default.Equals(Value, value)) return false;
        SetValue(value);
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        Value = DefaultValue;
    }
}
