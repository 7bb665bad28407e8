namespace Brimwold;

/// <summary>One attribute with its value.</summary>
/// <param name="Id">One of <see cref="Stat"/>.</param>
public readonly record struct AttributeValue(int Id, float Value)
{
    /// <summary>With one more value, put to it as the table tells for this attribute.</summary>
    public AttributeValue Merge(float value) => this with
    {
        Value = MergeTypes.Instance.Of(Id) switch
        {
            0 => value,
            1 => Value + value,
            2 => Value * value,
            _ => Value,
        },
    };
}
