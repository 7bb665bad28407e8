namespace Quarn.CNUser.Net;

// What the account service answers. Amounts are in hundredths of a yuan, times of play in seconds.

public class Response
{
    public const int CODE_SUCCESS = 0, CODE_APP_TOKEN_EXPIRE = 20008, CAPTCHA_NO_FREE_TIME = 20021, CAPTCHA_INVALID = 20022;

    public int code;
    public string? token;
}

/// <summary>Who signed in.</summary>
public sealed class LoginResponse : Response
{
    public LoginRespData data = new();
}

public sealed class LoginRespData
{
    /// <summary>1 when the player has shown how old he is.</summary>
    public int validateIdentity;
    public int totalOnlineTime, todayOnlineTime, totalPaymentAmount, monthlyPaymentAmount, todayPaymentAmount, age;
    public string? nickname, userId, token;

    /// <summary>A <see cref="UserAccount.AgeLevel"/>.</summary>
    public int addictLevel;
    public string? lastHeartBeatAt, serverTime, openId, unionId;
    public bool isNewUser;
    public string? phone;
}

/// <summary>Whether somebody is who he says he is. Some codes mean something else here.</summary>
public sealed class IdentityResponse : Response
{
    public const int ERROR = 1, PARAM_ERROR = 20001, USER_NOT_FOUND = 20004, ID_CARD_EXIST = 20006, TOKEN_EXPIRE = 20008, ID_CARD_CHECK_PENDING = 20009,
        ID_CARD_CHECK_FAILED = 20010, ID_CARD_CHECK_FAIL = 20011, SERVER_FATAL_ERROR = 30000, SERVER_BUSY = 30001, GAME_SERVER_ERROR = 40000;

    public bool validated;
    public IdentityData data = new();
}

public sealed class IdentityData
{
    /// <summary>The second is a <see cref="UserAccount.AgeLevel"/>.</summary>
    public int age, addictLevel;
}

public sealed class SendUserSmsCodeResponse : Response
{
    public CodePair data = new();
}

public sealed class CodePair
{
    /// <summary>So many more codes are free today.</summary>
    public int remaining;

    /// <summary>When none is: the player sends the text <see cref="captcha"/> to this number himself.</summary>
    public string? uplinkSMS, countryPhone, captcha;
}

public sealed class SyncOnlineDataResponse : Response;

public sealed class UnregistAccountResponse : Response;
