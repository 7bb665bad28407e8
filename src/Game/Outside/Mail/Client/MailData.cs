namespace Quarn.Mail.Data;

/// <summary>A mail as the service sends it.</summary>
public sealed class MailData
{
    /// <summary>Dates as text.</summary>
    public string? effectiveAt, expireAt;
    public string mailContent = "", mailId = "";
    public int mailScope;
    public string mailTitle = "";
    public int mailType;
    public MailReward[]? rewards;
    public string? userId;
    public bool readed, claimed;
}
