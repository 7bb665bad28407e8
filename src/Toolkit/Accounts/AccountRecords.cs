/*
 * Holds the bodies of further calls to the account service: the Request types are filled in
 * AccountRequests and posted through Http, and the Response types reach the caller's callback.
 * Several answers keep their content one level down, in data or credentials, beside what Response
 * itself carries. These types have no logic, so whoever reads them checks the code and the
 * nullable fields.
 */
namespace Quarn.CNUser.Net;

// More that the account service is asked, and what it answers.

public sealed class RegisterRequest : Request
{
    public string? socialId, accountType;
}

public sealed class ValidateSmsCodeRequest : Request
{
    /// <summary>
    /// validateSmsCode sends TYPE_REGISTER as smsType.
    /// </summary>
    public const int TYPE_REGISTER = 1, TYPE_LOGIN = 2, TYPE_FORGET_PASSWORD = 3;

    public string? smsCode;
    public int smsType;
}

public sealed class IAPRecordsRequest : Request
{
    /// <summary>
    /// Filled from the game's own user id, not from the UserAccount whose token goes along.
    /// </summary>
    public string? gameUserId;
}

public sealed class PurchaseRequest : Request
{
    /// <summary>
    /// TempPurchase puts its orderId into transId and its goodId into productId.
    /// </summary>
    public string? socialId, transId, productId;
}

public sealed class DataUploadRequest : Request
{
    public string? userData;
}

public sealed class DataDownloadRequest : Request;

public sealed class OssTokenRequest : Request
{
    public string? deviceId, socialId;
}

public sealed class RegisterResponse : Response
{
    /// <summary>
    /// Starts as an empty pair, so a new answer has null texts inside but no null data.
    /// </summary>
    public RegisterPair data = new();
}

public sealed class RegisterPair
{
    public string? socialId, password;
}

public sealed class ValidateSmsCodeResponse : Response
{
    public string? tokenExpireTime;
    public int validateIdentity;
}

public sealed class IAPRecordsResponse : Response
{
    public IAPRecordsData data = new();
}

public sealed class IAPRecordsData
{
    public long monthlyPayment;
}

public sealed class DataUploadResponse : Response
{
    public byte[]? userData;
}

public sealed class DataDownloadResponse : Response
{
    public DataDownloadData data = new();
}

public sealed class DataDownloadData
{
    public string? userId, userData;
    public int level, arkValue, status, gameStatus, totalOnlineTime, todayOnlineTime, totalPaymentAmount;
    public string? idCardNumber;
    public int gems;
    public string? lastLoginAt, createAt, AttackAt, attackedAt, updateAt;
}

public sealed class OssTokenResponse : Response
{
    public OssTokenData credentials = new();
}

public sealed class OssTokenData
{
    public string? securityToken, accessKeyId, accessKeySecret;
}
