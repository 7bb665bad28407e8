/*
 * Carries a list of mails, empty rather than null until filled.
 */
namespace Quarn.Mail.Data;

public sealed class GetMailListResponse
{
    public List<MailData> mails = [];
}
