/*
 * Checks that what identifies a player can be found neither in the game's files nor in its log.
 * The test signs in through four channels, collecting the token of each, then has an identity
 * validated, saves the account and stops the game. Only then does it search the folder and the log
 * for all it has collected. The helpers turn requests with callbacks into plain calls by stepping
 * the game until the answer is there.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SecretTests : NetTest
{
    const string Phone = "13871935264", IdNumber = "11010519491231002X", Name = "诸葛不眠", Password = "4tRw9Zc", Proof = "proof-of-another-service";

    protected override bool HasAccount => false;

    [Fact]
    public void WhatProvesWhoThePlayerIsStandsInNoFileAndNoLog()
    {
        var secrets = new List<string> { Phone, IdNumber, Name, Password, Proof };
        secrets.Add(SignIn("traditional", (done, error) => QuarnUserClient.LoginOAuthChannel("traditional", null, "computer", done, error)));
        secrets.Add(SignIn("qq", (done, error) => QuarnUserClient.LoginQQChannel(Proof, done, error)));
        secrets.Add(SignIn("chat", (done, error) => QuarnUserClient.LoginOAuthChannel("chat", Proof, null, done, error)));
        string code = GetPhoneCode();
        secrets.Add(SignIn("phone", (done, error) => QuarnUserClient.LoginPhoneChannel(Phone, code, done, error)));

        var account = UserAccoutManager.Instance.CurrentAccount!;
        (account.RealName, account.IdCard, account.Password) = (Name, IdNumber, Password);
        Assert.Equal(0, Wait<IdentityResponse>((done, error) => QuarnUserClient.ValidateIdentity(account, done, error)).code);
        UserAccoutManager.Instance.Save();
        LogIn();
        // The number must come back from the saved account. Otherwise the search below would
        // succeed merely because nothing was stored.
        Assert.Equal(IdNumber, FileSaveLoad.LoadAccount()!.IdCard);
        App.Stop();

        // Whoever tries all numbers must not find them by their digests.
        secrets.AddRange(new[] { Phone, IdNumber }.Select(static number => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(number)))));
        // Five constants, four tokens and two digests: a token that came twice would make fewer.
        Assert.Equal(11, secrets.Distinct().Count());
        Secrets.AssertHidden(secrets, Folder, Logged);
        // Windows has no such file modes to compare.
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode file = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        // Files are open to their owner alone, and folders also need the execute bit to be
        // entered. The name stands in both pairs so that a failure shows which entry it was.
        Assert.All(new DirectoryInfo(Folder).EnumerateFileSystemInfos("*", SearchOption.AllDirectories),
            entry => Assert.Equal((entry.Name, entry is DirectoryInfo ? file | UnixFileMode.UserExecute : file), (entry.Name, entry.UnixFileMode)));
    }

    /// <returns>The token.</returns>
    static string SignIn(string channel, Action<Action<LoginResponse>, Action<string>> ask)
    {
        UserAccoutManager.Instance.Login(AccountDataUtil.ParseLoginAccountInfo(Wait(ask), channel));
        return UserAccoutManager.Instance.CurrentAccount!.AccessToken;
    }

    /// <summary>When the free ones are used up, the player sends a message himself.</summary>
    static string GetPhoneCode()
    {
        SendUserSmsCodeResponse answer;
        // Codes are asked for until one is refused, because that answer carries the number to
        // write to and the text to send.
        do answer = Wait<SendUserSmsCodeResponse>(static (done, error) => QuarnUserClient.RequestSmsCode(Phone, done, error));
        while (answer.code == Response.CODE_SUCCESS);
        int? sent = null;
        SdkRelay.Instance.SendSMS((code, _) => sent = code, JsonSerializer.Serialize(new { phone = answer.data.uplinkSMS, content = answer.data.captcha }));
        StepUntil(() => sent == 0);
        // The text sent serves as the code for the login as well.
        return answer.data.captcha!;
    }

    static T Wait<T>(Action<Action<T>, Action<string>> ask) where T : Response
    {
        T? answer = null;
        // An error fails the test at once instead of leaving the wait below without an answer.
        ask(response => answer = response, Assert.Fail);
        StepUntil(() => answer != null);
        return answer!;
    }
}
