/*
 * Fetches the announcements for the current player and marks single ones as read. Both requests
 * build on the same path and go through Send, which hands the answer, an error text and a code to
 * the callback.
 */
using System.Globalization;
using System.Text.Json;
using Quarn.Mail.Data;

namespace Quarn.Mail;

// News for everybody.
public static partial class MailManager
{
    static string Announcements => $"/users/{Uri.EscapeDataString(Setting.playerId ?? "")}/announcements";

    /// <param name="pState">Only those that are read, or not; 0 for all.</param>
    public static void GetAnnouncements(int pState, Action<AnnouncementsResponse?, string?, int> onComplete)
    {
        (string Key, string Value)[] query =
        [
            ("status", pState == 0 ? "" : pState.ToString(CultureInfo.InvariantCulture)),
            ("store", Setting.storeChannel),
            ("appLanguage", Setting.appLanguage),
            ("systemLanguage", Device.Language),
            ("appVersion", PlatformHelper.GetAppVersionName()),
            ("deviceModel", Device.Model),
            ("customData", JsonSerializer.Serialize(customData, Format)),
        ];
        // Empty values are left out, so a pState of 0 sends no status at all. A status of 1 and a
        // store "a b" would begin as status=1&store=a%20b.
        string path = $"{Announcements}?{string.Join('&', query.Where(static part => part.Value != "").Select(static part => $"{part.Key}={Uri.EscapeDataString(part.Value)}"))}";
        Send("GET", path, null, onComplete);
    }

    public static void MarkAnnouncementAsRead(string announcementId, Action<MarkAnnouncementResponse?, string?, int> onComplete) =>
        Send<MarkAnnouncementResponse>("PATCH", $"{Announcements}/{Uri.EscapeDataString(announcementId)}?action=read",
            new { announcementId, Setting.userId, clientData = ClientData() }, (answer, error, code) =>
            {
                // The status is set from the code, 0 being success, whatever the answer held, and
                // before onComplete, so that the caller already sees it.
                if (answer?.item is { } item) item.status = code == 0 ? 1 : 0;
                onComplete(answer, error, code);
            });
}
