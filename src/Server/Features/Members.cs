using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>Who signs in at the account service, and by what he is known afterwards.</summary>
sealed class Members(World world, Database database)
{
    /// <summary>Null when the token is unknown, or was not used for too long.</summary>
    public Member? FindByToken(string token) =>
        database.FindMemberByToken(Digest(token)) is { } member && member.LastLogin + (ulong)world.Constant("SignInDays").TypeInt * 86_400 >= world.Now ? member : null;

    /// <param name="outsideId">Who he is at the service that vouches for him.</param>
    /// <returns>A new token; the last one is worth nothing any more.</returns>
    public string LogIn(string type, string outsideId, out Member member, out bool isNew)
    {
        var known = database.FindMember(type, outsideId);
        isNew = known == null;
        member = known ?? new() { Id = database.LastMemberId + 1, Type = type, OutsideId = outsideId };
        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        member.TokenDigest = Digest(token);
        return token;
    }

    /// <summary>Stands for what nobody may read here.</summary>
    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
