using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

// Members of the account service.
sealed partial class Database
{
    public ulong LastMemberId => Read("SELECT max(id) FROM member", row => row.IsDBNull(0) ? 0 : (ulong)row.GetInt64(0));

    public List<Member> Members => Read("SELECT state FROM member WHERE state IS NOT NULL", row =>
    {
        var all = new List<Member>();
        do all.Add(Parse(row));
        while (row.Read());
        return all;
    }) ?? [];

    public Member? FindMember(string type, string outsideId) => ReadMember("outside", OutsideKey(type, outsideId));
    public Member? FindMemberByToken(string digest) => ReadMember("token", digest);
    public Member? FindMemberByIdentity(string digest) => ReadMember("identity", digest);

    public bool WasDeleted(string digest) => Read("SELECT 1 FROM member WHERE token = $key AND state IS NULL", static _ => true, digest);

    public void Save(Member member) => WriteTogether(() => Write(member));

    /// <summary>Nothing of what they were before stays in any file.</summary>
    /// <param name="seal">Takes the place of the digests in what was set aside.</param>
    public void Save(List<Member> members, Func<string, string> seal)
    {
        // Earlier games left old rows in free places.
        Command("VACUUM").ExecuteNonQuery();
        WriteTogether(() => members.ForEach(Write));
        _isPrecious = true;
        Fold();
        if (_mark != null) Rescue.SealAside(_options.Folder!, seal);
    }

    /// <summary>With all that he has in the game. The numbers stay taken: what a device still keeps under them is not for the next player.
    /// So does his last token: whoever missed the answer asks again with it.</summary>
    public void Delete(Member member)
    {
        WriteTogether(() =>
        {
            if (FindByOwner($"{member.Id}") is { } account) WriteRow("account", (long)account.UserId, null, null, null, null, null, null);
            WriteRow("member", (long)member.Id, null, member.TokenDigest, null, null);
        });
        // Or a damaged file would bring him back.
        KeepCopy();
    }

    void Write(Member member) => WriteRow("member", (long)member.Id, OutsideKey(member.Type, member.OutsideId), member.TokenDigest,
        member.IdentityDigest == "" ? null : member.IdentityDigest, member.ToByteArray());

    static Member Parse(SqliteDataReader row) => Member.Parser.ParseFrom(row.GetFieldValue<byte[]>(0));

    static string OutsideKey(string type, string outsideId) => $"{type} {outsideId}";

    Member? ReadMember(string column, string key) => Read($"SELECT state FROM member WHERE {column} = $key AND state IS NOT NULL", Parse, key);
}
