/*
 * Lets callers read the account service's numbers as if Response, LoginRequest and the other
 * extended types declared them, as in Response.CODE_TOKEN_INVALID. They are static properties and
 * not constants, so they can be compared with == but cannot serve as case labels or default
 * arguments. Nothing is stored or decided here.
 */
namespace Quarn.CNUser.Net;

/// <summary>Codes of the account service that the game does not tell apart.</summary>
public static class AccountCodes
{
    extension(Response)
    {
        // GameCenter sign-in compares an answer's code with Response.CODE_SUCCESS alone; any other
        // number is passed on as the step's code.
        public static int CODE_PARAM_ERROR => 20001;
        public static int CODE_USER_NOT_FOUND => 20002;
        public static int CODE_TOKEN_INVALID => 20003;
        public static int CODE_TOKEN_EXPIRE => 20004;
        public static int CODE_LOGIN_ANOTHER_DEVICE => 20005;
        public static int CODE_CONTENT_TYPE_INVALID => 20006;
        public static int CODE_PROTOCOL_INVALID => 20007;
        public static int CODE_BEING_ATTACKED => 20008;
        public static int CODE_USER_FROZEN => 20009;
        public static int CODE_NO_MATCHING_PLAYER => 20100;
        public static int CODE_IAP_NOT_FOUND => 20200;
        public static int CODE_RECEIPT_INVALID => 20201;
        public static int CODE_RECEIPT_REPEAT => 20202;
        public static int CODE_SERVER_FATAL_ERROR => 30000;
        public static int CODE_SERVER_BUSY => 30001;
        public static int CODE_SERVER_NETWORK_ERROR => 30002;
    }

    extension(LoginRequest)
    {
        // LoginWechat, LoginTapTap and LoginGameCenter name the way in by the text accountType and
        // do not send these numbers.
        public static int TYPE_LOGIN_PASSWORD => 1;
        public static int TYPE_LOGIN_WECHAT => 2;
        public static int TYPE_LOGIN_GAMECENTER => 3;
        public static int TYPE_LOGIN_VISITOR => 4;
    }

    // How the service refuses them.
    extension(SyncOnlineDataRequest)
    {
        public static int ACCOUNT_NOT_LOGIN => 50601;
        public static int ACCOUNT_NOT_EXIST => 50602;
        public static int DATA_SAVE_FAILED => 50603;
    }

    extension(SendUserSmsCodeResponse)
    {
        public static int CAPTCHA_EXCEEDED_TIMES => 20021;
    }
}
