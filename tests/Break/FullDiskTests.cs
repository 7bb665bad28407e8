/*
 * Sends each request class of the game, and the calls in Others that go by other ways, while
 * FullDisk leaves little or no room. The first round has no room, so each request must blame the
 * disk and Compare must then find nothing changed. Later rounds leave a random room, where some
 * requests may succeed, so only certain answers count as faults and a login brings the game up to
 * date.
 */
using Quarn.CNUser;
using Quarn.CNUser.Net;
using Quarn.Mail;

namespace Brimwold.Game.Tests;

/// <summary>Asks the servers for everything while nothing can be written.</summary>
[Collection("Game")]
public sealed class FullDiskTests : ShopTest
{
    const int Room = 40_000;

    /// <summary>Whoever asks hears whether the disk is to blame.</summary>
    static readonly Dictionary<string, Action<Action<bool>>> Others = new()
    {
        ["sign-in"] = told => QuarnUserClient.LoginOAuthChannel(UserAccount.ChannelTraditional, null, "somebody", _ => told(false), _ => told(IsBlamed)),
        ["time of play"] = told => QuarnUserClient.UpdateUserOnlineData(Account, [], _ => told(false), _ => told(IsBlamed)),
        ["age"] = told => QuarnUserClient.ValidateIdentity(Account, _ => told(false), _ => told(IsBlamed)),
        ["removal"] = told => QuarnUserClient.RequestUnregistAccount(Account.AccessToken, Account.LoginChannel, null, _ => told(false), _ => told(IsBlamed)),
        ["presents"] = told => MailManager.GetMailReward(["2"], (_, _, code) => told(code == 507)),
        ["letter"] = told => MailManager.MarkMailAsRead("2", 1, (_, _, code) => told(code == 507)),
        ["old letters"] = told => MailManager.DeleteMails(["2"], (_, _, code) => told(code == 507)),
    };

    /// <summary>
    /// It reads the token of the current account at each use, so somebody must be signed in before
    /// a call in Others runs.
    /// </summary>
    static UserAccount Account => new()
    {
        AccessToken = UserAccoutManager.Instance.CurrentAccount!.AccessToken, LoginChannel = UserAccount.ChannelTraditional, RealName = "张三", IdCard = "11010519491231002X",
    };

    static bool IsBlamed => Http.Explain("") != "";

    [Fact]
    public void Every_request_says_so_and_changes_nothing()
    {
        GameTemplates.Register();
        // The sign-in has to succeed while there is still room.
        Do<bool>((done, _) => new ProcessLogin().Start(_ => done(true), login => Assert.Fail(login?.errorMsg)));
        Prepare(state => state.Currency.Diamonds = 10_000);
        StepUntil(() => QuarnMailManager.Instance.GetRedDotCount() > 0);
        // Reflection finds the classes, so a new request is tested without being listed here. Each
        // needs a constructor without parameters.
        var kinds = typeof(IRequest).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IRequest))).ToList();
        var random = new Random(Seed);
        var faults = new List<string>();
        // Without any room everything fails; with a little, whatever comes too late.
        for (int i = 0, size = 0; i < Effort.Times(1); i++, size = random.Next(Room))
        {
            // Leaving this block gives the room back, which must happen before Compare or LogIn
            // below.
            using (new FullDisk(Server.Switches, size))
            {
                foreach (var kind in kinds)
                {
                    Tips.Clear();
                    var request = (IRequest)Activator.CreateInstance(kind)!;
                    request.CommonParams = NetworkManager.GetCommonParams();
                    IAnswer? answer = null;
                    HttpNetManager.Instance.SendMessage(request, given => answer = given, ifForce: true, ifCache: false);
                    StepUntil(() => answer != null);
                    bool isTold = answer!.Code == Const.ErrorCode.ServerDisk && Tips.Contains(ETips.Disk_Failure);
                    // Without room, any answer that does not blame the disk is a fault. With some
                    // room, it is one only if MayPass accepts its code.
                    if (!isTold && (size == 0 || HttpNetManager.MayPass(answer.Code))) faults.Add($"{kind.Name}, room for {size}: {answer.Code}, {string.Join(' ', Tips)}");
                }
                if (size == 0)
                    foreach (var (name, ask) in Others)
                    {
                        // Null means that no answer has come yet; false means that one came
                        // without blaming the disk.
                        bool? told = null;
                        ask(blamed => told = blamed);
                        StepUntil(() => told != null);
                        if (told == false) faults.Add($"{name}: nobody blames the disk");
                    }
            }
            if (size == 0) Compare();
            else LogIn();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
