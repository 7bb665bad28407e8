using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>Finds whoever has signed in at the account service by the token that he got there.</summary>
sealed class Members(World world, Database database, DigestKey key)
{
    /// <summary>The player is whoever has this computer.</summary>
    public const string Computer = "traditional";

    const string Ready = "ready";

    public const string Phone = "phone", Social = "qq";

    // Texts.
    const uint ComputerName = 18121, ChatName = 18122, SocialName = 18123;

    /// <summary>He has proved who he is at another service; he may be new here. Tokens that he had before are worth nothing any more.</summary>
    public Member SignIn(string type, string outsideId, string token, out bool isNew)
    {
        if (type != Computer) outsideId = Hide(outsideId);
        var member = database.FindMember(type, outsideId);
        isNew = member == null;
        // A computer belongs to somebody who may buy one, and other services know how old their players are. A phone tells nothing.
        member ??= new() { Id = database.LastMemberId + 1, Type = type, OutsideId = outsideId, Birthday = type == Phone ? "" : "19900101", IsKeyed = true };
        (member.TokenDigest, member.LastLogin) = (Digest(token), world.Now);
        return member;
    }

    /// <summary>Somebody who is known without a sign-in. When the token is that of another player, he plays.</summary>
    public void SignInReady(string token)
    {
        if (database.FindMemberByToken(Digest(token)) is null or { OutsideId: Ready }) database.Save(SignIn(Computer, Ready, token, out _));
    }

    /// <summary>Those from before there was a key get digests that need one.</summary>
    public void CarryOver()
    {
        var old = database.Members.FindAll(member => !member.IsKeyed);
        foreach (var member in old)
        {
            if (member.Type != Computer) member.OutsideId = key.Seal(member.OutsideId);
            if (member.IdentityDigest != "") member.IdentityDigest = key.Seal(member.IdentityDigest);
            member.IsKeyed = true;
        }
        if (old.Count > 0) database.Save(old, key.Seal);
    }

    /// <summary>By which the player is greeted.</summary>
    public string NameOf(Member member, string language) => member.Type == Phone ? member.Phone
        : Translation.Find(world, member.Type switch { Computer => ComputerName, Social => SocialName, _ => ChatName }, language);

    /// <summary>
    /// Null when the token is unknown, or was not used for too long. A phone stays signed in: no message is sent to it, so that its number may be made up,
    /// and nobody could type that again.
    /// </summary>
    public Member? FindByToken(string token) =>
        database.FindMemberByToken(Digest(token)) is { } member && (member.Type == Phone || member.LastLogin + (ulong)world.Constant("SignInDays").TypeInt * 86_400 >= world.Now) ? member : null;

    /// <summary>Stands for what nobody may read here, and could find out from a plain digest: there are not many phone numbers.</summary>
    public string Hide(string secret) => key.Seal(Digest(secret));

    /// <summary>Stands for what nobody may read here, and nobody can guess.</summary>
    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
