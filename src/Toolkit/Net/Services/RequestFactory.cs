/*
 * Builds the records for the web services out of static properties about the player and the
 * device. These have to be filled before the first record with client data is made, because
 * CreateClientData copies the device fields once and then hands out the same object. SocialId and
 * UserId are read anew for each request, so a change of player shows in the next one.
 */
using System.Globalization;

namespace Quarn.Net.Requests;

/// <summary>Fills in what every request to the web services tells of the player and his device.</summary>
public static class RequestFactory
{
    const string SaveCountKey = "request_savecount";

    static ClientData? _clientData;

    public static string DeviceId => PlatformHelper.GetUUID();
    public static string AppVersion { get; set; } = "";
    public static string SocialId { get; set; } = "";
    public static string SystemLanguage { get; set; } = "";
    public static string AppBundle { get; set; } = "";
    public static string DeviceModel { get; set; } = "";
    public static string OSVersion { get; set; } = "";
    public static string AdvertismentId { get; set; } = "";
    public static string TGADistinctId { get; set; } = "";
    public static string TGADeviceId { get; set; } = "";
    public static ulong UserId { get; set; }
    public static ulong URawId { get; set; }

    /// <summary>
    /// The mail requests hide the numeric userId behind a text of the same name; the number in
    /// their base class stays 0.
    /// </summary>
    static string UserText => UserId.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Replaces the defaults that AppUpgradeRequest finds by itself, so an AppVersion that was not
    /// set is sent empty.
    /// </summary>
    public static AppUpgradeRequest CreateUpgradeRequest(string appLanguage) => new() { socialId = SocialId, userId = UserId, appLanguage = appLanguage, appVersion = AppVersion };

    /// <summary>Each has a number of its own, counted over all starts.</summary>
    public static UserRequest CreateUserRequest()
    {
        int count = Prefs.GetInt(SaveCountKey);
        // Counted when the record is made, not when it is sent. A stored 4 gives this request 4
        // and leaves 5 for the next, even if this one is dropped.
        Prefs.SetInt(SaveCountKey, count + 1);
        return new()
        {
            socialId = SocialId, userId = UserId, clientData = CreateClientData(), saveCount = count,
            requestId = Guid.NewGuid().ToString(), requestTimeUTC = Time.Clock.GetUtcNow().UtcDateTime.ToString(CultureInfo.InvariantCulture),
        };
    }

    public static CloudConfigRequest CreateCloudConfigRequest() => new() { socialId = SocialId, clientData = CreateClientData() };
    public static MailListRequest CreateMailListRequest() => new() { socialId = SocialId, userId = UserText, clientData = CreateClientData() };

    public static MailRewardRequest CreateMailRewardRequest(string mailId, int mailScope) =>
        new() { socialId = SocialId, userId = UserText, clientData = CreateClientData(), mailId = mailId, mailScope = mailScope };

    /// <summary>All of it, for somebody who looks for a fault.</summary>
    public static string GetInfo() =>
        $"DeviceId: {DeviceId}\nSocialId: {SocialId}\nUserId: {UserId}\nAppVersion: {AppVersion}\nSystemLanguage: {SystemLanguage}\nAppBundle: {AppBundle}\n" +
        $"DeviceModel: {DeviceModel}\nOSVersion: {OSVersion}\nAdvertismentId: {AdvertismentId}\nTGADistinctId: {TGADistinctId}\nTGADeviceId: {TGADeviceId}\n";

    /// <summary>The same record each time, in the language of now.</summary>
    public static ClientData CreateClientData()
    {
        // Only the first call reads these properties; a later change to AppVersion or OSVersion
        // does not reach the record.
        _clientData ??= new()
        {
            appVersion = AppVersion, osVersion = OSVersion, systemLanguage = SystemLanguage, appBundle = AppBundle, deviceModel = DeviceModel, deviceId = DeviceId,
        };
        // Set on each call. The object is shared, so a request made earlier and not yet written as
        // JSON shows the new language too.
        _clientData.appLanguage = LanguageManager.Instance.GetLanguageCode();
        return _clientData;
    }
}
