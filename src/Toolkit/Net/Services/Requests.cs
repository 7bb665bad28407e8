namespace Quarn.Net.Requests;

// What the web services of the makers are asked, as JSON: the names of the fields are theirs.

public class Request
{
    public string socialId = "";
    public ulong userId;
}

public sealed class AppUpgradeRequest : Request
{
    public string appVersion = PlatformHelper.GetAppVersionName(), appLanguage = $"{LanguageManager.SystemLanguage}";
}

public sealed class CloudConfigRequest : Request
{
    public ClientData? clientData;
}

public class MailRequest : Request
{
    public ClientData? clientData;

    /// <summary>Here it is a text.</summary>
    public new string userId = "";
}

public sealed class MailListRequest : MailRequest;

public sealed class MailRewardRequest : MailRequest
{
    public string mailId = "";
    public int mailScope;
}

public sealed class UserRequest : Request
{
    public ClientData? clientData;
    public string requestId = "", requestTimeUTC = "";

    /// <summary>How many there were before.</summary>
    public int saveCount;
}

/// <summary>The device and the game on it.</summary>
public sealed class ClientData
{
    public string deviceId = "", appVersion = "", osVersion = "", appLanguage = "", systemLanguage = "", appBundle = "", deviceModel = "";
}
