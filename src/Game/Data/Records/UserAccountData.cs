namespace Brimwold;

/// <summary>Who the player is.</summary>
public sealed class UserAccountData : GameDataChildBase
{
    public string DeviceId { get; set; } = "";

    /// <summary>By which he signed in.</summary>
    public string AccountId { get; set; } = "";

    /// <summary>The server's number of the player; 0 before the first login.</summary>
    public ulong UserId { get; set; }
    public ulong RegisterTime { get; set; }

    /// <summary>The last request that the server has confirmed.</summary>
    public ulong TransId { get; private set; }

    public void SetTransId(ulong value)
    {
        TransId = value;
        SetDirty();
    }
}
