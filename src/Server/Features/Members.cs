using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>Finds whoever has signed in at the account service by the token that he got there.</summary>
sealed class Members(World world, Database database)
{
    /// <summary>Null when the token is unknown, or was not used for too long.</summary>
    public Member? FindByToken(string token) =>
        database.FindMemberByToken(Digest(token)) is { } member && member.LastLogin + (ulong)world.Constant("SignInDays").TypeInt * 86_400 >= world.Now ? member : null;

    /// <summary>Stands for what nobody may read here.</summary>
    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
