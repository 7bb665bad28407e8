/*
 * Adds the calls about announcements to MailManager and keeps the latest list. GetAnnouncements
 * sends a query made of settings and device data and fills Latest, which announcementMap shows to
 * readers. MarkAnnouncementAsRead looks up its entry there, so a changed status shows in the map
 * as well. Both bring the shared entries up to date before they call onComplete.
 */
using System.Globalization;
using System.Text.Json;
using Quarn.Mail.Data;

namespace Quarn.Mail;

/// <summary>News that the makers tell everybody, and what else the mail service can be told.</summary>
public static class AnnouncementRequests
{
    /// <summary>The latest list, by its ids.</summary>
    static Dictionary<string, AnnouncementObject> Latest => OnePerRun<Dictionary<string, AnnouncementObject>>.Instance;

    /// <summary>
    /// Escaped so that an id stays one part of the path: a/b becomes a%2Fb.
    /// </summary>
    static string Announcements => $"/users/{Uri.EscapeDataString(MailManager.Setting.playerId ?? "")}/announcements";

    extension(MailManager)
    {
        public static IReadOnlyDictionary<string, AnnouncementObject> announcementMap => Latest;

        /// <param name="pState">Only those that are read, or not; 0 for all.</param>
        public static void GetAnnouncements(int pState, Action<AnnouncementsResponse?, string?, int> onComplete)
        {
            (string Key, string Value)[] query =
            [
                ("status", pState == 0 ? "" : pState.ToString(CultureInfo.InvariantCulture)),
                ("store", MailManager.Setting.storeChannel),
                ("appLanguage", MailManager.Setting.appLanguage),
                ("systemLanguage", $"{LanguageManager.SystemLanguage}"),
                ("appVersion", PlatformHelper.GetAppVersionName()),
                ("deviceModel", Device.Model),
                ("customData", JsonSerializer.Serialize(MailManager.customData, MailManager.Format)),
            ];
            // Empty values are left out, so a pState of 0 sends no status at all. Escaping keeps
            // an ampersand inside the JSON of customData from starting a new parameter.
            string path = $"{Announcements}?{string.Join('&', query.Where(static part => part.Value != "").Select(static part => $"{part.Key}={Uri.EscapeDataString(part.Value)}"))}";
            MailManager.Send<AnnouncementsResponse>("GET", path, null, (answer, error, code) =>
            {
                // Cleared on failure too: without an answer the map is empty. If an id comes
                // twice, the later entry stays.
                Latest.Clear();
                foreach (var news in answer?.list ?? []) Latest[news.id] = news;
                onComplete(answer, error, code);
            });
        }

        public static void MarkAnnouncementAsRead(string announcementId, Action<MarkAnnouncementResponse?, string?, int> onComplete) =>
            MailManager.Send<MarkAnnouncementResponse>("PATCH", $"{Announcements}/{Uri.EscapeDataString(announcementId)}?action=read",
                new { announcementId, MailManager.Setting.userId, clientData = MailManager.ClientData() }, (answer, error, code) =>
                {
                    // The known entry takes the place of the one in the answer, so the status set
                    // next lands in the shared map and the caller gets the same object.
                    if (answer != null && Latest.TryGetValue(announcementId, out var known)) answer.item = known;
                    // Code 0 gives 1 and any other code gives 0. Without an item nothing is
                    // marked.
                    if (answer?.item is { } item) item.status = code == 0 ? 1 : 0;
                    onComplete(answer, error, code);
                });

        /// <summary>Takes back what <see cref="MailManager.SetCustomField"/> has added to all requests.</summary>
        public static void ClearCustomData() => MailManager.customData.Clear();
    }
}
