namespace Quarn.CNUser.Net;

/// <summary>What every answer of the account service has.</summary>
public class Response
{
    public const int CODE_SUCCESS = 0, CODE_APP_TOKEN_EXPIRE = 20008;

    public int code { get; set; }
}
