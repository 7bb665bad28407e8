using Quarn.CNUser;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SignInTests : NetTest
{
    protected override bool HasAccount => false;
    static UserAccoutManager Accounts => UserAccoutManager.Instance;

    [Fact]
    public void ThePlayerIsSignedInAtOnceAndFoundAgainAfterARestart()
    {
        SignIn();
        Assert.Equal(("1", UserAccount.AgeLevel.Adult, true), (Accounts.CurrentAccount!.UID, Accounts.CurrentAccount.AgeRange, Accounts.IsLogin));
        string token = Accounts.CurrentAccount.AccessToken;
        ulong player = LogIn().UserId;
        Open();
        Assert.Equal((token, false), (Accounts.CurrentAccount!.AccessToken, Accounts.IsLogin));
        SignIn();
        Assert.Equal((token, player), (Accounts.CurrentAccount.AccessToken, LogIn().UserId));
    }

    [Fact]
    public void AnAccountThatTheServiceHasForgottenIsMadeAnew()
    {
        SignIn();
        Accounts.CurrentAccount!.AccessToken = "old";
        Accounts.Save();
        SignIn();
        Assert.NotEqual("old", Accounts.CurrentAccount.AccessToken);
        Assert.Single(Accounts.AccountHistory.channelList[UserAccount.ChannelTraditional]);
    }

    [Fact]
    public void WithoutTheServiceThePlayerHearsWhyAndCanTryAgain()
    {
        Server.Switches.Offline = true;
        ProcessLogin? failed = null;
        var process = new ProcessLogin();
        process.Start(_ => Assert.Fail("signed in"), login => failed = login);
        StepUntil(() => failed != null);
        Assert.Equal((-1, false, false), (failed!.code, failed.errorMsg == "", Accounts.IsLogin));
        Server.Switches.Offline = false;
        SignIn();
    }

    static void SignIn()
    {
        bool done = false;
        new ProcessLogin().Start(_ => done = true, login => Assert.Fail(login.errorMsg));
        StepUntil(() => done);
    }
}
