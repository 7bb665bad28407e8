/*
 * Turns a request into a visit to one account. A login is matched by member, channel id or device,
 * and creates an account when none is found. Other requests are matched by token, and late ones,
 * failing that, by account id or device; whoever is still unknown is refused.
 */
using System.Security.Cryptography;
using Proto.Common;
using Proto.User;

namespace Brimwold.Server;

/// <summary>Finds out who sends a request.</summary>
sealed class Accounts(World world, Database database, Members members)
{
    /// <param name="late">It waited in the client's journal, perhaps without a token or with one that is gone.</param>
    public Visit Open(IRequest request, bool late)
    {
        var sender = request.CommonParams ?? new();
        var account = request is UserLoginRequest login
            ? LogIn(login, sender.DeviceId)
            : database.FindByToken(sender.AccessToken) ?? (late ? FindWithoutToken(sender) : null) ?? throw new Refusal(Code.Token);
        return Visit.Begin(world, account, sender.TransId);
    }

    /// <summary>By his sign-in. Only who has none is whoever played last on his device.</summary>
    Account? FindWithoutToken(CommonParams sender) => sender.AccountId == ""
        ? database.FindByDevice(sender.DeviceId)
        : database.FindByOwner(sender.AccountId) ?? database.FindByOwner(OfChannel(sender.AccountId));

    Account LogIn(UserLoginRequest login, string device)
    {
        Refusal.Unless(device != "", Code.Login);
        world.FollowGame();
        // A verification that matches no member is refused; it does not fall back to the channel
        // id or to a guest. A member's owner key is his bare id, the same form by which
        // Database.Delete finds his account.
        string? owner = login.Verification != "" ? $"{members.FindByToken(login.Verification)?.Id ?? throw new Refusal(Code.Login)}" : login.GmUserId != "" ? OfChannel(login.GmUserId) : null;
        var account = (owner == null ? database.FindWithoutOwner(device) : database.FindByOwner(owner)) ?? Create(owner, device);
        account.Device = device;
        account.LastLogin = (long)world.Now;
        database.Enter(account, oldest: (long)world.Now - world.Constant("JournalDays").TypeInt * 86_400L);
        return account;
    }

    /// <summary>
    /// The prefix keeps channel ids apart from member ids: "channel 7" is not member "7".
    /// </summary>
    static string OfChannel(string accountId) => $"channel {accountId}";

    Account Create(string? owner, string device)
    {
        // One above the last id, but not below FirstUserId.
        ulong id = Math.Max(database.LastUserId + 1, (ulong)world.Constant("FirstUserId").TypeInt);
        return new()
        {
            UserId = id,
            Owner = owner,
            Device = device,
            Token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)),
            Player = new() { UserId = id },
        };
    }
}
