namespace Brimwold;

// Who plays, and through which channel he pays.
public partial class StandalonePlatform
{
    /// <summary>The player's id at the channel where he signed in; empty for a guest.</summary>
    public string channelUniqId { get; set; } = "";

    public virtual string GetPackageName() => "";
    public virtual int GetPayPlatform() => 0;

    /// <summary>The game server knows the player now.</summary>
    public virtual void LoginSendData() { }
}
