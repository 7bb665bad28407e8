namespace Brimwold;

/// <summary>One attribute with its value.</summary>
/// <param name="Id">One of <see cref="Stat"/>.</param>
public readonly record struct AttributeValue(int Id, float Value)
{
    public static AttributeValue Create(int id, float value) => new(id, value);

    public float GetValue() => Value;
}
