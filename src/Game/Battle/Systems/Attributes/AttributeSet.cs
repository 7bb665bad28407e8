namespace Brimwold;

/// <summary>
/// The numbers that decide a battle: attack, health, speed and all others of heroes, monsters, weapons and bullets. What is not set has
/// its default. The order of adding counts: the first value is taken as it is, later ones are merged as the table tells.
/// </summary>
public sealed partial class AttributeSet
{
    static readonly Stack<AttributeSet> Free = [];

    readonly float[] _values = new float[Stat.Count];

    /// <summary>A bit for each attribute that has a value.</summary>
    ulong _held;

    AttributeSet() { }

    public int EntityId { get; private set; } = -1;
    public int WeaponId { get; private set; } = -1;
    public int BulletId { get; private set; } = -1;
    public int WaveId { get; private set; } = -1;

    /// <summary>An empty one. Whoever asks for it gives it back with <see cref="Recycle"/>.</summary>
    public static AttributeSet Create() => Free.TryPop(out var set) ? set : new();

    public float GetStat(int id) => Holds(id) ? _values[id] : Attributes[id].Default;

    public AttributeSet Set(int id, float value)
    {
        _values[id] = value;
        _held |= 1ul << id;
        return this;
    }

    public AttributeSet Add(int id, float value) => Set(id, Holds(id) ? new AttributeValue(id, _values[id]).Merge(value).Value : value);

    public AttributeSet Add(AttributeValue value) => Add(value.Id, value.Value);

    public AttributeSet Add(List<AttributeValue>? values)
    {
        if (values == null) return this;
        foreach (var value in values) Add(value);
        return this;
    }

    /// <summary>Takes over its ids, too.</summary>
    public AttributeSet Add(AttributeSet? other)
    {
        if (other == null) return this;
        for (int id = 0; id < Stat.Count; id++)
            if (other.Holds(id)) Add(id, other._values[id]);
        (EntityId, WeaponId, BulletId, WaveId) = (other.EntityId, other.WeaponId, other.BulletId, other.WaveId);
        return this;
    }

    /// <summary>On top of the default or of what is there, however the attribute is merged otherwise.</summary>
    public AttributeSet AddOverDefault(AttributeValue value) => Set(value.Id, GetStat(value.Id) + value.Value);

    /// <inheritdoc cref="AddOverDefault(AttributeValue)"/>
    public AttributeSet AddOverDefault(List<AttributeValue> values)
    {
        foreach (var value in values) AddOverDefault(value);
        return this;
    }

    public void Clear()
    {
        _held = 0;
        (EntityId, WeaponId, BulletId, WaveId) = (-1, -1, -1, -1);
    }

    public void Recycle()
    {
        Clear();
        Free.Push(this);
    }

    bool Holds(int id) => (_held >> id & 1) != 0;
}
