namespace Quarn.Mail;

/// <summary>Whom the mail service is asked as, and where it is.</summary>
public sealed record MailSetting
{
    public string serverUrl = "";
    public string? userId;
    public string appLanguage = "";
    public string netVersion = "";
    public string? playerId;
    public string storeChannel = "";
}
