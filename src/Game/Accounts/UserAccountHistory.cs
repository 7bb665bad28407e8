namespace Quarn.CNUser;

/// <summary>Every account that has signed in on this device, by channel and id. It shares them with whoever uses them now.</summary>
public sealed class UserAccountHistory
{
    /// <summary>The sign-in page has a place for these, with or without accounts.</summary>
    static readonly string[] Offered = [UserAccount.ChannelPhone, BuildSettings.ChatAppChannel, UserAccount.ChannelAppleId, UserAccount.ChannelQQ];

    public Dictionary<string, Dictionary<string, UserAccount>> channelList = [];

    public UserAccount? GetUserAccount(string channelName, string uid) => channelList.GetValueOrDefault(channelName)?.GetValueOrDefault(uid);

    /// <summary>For the sign-in page: by channel, the oldest login first.</summary>
    public Dictionary<string, List<WebviewUserData>> GetWebviewData()
    {
        long now = Time.Clock.GetUtcNow().ToFileTime();
        var data = channelList.ToDictionary(channel => channel.Key, channel => channel.Value.Values
            .Select(account => new WebviewUserData(account.NickName, account.UID, account.LoginChannel, account.LoginTime == 0 ? now : account.LoginTime))
            .OrderBy(account => account.logintime).ToList());
        foreach (string channel in Offered) data.TryAdd(channel, []);
        return data;
    }

    public void SaveAccount(UserAccount? account)
    {
        if (account == null) return;
        if (!channelList.TryGetValue(account.LoginChannel, out var accounts)) channelList.Add(account.LoginChannel, accounts = []);
        accounts[account.UID] = account;
        SdkRelayLog.Log($"--- SaveAccount id={account.UID},channel={account.LoginChannel}");
        Save();
    }

    public void DeleteById(string id, string channel)
    {
        if (channelList.GetValueOrDefault(channel)?.Remove(id) == true) Save();
        else SdkRelayLog.LogWarning($"--- DeleteById failed! id={id},channel={channel}");
    }

    public void Save() => FileSaveLoad.SaveHistory(this);
}
