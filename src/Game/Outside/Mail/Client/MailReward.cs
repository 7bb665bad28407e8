namespace Quarn.Mail.Data;

public sealed class MailReward
{
    /// <summary>The number of the item.</summary>
    public string id = "";
    public ulong count;
    public string? extraData;
}
