/*
 * Builds made-up accounts for trying out the rules by age. Create takes a logged-in account with
 * random tokens from RandAccount, gives it the age level asked for and sets its online and expense
 * counters to zero.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Players that nobody is, for trials of the rules.</summary>
public static class TestAccounts
{
    const int TokenLength = 5;

    extension(AccoutMock)
    {
        public static UserAccount CreateAdult() => AccoutMock.Create(UserAccount.AgeLevel.Adult);
        public static UserAccount Create16() => AccoutMock.Create(UserAccount.AgeLevel.Under18);

        // Sets tokens and login state only; age level and counters stay at their defaults until
        // Create fills them in.
        public static UserAccount RandAccount() =>
            new() { AccessToken = AccoutMock.randomstring(TokenLength), RefreshToken = AccoutMock.randomstring(TokenLength), LoginState = UserAccount.UserLoginState.Logedin };

        static UserAccount Create(UserAccount.AgeLevel age)
        {
            var account = AccoutMock.RandAccount();
            account.AgeRange = age;
            account.ResetOnline(0, 0);
            account.ResetExpense(0, 0, 0);
            return account;
        }
    }
}
