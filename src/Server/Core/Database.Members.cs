using Google.Protobuf;

namespace Brimwold.Server;

// Members of the account service.
sealed partial class Database
{
    public ulong LastMemberId => Read("SELECT max(id) FROM member", row => row.IsDBNull(0) ? 0 : (ulong)row.GetInt64(0));

    public Member? FindMember(string type, string outsideId) => ReadMember("outside", OutsideKey(type, outsideId));
    public Member? FindMemberByToken(string digest) => ReadMember("token", digest);
    public Member? FindMemberByIdentity(string digest) => ReadMember("identity", digest);

    public void Save(Member member) => WriteTogether(() => WriteRow("member", (long)member.Id, OutsideKey(member.Type, member.OutsideId), member.TokenDigest,
        member.IdentityDigest == "" ? null : member.IdentityDigest, member.ToByteArray()));

    /// <summary>With all that he has in the game. The numbers stay taken: what a device still keeps under them is not for the next player.</summary>
    public void Delete(Member member)
    {
        WriteTogether(() =>
        {
            if (FindByOwner($"{member.Id}") is { } account) WriteRow("account", (long)account.UserId, null, null, null, null, null, null);
            WriteRow("member", (long)member.Id, null, null, null, null);
        });
        // Or a damaged file would bring him back.
        KeepCopy();
    }

    static string OutsideKey(string type, string outsideId) => $"{type} {outsideId}";

    Member? ReadMember(string column, string key) => Read($"SELECT state FROM member WHERE {column} = $key", row => Member.Parser.ParseFrom(row.GetFieldValue<byte[]>(0)), key);
}
