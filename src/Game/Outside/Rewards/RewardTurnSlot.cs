namespace Brimwold;

/// <summary>A field of the prize wheel.</summary>
public sealed class RewardTurnSlot
{
    /// <summary>Its place on the wheel, from the top to the right.</summary>
    public int index;

    /// <summary>A picture of the common ones, and the key of a text; none when empty.</summary>
    public string icon = "", descId = "";

    public int count, weight = 100;
}
