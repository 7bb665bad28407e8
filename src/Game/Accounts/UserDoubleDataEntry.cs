namespace Quarn.CNUser;

/// <summary>An amount that belongs to a month or a day.</summary>
public sealed class UserDoubleDataEntry
{
    public string name = "";
    public double value;
}
