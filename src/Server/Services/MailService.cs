/*
 * Lists, marks, deletes and pays out the players' mails, and hands out the client settings, as
 * plain JSON in an envelope. The outer Answer reads the body and joins method and path into the
 * call by which the inner one chooses. The account comes from the userId in the body; if there is
 * none, the list is empty and nothing changes. Marking and deleting go through Change, rewards
 * through Claim, and both save the account themselves.
 */
using System.Net.Http.Json;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Google.Protobuf;

namespace Brimwold.Server;

/// <summary>Keeps the players' mail, and the settings of the clients.</summary>
sealed class MailService(World world, Database database, Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    const int Expired = 20102, Empty = 20103, Claimed = 20104;

    /// <summary>What the makers of the game have switched on.</summary>
    static string ClientSettings(bool asksForRating) => JsonSerializer.Serialize(new { daily_mission = true, month_gift = true, heartbeatInterval = 60, clearUserVisible = true, IfShowRate = asksForRating });

    /// <summary>Whoever has won so many chapters is asked how he likes the game, when he comes back.</summary>
    const uint ChaptersBeforeRating = 3;

    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body)
    {
        string path = request.RequestUri!.AbsolutePath;
        // Before the body is read, because a GET without a body would be refused below as no JSON
        // object.
        if (request.Method == HttpMethod.Get && path.EndsWith("/announcements", StringComparison.Ordinal)) return Envelope(new { list = Array.Empty<object>() });
        JsonObject? asked = null;
        try { asked = Asked.Read(Encoding.UTF8.GetString(body)); }
        catch (JsonException) { }
        // Null both after broken JSON and for JSON that is no object, such as a list.
        if (asked == null)
        {
            world.Log("a mail request that is no JSON object is refused");
            return null;
        }
        // Without the header the key is empty, and Claim cannot recognise a repeated request.
        string key = request.Headers.TryGetValues("messageGuid", out var keys) ? keys.First() : "";
        return Answer($"{request.Method} {path}", asked, key) is { } data ? Envelope(data) : null;
    }

    object? Answer(string call, JsonObject asked, string key)
    {
        if (call == "POST /api/v1/config")
        {
            var last = database.FindByDevice(Asked.Text((asked["clientData"] as JsonObject)?["deviceId"]));
            // The mission has to be past 3, so it is 4 at the earliest. For an unknown device the
            // left side is null, the comparison is false, and nobody is asked.
            return new { jsonStr = ClientSettings(last?.Player.Mission.MissionId > ChaptersBeforeRating) };
        }
        var account = ulong.TryParse(Asked.Text(asked["userId"]), out ulong userId) ? database.FindById(userId) : null;
        switch (call)
        {
            case "POST /api/v1/mails/list":
                string language = Asked.Text((asked["clientData"] as JsonObject)?["appLanguage"]);
                return new { mails = account?.Player.Mails.Select(mail => Tell(mail, account.UserId, language)) ?? [] };
            case "PATCH /api/v1/mails/read":
                Change(account, Asked.Text(asked["mailId"]), mail => mail.IsRead = true);
                return new { };
            case "DELETE /api/v1/mails":
                // Change runs the action only after it has found the mail, so the account is not
                // null in there. Ids that are not found are passed over.
                foreach (string id in Asked.Texts(asked["mails"])) Change(account, id, mail => account!.Player.Mails.Remove(mail));
                return new { };
            case "POST /api/v1/mails/reward/receive":
                // ToList carries the claims out here, in turn with the other requests. Left lazy,
                // they would run only when the JSON is written.
                return new { rewards = Asked.Texts(asked["mailIds"]).Select(id => Claim(account, id, key)).ToList() };
            default: return null;
        }
    }

    /// <summary>Gives what is in a mail, and tells it as the game server would.</summary>
    /// <param name="key">Of the request. Whoever asks again with it has missed the answer.</param>
    object Claim(Account? account, string id, string key)
    {
        var mail = account?.Player.Mails.FirstOrDefault(mail => mail.Id == id);
        // The first case that fits decides. A mail that has not begun looks empty. Claimed stands
        // before expired, so that a repeat succeeds even after the mail has run out: claimed with
        // key "a", it gives 0 for "a" but 20104 for "b" or for no key.
        int code = mail switch
        {
            null or { Goods.Count: 0 } => Empty,
            _ when mail.Starts > world.Now => Empty,
            { IsClaimed: true } when key == "" || mail.ClaimKey != key => Claimed,
            { IsClaimed: true } => 0,
            _ => mail.Expires <= world.Now ? Expired : 0,
        };
        if (code != 0) return new { code };
        // Code 0 is reached only with a mail, so neither account nor mail is null from here on.
        var visit = Visit.Begin(world, account!, 0);
        // A repeat only shows the goods again; Grant is not called a second time.
        if (mail!.IsClaimed)
        {
            visit.Shown.Rewards.Add(mail.Goods);
            visit.TellAll();
        }
        else
        {
            (mail.IsClaimed, mail.ClaimKey) = (true, key);
            Purse.Grant(visit, mail.Goods);
        }
        var changes = visit.Close();
        changes.UpdateTransId = null;
        // Goods, claim mark and key are written together, so a later repeat finds the mail claimed
        // under its key.
        database.Save(account, null);
        return new { code, data = new { customRewards = JsonFormatter.Default.Format(changes) } };
    }

    /// <summary>
    /// An unknown account or mail is passed over in silence, so reading or deleting twice does no
    /// harm. Each change is saved on its own.
    /// </summary>
    void Change(Account? account, string id, Action<Mail> change)
    {
        if (account?.Player.Mails.FirstOrDefault(mail => mail.Id == id) is not { } mail) return;
        change(mail);
        database.Save(account, null);
    }

    /// <summary>
    /// Mails that have not begun or have run out are told too, with their times. The type is 1 with
    /// goods and 2 without.
    /// </summary>
    object Tell(Mail mail, ulong userId, string language) => new
    {
        mailId = mail.Id,
        mailScope = 1,
        mailType = mail.Goods.Count > 0 ? 1 : 2,
        mailTitle = Translation.Find(world, mail.Title, language),
        mailContent = Translation.Find(world, mail.Letter, language),
        effectiveAt = Date(mail.Starts),
        expireAt = Date(mail.Expires),
        rewards = mail.Goods.Select(goods => new { id = $"{goods.ConfigId}", count = goods.Count, extraData = "" }),
        userId = $"{userId}",
        readed = mail.IsRead,
        claimed = mail.IsClaimed,
    };

    static JsonContent Envelope(object data) => JsonContent.Create(new { code = 0, message = "", data });
    static string Date(ulong time) => DateTimeOffset.FromUnixTimeSeconds((long)time).ToString("yyyy-MM-dd'T'HH:mm:ss'Z'");
}
