/*
 * Asks for announcements as a logged-in user and expects an empty list, noting the request's path
 * on the way to check that it names the user and carries no status.
 */
using Quarn.Mail;
using Quarn.Mail.Data;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class AnnouncementTests : NetTest
{
    [Fact]
    public void Nobody_has_news_for_everybody()
    {
        LogIn();
        AnnouncementsResponse? news = null;
        string? asked = null;
        Way = request =>
        {
            asked = request.RequestUri!.PathAndQuery;
            return null;
        };
        MailManager.GetAnnouncements(0, (answer, _, _) => news = answer);
        // The answer comes through a callback, so frames must run first.
        StepUntil(() => news != null);
        Assert.Empty(news!.list);
        Assert.StartsWith($"/users/{User.Account.UserId}/announcements?", asked);
        Assert.DoesNotContain("status=", asked);
    }
}
