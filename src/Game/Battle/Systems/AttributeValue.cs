namespace Brimwold;

/// <summary>One attribute with its value.</summary>
public sealed partial class AttributeValue
{
    float _value;

    /// <summary>Its place in <see cref="AttributeSet.Attributes"/>.</summary>
    public int Id { get; private set; }

    public static AttributeValue Create(int id, float value) => new() { Id = id, _value = value };

    public float GetValue() => _value;
}
