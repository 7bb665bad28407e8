namespace Brimwold;

/// <summary>What the steps of the sign-in write on their black-board.</summary>
static class LoginNote
{
    public const string
        Channel = "tryloginChannel",

        /// <summary>"1": the account has signed in here before.</summary>
        WithAccount = "tryloginWithAccount",
        Account = "useraccount",

        // What another service says of the player.
        OAuthCode = "oauthCode", OAuthToken = "oauthToken", OpenId = "channelOpenId", Authorization = "authorizationCode", AppleId = "appleuid", AppleUser = "appleUserInfo",
        PhoneNumber = "loginPhoneNumber", PhoneCode = "loginPhoneCode";
}
