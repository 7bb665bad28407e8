namespace Quarn.CNUser.Net;

// What the account service answers. Amounts are in hundredths of a yuan, times of play in seconds.

public class Response
{
    public const int CODE_SUCCESS = 0, CODE_PARAM_ERROR = 20001, CODE_USER_NOT_FOUND = 20002, CODE_TOKEN_INVALID = 20003, CODE_TOKEN_EXPIRE = 20004,
        CODE_LOGIN_ANOTHER_DEVICE = 20005, CODE_CONTENT_TYPE_INVALID = 20006, CODE_PROTOCOL_INVALID = 20007, CODE_BEING_ATTACKED = 20008, CODE_APP_TOKEN_EXPIRE = 20008,
        CODE_USER_FROZEN = 20009, CAPTCHA_NO_FREE_TIME = 20021, CAPTCHA_INVALID = 20022, CODE_NO_MATCHING_PLAYER = 20100,
        CODE_IAP_NOT_FOUND = 20200, CODE_RECEIPT_INVALID = 20201, CODE_RECEIPT_REPEAT = 20202,
        CODE_SERVER_FATAL_ERROR = 30000, CODE_SERVER_BUSY = 30001, CODE_SERVER_NETWORK_ERROR = 30002;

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
    public const int CAPTCHA_EXCEEDED_TIMES = 20021;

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
