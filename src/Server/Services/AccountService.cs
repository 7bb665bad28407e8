/*
 * Answers the account requests: login, phone codes, identity check, play time and deletion. The
 * outer Answer opens the sealed body, takes the name behind the prefix, runs the handler found in
 * _requests and seals the object that it returns. A Refusal thrown inside a handler becomes an
 * answer that holds only its code. The handlers for identity, play time and deletion find the
 * member by his token, so a login has to come first. StartDay must run before the play time of
 * today is read or added to.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimwold.Server;

/// <summary>Signs players in, checks how old they are and hears how long they play. Requests and answers are sealed.</summary>
sealed class AccountService : Service
{
    const int Parameters = 20001, IdentityTaken = 20006, TokenUnknown = 20008, IdentityWrong = 20010, NoFreeCodes = 20021, CodeWrong = 20022;

    const int ShownStart = 3, ShownEnd = 4;
    const string Prefix = "/api/v1/";

    /// <summary>Where players send a text message when the free ones are used up.</summary>
    const string MessageNumber = "1069 2024";

    readonly World _world;
    readonly Database _database;
    readonly Members _members;
    readonly PhoneCodes _codes;
    /// <summary>
    /// Keyed by the path behind Prefix. A name that is missing here is answered with the code
    /// Parameters, not with 404.
    /// </summary>
    readonly Dictionary<string, Func<JsonObject, object>> _requests;

    public AccountService(World world, Database database, Members members, Switches switches, TaskFactory inTurn) : base(switches, inTurn)
    {
        (_world, _database, _members, _codes) = (world, database, members, new(world));
        _requests = new()
        {
            ["user/login"] = LogIn,
            ["user/captcha"] = SendCode,
            ["user/idcard/validate"] = CheckIdentity,
            ["user/heartbeat"] = CountPlay,
            ["user/clear"] = Delete,
        };
    }

    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body)
    {
        string path = request.RequestUri!.AbsolutePath;
        // What the player's phone has sent.
        if (path == "/messages") return _codes.Confirm(Encoding.UTF8.GetString(body)) ? new ByteArrayContent([]) : null;
        // Null becomes 404 in the base class: a foreign path or a body that cannot be opened gets
        // no sealed answer, whereas a refusal by a handler does.
        if (!path.StartsWith(Prefix, StringComparison.Ordinal) || Open(body) is not { } asked) return null;
        string name = path[Prefix.Length..];
        // An answer prepared in Switches goes first. The handler does not run then, so nothing is
        // changed, and the text is sealed as it is, even when it is no JSON.
        return new ByteArrayContent(SealedText.Seal(Switches.TakeAnswer(name) ?? JsonSerializer.Serialize(Answer(name, asked)), BuildSettings.AccountAnswerPublicKey));
    }

    /// <summary>
    /// The result is declared as object, so the serializer writes the properties of the anonymous
    /// type that the handler really returned.
    /// </summary>
    object Answer(string name, JsonObject asked)
    {
        try { return _requests.TryGetValue(name, out var handler) ? handler(asked) : throw new Refusal(Parameters); }
        catch (Refusal refusal) { return new { code = refusal.Code }; }
    }

    /// <summary>
    /// With a token the member is looked up; without one the outside id is proven first and a new
    /// token of 64 hexadecimal digits is made.
    /// </summary>
    object LogIn(JsonObject asked)
    {
        string type = Asked.Text(asked["accountType"]), token = Asked.Text(asked["token"]);
        Member? member;
        bool isNew = false;
        if (token != "")
        {
            member = _members.FindByToken(token);
            // For an unknown token the left side is null, so this one test refuses both that and a
            // token of another account type. Behind it the member is not null.
            if (member?.Type != type) throw new Refusal(TokenUnknown);
        }
        else
        {
            token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
            // Must come before SignIn: a missing id or a wrong code throws here, before an account
            // can be made.
            string id = ProveOutsideId(type, asked);
            member = _members.SignIn(type, id, token, out isNew);
            if (type == Members.Phone) member.Phone = Hide(id);
        }
        member.LastLogin = _world.Now;
        // Before the save and before PlayedToday is read for the answer; otherwise whoever comes
        // back on a new day would be told the time of an earlier one.
        StartDay(member);
        _database.Save(member);

        int age = AgeOf(member);
        var player = _database.FindByOwner($"{member.Id}")?.Player;
        // PaidToday belongs to the day that ends at NextReset. Once that has passed, or when there
        // is no player yet, the answer below tells 0 for today.
        var spent = player?.Spending ?? new();
        return new
        {
            code = 0,
            token,
            data = new
            {
                userId = $"{member.Id}",
                token,
                isNewUser = isNew,
                nickname = _members.NameOf(member, Asked.Text((asked["clientData"] as JsonObject)?["appLanguage"])),
                phone = member.Phone,
                openId = member.OutsideId,
                unionId = "",
                serverTime = DateTimeOffset.FromUnixTimeSeconds((long)_world.Now).ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture),
                validateIdentity = age < 0 ? 0 : 1,
                addictLevel = LevelOf(age),
                age = Math.Max(age, 0),
                totalOnlineTime = member.PlayedEver,
                todayOnlineTime = member.PlayedToday,
                totalPaymentAmount = InHundredths(spent.Total),
                monthlyPaymentAmount = InHundredths(spent.Month),
                todayPaymentAmount = player?.NextReset > _world.Now ? InHundredths(spent.PaidToday) : 0,
            },
        };
    }

    /// <summary>Whoever vouches for the player has given him the proof that stands in the request.</summary>
    string ProveOutsideId(string type, JsonObject asked)
    {
        // The type decides which field holds the id. An unknown type gives an empty id, which is
        // refused just like a missing field.
        string id = type switch
        {
            Members.Phone => Asked.Text(asked["phone"]),
            Members.Computer => Asked.Text(asked["socialId"]),
            Members.Social => Asked.Text(asked["accessToken"]),
            _ when type == BuildSettings.ChatAppChannel => Asked.Text(asked["thirdpartyCode"]),
            _ => "",
        };
        Refusal.Unless(id != "", Parameters);
        // Take uses the code up, so it is called for phones only, and only when there is a number.
        Refusal.Unless(type != Members.Phone || _codes.Take(id, Asked.Text(asked["captcha"])), CodeWrong);
        return id;
    }

    /// <summary>Like 138****5678.</summary>
    static string Hide(string phone) => phone.Length <= ShownStart + ShownEnd ? "****" : $"{phone[..ShownStart]}****{phone[^ShownEnd..]}";

    object SendCode(JsonObject asked)
    {
        string phone = Asked.Text(asked["phone"]);
        Refusal.Unless(phone != "", Parameters);
        if (_codes.TrySend(phone, out int remaining)) return new { code = 0, data = new { remaining } };
        // The code goes to the game itself here, and logs nobody in until the same text has
        // arrived at /messages.
        return new { code = NoFreeCodes, data = new { remaining, uplinkSMS = MessageNumber, captcha = _codes.AskForMessage(phone) } };
    }

    object CheckIdentity(JsonObject asked)
    {
        var member = Find(asked);
        string number = Asked.Text(asked["idCardNumber"]);
        bool isReal = IdentityNumber.TryGetBirthday(number, out var birthday);
        Refusal.Unless(isReal && Asked.Text(asked["idCardName"]) != "", IdentityWrong);
        // Only the digest is kept, not the number. Upper case comes first, so that a number with a
        // letter gives the same digest however it was typed.
        string digest = _members.Hide(number.ToUpperInvariant());
        // A member may send his own number again; it is refused only when another member holds it.
        Refusal.Unless(_database.FindMemberByIdentity(digest) is not { } other || other.Id == member.Id, IdentityTaken);
        (member.IdentityDigest, member.Birthday) = (digest, birthday.ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        _database.Save(member);
        int age = AgeOf(member);
        return new { code = 0, validated = true, data = new { age, addictLevel = LevelOf(age) } };
    }

    /// <summary>Nothing counts twice.</summary>
    object CountPlay(JsonObject asked)
    {
        var member = Find(asked);
        StartDay(member);
        foreach (var stretch in (asked["activeTimeSegments"] as JsonArray ?? []).OfType<JsonObject>())
        {
            if (!TryGetTime(stretch, "startAt", out ulong start) || !TryGetTime(stretch, "endAt", out ulong end)) continue;
            // What was counted before is cut off, and so is what lies in the future. With
            // PlayedUntil at 1000, a stretch from 900 to 1100 counts 100 seconds; sent again it
            // begins at 1100 and is skipped. Stretches have to come in order of time, since one
            // that ends before PlayedUntil is dropped.
            start = Math.Max(start, member.PlayedUntil);
            end = Math.Min(end, _world.Now);
            if (end <= start) continue;
            member.PlayedEver += end - start;
            // Only the part since the start of the day counts for today. If the day began at
            // 10000, a stretch from 9900 to 10060 adds 60. One that ended at 9950 adds 0, because
            // the inner Min keeps the unsigned difference from going below zero.
            member.PlayedToday += end - Math.Min(end, Math.Max(start, _world.Calendar.StartOfDay(_world.Now, 0)));
            member.PlayedUntil = end;
        }
        _database.Save(member);
        return new { code = 0 };
    }

    object Delete(JsonObject asked)
    {
        // Deleted accounts are asked about first, because Find refuses a token that it does not
        // know. So a repeated deletion is answered with 0 as well.
        if (!_database.WasDeleted(Members.Digest(Asked.Text(asked["token"])))) _database.Delete(Find(asked));
        return new { code = 0 };
    }

    Member Find(JsonObject asked) => _members.FindByToken(Asked.Text(asked["token"])) ?? throw new Refusal(TokenUnknown);

    /// <summary>
    /// Holds PlayedUntil to the present, as a value in the future would make CountPlay drop
    /// stretches until the clock had caught up. Then it clears today's time if the last counted
    /// moment lies before today.
    /// </summary>
    void StartDay(Member member)
    {
        // The computer's clock may have been put back.
        member.PlayedUntil = Math.Min(member.PlayedUntil, _world.Now);
        if (member.PlayedUntil < _world.Calendar.StartOfDay(_world.Now, 0)) member.PlayedToday = 0;
    }

    /// <summary>-1 when it is not known.</summary>
    int AgeOf(Member member)
    {
        if (Switches.Age > 0) return Switches.Age;
        if (!IdentityNumber.TryParse(member.Birthday, out var birthday)) return -1;
        var today = _world.Calendar.DateOf(_world.Now);
        // A wrong clock makes no child of an adult.
        return Math.Max(IdentityNumber.AgeOn(today < Calendar.FirstDay ? Calendar.FirstDay : today, birthday), 0);
    }

    /// <summary>By which rules the player plays; 0 while his age is not known.</summary>
    static int LevelOf(int age) => age switch { < 0 => 0, < 8 => 1, < 16 => 2, < 18 => 3, _ => 4 };

    /// <summary>
    /// Rounded, because a double such as 0.29 times 100 gives a little less than 29, and the cast
    /// alone would make 28 of it.
    /// </summary>
    static long InHundredths(double yuan) => (long)Math.Round(yuan * 100);

    /// <summary>
    /// Null for a body that cannot be decrypted or is no JSON, which is logged, and also for JSON
    /// that is no object, which is not.
    /// </summary>
    JsonObject? Open(byte[] body)
    {
        try { return Asked.Read(SealedText.Open(body, BuildSettings.AccountRequestPrivateKey)); }
        catch (Exception e) when (e is CryptographicException or JsonException)
        {
            _world.Log($"an account request that cannot be read is refused: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// A time without an offset is taken as UTC. Times before 1970 become 0, since a negative
    /// number would turn into a huge one in the cast; a text that cannot be read leaves 0 and
    /// returns false.
    /// </summary>
    static bool TryGetTime(JsonObject node, string name, out ulong time)
    {
        bool isTime = DateTimeOffset.TryParse(Asked.Text(node[name]), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date);
        time = (ulong)Math.Max(date.ToUnixTimeSeconds(), 0);
        return isTime;
    }
}
