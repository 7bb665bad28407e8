using Brimwold;

namespace Quarn.CNUser.Net;

// What the account service is asked, as JSON: the names of the fields are its own. What is null is left out.

public class Request
{
    public ClientData clientData = new();

    /// <summary>Proves who asks. Never to be logged.</summary>
    public string? token;

    /// <summary>Ticks of the local clock; 0 where the service does not want it.</summary>
    public long timestamp;
}

public sealed class LoginRequest : Request
{
    public const int TYPE_LOGIN_PASSWORD = 1, TYPE_LOGIN_WECHAT = 2, TYPE_LOGIN_GAMECENTER = 3, TYPE_LOGIN_VISITOR = 4;

    public string? socialId, gcGameId, gcTeamId, accountType, thirdpartyCode, openid, accessToken, phone, captcha, username, email, appleUserId, identityToken;
    public AppleIdUserInfo user = new();
}

public sealed class AppleIdUserInfo
{
    public string? email, namePrefix, givenName, middleName, familyName, nameSuffix, nickname;
}

public sealed class RegisterRequest : Request
{
    public string? socialId, accountType;
}

public sealed class IdentityRequest : Request
{
    public string? idCardName, idCardNumber;
}

public sealed class SendUserSmsCodeRequest : Request
{
    public string? phone, accountType;
}

public sealed class ValidateSmsCodeRequest : Request
{
    public const int TYPE_REGISTER = 1, TYPE_LOGIN = 2, TYPE_FORGET_PASSWORD = 3;

    public string? smsCode;
    public int smsType;
}

public sealed class SyncOnlineDataRequest : Request
{
    // How the service refuses it.
    public const int ACCOUNT_NOT_LOGIN = 50601, ACCOUNT_NOT_EXIST = 50602, DATA_SAVE_FAILED = 50603;

    public List<UserOnlieSegment> activeTimeSegments = [];
}

public sealed class IAPRecordsRequest : Request
{
    public string? gameUserId;
}

public sealed class PurchaseRequest : Request
{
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

public sealed class UnregistAccountRequest : Request
{
    public string? accountType, code;
}

/// <summary>The device and the game on it, as they are now.</summary>
public sealed class ClientData
{
    const string Unknown = "2020", Bundle = "Brimwold";

    public string deviceId = QuarnUserClient.DeviceId, appVersion = PlatformHelper.GetAppVersionName(), osVersion = PlatformHelper.GetOperationSystem(),
        appLanguage = LanguageManager.Instance.GetLanguageCode(), systemLanguage = Device.Language, appBundle = PlatformHelper.Platform.GetPackageName() is not "" and var bundle ? bundle : Bundle,
        deviceModel = PlatformHelper.GetDeviceModel(), advertisementId = SdkRelay.Instance.Oaid is not "" and var id ? id : Unknown, tgaDistinctId = PlatformHelper.GetUUID();
    public int channelId = (int)PlatformHelper.GetPlatformType(), os = 2;
}
