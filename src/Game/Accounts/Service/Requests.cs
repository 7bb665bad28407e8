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
    public string? socialId, gcGameId, gcTeamId, accountType, thirdpartyCode, openid, accessToken, phone, captcha, username, email, appleUserId, identityToken;
    public AppleIdUserInfo user = new();
}

public sealed class AppleIdUserInfo
{
    public string? email, namePrefix, givenName, middleName, familyName, nameSuffix, nickname;
}

public sealed class IdentityRequest : Request
{
    public string? idCardName, idCardNumber;
}

public sealed class SendUserSmsCodeRequest : Request
{
    public string? phone, accountType;
}

public sealed class SyncOnlineDataRequest : Request
{
    public List<UserOnlieSegment> activeTimeSegments = [];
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
        appLanguage = LanguageManager.Instance.GetLanguageCode(), systemLanguage = $"{LanguageManager.SystemLanguage}", appBundle = PlatformHelper.Platform.GetPackageName() is not "" and var bundle ? bundle : Bundle,
        deviceModel = PlatformHelper.GetDeviceModel(), advertisementId = SdkRelay.Instance.Oaid is not "" and var id ? id : Unknown, tgaDistinctId = PlatformHelper.GetUUID();
    public int channelId = (int)PlatformHelper.GetPlatformType(), os = 2;
}
