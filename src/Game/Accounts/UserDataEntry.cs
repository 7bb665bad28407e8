/*
 * Pairs a name with a whole number; for today's play time the name carries the day, which tells
 * when the count is out of date.
 */
namespace Brimwold;

public sealed class UserDataEntry
{
    public string name { get; set; } = "";
    public int value { get; set; }
}
