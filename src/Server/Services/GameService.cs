/*
 * Answers the game's frames so that a repeated request is not carried out twice. Receive checks
 * version and checksum and reads the message, Serve opens the player's visit and lets it answer,
 * and Keep saves the account together with the answer under the guid of the request. When that
 * guid comes again, the stored answer is used. Refusals and faults go through Refuse, which stores
 * an answer only if its code is not in Passing.
 */
using System.Security.Cryptography;
using System.Text;
using Proto.Common;

namespace Brimwold.Server;

/// <summary>The game server: answers the frames that the game sends.</summary>
sealed class GameService(World world, Database database, Members members, Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    const string Version = "7";

    /// <summary>A request of the client's journal that failed so often is given up; it would block the game for ever.</summary>
    const int MostFailures = 3;

    /// <summary>These answers are about the moment: who asks again may get another one.</summary>
    static readonly int[] Passing = [Code.StaleNumber, Code.Token, Code.Exception, Code.Maintaining, Code.TooOften, Code.Maintenance, Code.Disk];

    static readonly byte[] CheckPrefix = Encoding.ASCII.GetBytes(BuildSettings.RequestCheckPrefix + "0");

    readonly Accounts _accounts = new(world, database, members);
    /// <summary>
    /// Failures by guid, in memory only: after a restart the counting begins anew.
    /// </summary>
    readonly Dictionary<string, int> _failures = [];

    protected override HttpContent Answer(HttpRequestMessage request, byte[] body)
    {
        if (request.RequestUri!.AbsolutePath == UcLogin.Path) return UcLogin.Answer(body);
        string? Header(string name) => request.Headers.TryGetValues(name, out var values) ? values.First() : null;
        return new ByteArrayContent(Receive(body, Header("QevVersion"), Header("QevCheck"), Header("messageGuid")));
    }

    /// <summary>Opens the frame, when it comes from this game.</summary>
    byte[] Receive(byte[] frame, string? version, string? check, string? guid)
    {
        if (Switches.TakeNotice() is { } notice) return Frame.Write(notice);
        if (version != Version) return Notice(Code.OldVersion, BuildSettings.StorePageUrl);
        // SHA-256 over prefix and frame, in upper-case hexadecimal digits. The comparison heeds
        // case, and a missing header is refused too.
        if (check != Convert.ToHexString(SHA256.HashData([.. CheckPrefix, .. frame]))) return Notice(Code.Cheat);
        var request = Frame.Read(frame, out string error);
        // Requests and answers are read by the same Frame.Read, so an answer sent as a request has
        // to be sorted out here.
        if (request is not null and not IAnswer) return Serve(request, guid);
        world.Log($"a request is refused: {(request == null ? error : "it is an answer")}");
        return Notice(Code.Parameters);
    }

    byte[] Serve(IMessageExtention message, string? guid)
    {
        Visit? visit = null;
        IAnswer? known = null;
        try
        {
            known = guid != null && database.FindAnswer(guid) is { } frame ? (IAnswer?)Frame.Read(frame, out _) : null;
            // Refused once, refused for ever.
            if (known is { Code: not 0 }) return Frame.Write(known);
            // Opened for a repeated request too, because AnswerAgain needs the visit. A message
            // that is no IRequest has none; it gets a plain answer, and no account is saved.
            if (message is IRequest opened) visit = _accounts.Open(opened, guid != null);
            // Comes after the visit is opened, so that a refusal with StaleNumber can tell the
            // game the number to go on from.
            if (Switches.TakeRefusal() is not 0 and var code) throw new Refusal(code);
            var answer = visit == null ? PackageFactory.CreateAnswer(message) : known == null ? visit.Answer((IRequest)message) : visit.AnswerAgain(known);
            return Keep(answer, guid, visit?.Account);
        }
        catch (Refusal refusal) { return Refuse(message, guid, refusal.Code, visit); }
        catch (Exception e) when (DatabaseFile.IsDiskFault(e))
        {
            world.Log($"request {message.GetMessageId()} could not be written: {e.Message}");
            // What was carried out before must not be taken for refused.
            return Refuse(message, guid, known == null ? Code.Disk : Code.Exception, visit);
        }
        catch (Exception e)
        {
            world.Log($"request {message.GetMessageId()} failed: {e}");
            // The first two failures of a guid give Exception, which is not stored, so the game
            // may try again. The third gives NoRow, which is stored and answers each later repeat.
            return Refuse(message, guid, IsHopeless(guid) ? Code.NoRow : Code.Exception, visit);
        }
    }

    /// <summary>
    /// Hands no account to Keep, so a refusal does not save what the visit had changed before it
    /// failed.
    /// </summary>
    byte[] Refuse(IMessageExtention message, string? guid, int code, Visit? visit)
    {
        var answer = PackageFactory.CreateErrorMessage(message, code);
        // With a number that is out of date the game needs the one to go on from.
        if (code == Code.StaleNumber && answer is IChangingAnswer changing && visit != null) changing.CommonData = new() { UpdateTransId = visit.Number };
        // Without a guid nothing is stored under the request, and a repeat is tried afresh. If the
        // refusal itself cannot be written, Disk is sent without saving.
        try { return Keep(answer, Passing.Contains(code) ? null : guid, null); }
        catch (Exception e) when (DatabaseFile.IsDiskFault(e)) { return Frame.Write(PackageFactory.CreateErrorMessage(message, Code.Disk)); }
    }

    /// <summary>
    /// Account and answer go into one Save, before the frame is sent. If the account were saved
    /// without the answer, a repeat would be carried out again.
    /// </summary>
    byte[] Keep(IAnswer answer, string? guid, Account? account)
    {
        byte[] frame = Frame.Write(answer);
        database.Save(account, guid == null ? null : (guid, (long)world.Now, frame));
        return frame;
    }

    bool IsHopeless(string? guid)
    {
        // Without a guid repeats cannot be told apart, so nothing is counted.
        if (guid == null) return false;
        int failures = _failures[guid] = _failures.GetValueOrDefault(guid) + 1;
        if (failures < MostFailures) return false;
        _failures.Remove(guid);
        return true;
    }

    static byte[] Notice(int code, string text = "") => Frame.Write(new ErrorMsg { Code = code, Msg = text });
}
