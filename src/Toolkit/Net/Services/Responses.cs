/*
 * Gives the answers of the web services a shape to be read into. They build on Response, whose
 * code tells how the request went, and classes that know special codes name them as constants.
 */
using Quarn.Net.Requests;

namespace Quarn.Net.Responses;

// What the web services of the makers answer.

public class Response
{
    public int code;
}

public sealed class AppUpgradeResponse : Response
{
    public const int CODE_SUCCESS = 50001, CODE_FAIL = 50002;

    public UpgradeData? data;

    /// <summary>
    /// Only 50001 counts; 50002 and an unset 0 give false. It does not look at data, which can
    /// still be null.
    /// </summary>
    public bool ShouldUpgrade() => code == CODE_SUCCESS;
}

public sealed class UpgradeData
{
    public bool isForce;
    public string? upgradeURI, appVersion, upgradeDesc;
}

public sealed class CloudConfigResponse : Response
{
    public QuarnCloudConfigData? data;
}

public class UserResponse : Response
{
    public string deviceId = "", socialId = "";
    public ClientData clientData = new();
}

public sealed class SyncUserResponse : UserResponse;

public sealed class FindUserResponse : UserResponse;

public class MailResponse : Response;

public sealed class MailListResponse : MailResponse
{
    /// <summary>
    /// Starts with an empty list, so an answer that leaves data out can still be walked through.
    /// </summary>
    public MailListData data = new();
}

public sealed class MailListData
{
    public List<Quarn.Mail.Data.MailData> mails = [];
}

public sealed class MailRewardResponse : MailResponse
{
    public const int CODE_SUCCESS = 20101, CODE_EXPIRED = 20102, CODE_NO_REWARD = 20103, CODE_REPEATED = 20104;

    public Proto.Common.CommonData? data;
}
