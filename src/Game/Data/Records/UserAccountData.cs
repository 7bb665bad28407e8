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

    /// <summary>The number of the newest answer in this run. Not public: it would be saved, and the server may begin anew.</summary>
    internal ulong LastAnswer { get; set; }

    /// <summary>Answers can overtake each other on their way: a newer one has told how things are. Some have no number, and no totals.</summary>
    internal bool IsOvertaken(ulong answer) => answer != 0 && answer < LastAnswer;

    public void SetTransId(ulong value)
    {
        TransId = value;
        SetDirty();
    }
}
