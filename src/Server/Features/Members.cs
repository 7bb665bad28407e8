using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>Finds whoever has signed in at the account service by the token that he got there.</summary>
sealed class Members(World world, Database database)
{
    /// <summary>The player is whoever has this computer.</summary>
    public const string Computer = "traditional";

    /// <summary>He has proved who he is at another service; he may be new here. Tokens that he had before are worth nothing any more.</summary>
    public Member SignIn(string type, string outsideId, string token, out bool isNew)
    {
        if (type != Computer) outsideId = Digest(outsideId);
        var member = database.FindMember(type, outsideId);
        isNew = member == null;
        // A computer belongs to somebody who may buy one.
        member ??= new() { Id = database.LastMemberId + 1, Type = type, OutsideId = outsideId, Birthday = type == Computer ? "19900101" : "" };
        (member.TokenDigest, member.LastLogin) = (Digest(token), world.Now);
        return member;
    }

    /// <summary>Null when the token is unknown, or was not used for too long.</summary>
    public Member? FindByToken(string token) =>
        database.FindMemberByToken(Digest(token)) is { } member && member.LastLogin + (ulong)world.Constant("SignInDays").TypeInt * 86_400 >= world.Now ? member : null;

    /// <summary>Stands for what nobody may read here.</summary>
    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
