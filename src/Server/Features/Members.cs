using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>Finds whoever has signed in at the account service by the token that he got there.</summary>
sealed class Members(World world, Database database)
{
    /// <summary>The player is whoever has this computer.</summary>
    public const string Computer = "traditional";

    public const string Phone = "phone", Social = "qq";

    // Texts.
    const uint ComputerName = 18121, ChatName = 18122, SocialName = 18123;

    /// <summary>He has proved who he is at another service; he may be new here. Tokens that he had before are worth nothing any more.</summary>
    public Member SignIn(string type, string outsideId, string token, out bool isNew)
    {
        if (type != Computer) outsideId = Digest(outsideId);
        var member = database.FindMember(type, outsideId);
        isNew = member == null;
        // A computer belongs to somebody who may buy one, and other services know how old their players are. A phone tells nothing.
        member ??= new() { Id = database.LastMemberId + 1, Type = type, OutsideId = outsideId, Birthday = type == Phone ? "" : "19900101" };
        (member.TokenDigest, member.LastLogin) = (Digest(token), world.Now);
        return member;
    }

    /// <summary>By which the player is greeted.</summary>
    public string NameOf(Member member, string language) => member.Type == Phone ? member.Phone
        : Translation.Find(world, member.Type switch { Computer => ComputerName, Social => SocialName, _ => ChatName }, language);

    /// <summary>Null when the token is unknown, or was not used for too long.</summary>
    public Member? FindByToken(string token) =>
        database.FindMemberByToken(Digest(token)) is { } member && member.LastLogin + (ulong)world.Constant("SignInDays").TypeInt * 86_400 >= world.Now ? member : null;

    /// <summary>Stands for what nobody may read here.</summary>
    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
