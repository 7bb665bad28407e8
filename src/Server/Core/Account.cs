namespace Brimwold.Server;

/// <summary>How a player is found, and what is kept of him.</summary>
sealed class Account
{
    public required ulong UserId { get; init; }

    /// <summary>Who signed in; null for a guest, whom only the device tells.</summary>
    public string? Owner { get; set; }
    public required string Device { get; set; }

    /// <summary>Stays the same for ever: requests that waited in the client's journal carry it still.</summary>
    public required string Token { get; init; }
    public long LastLogin { get; set; }
    public required Player Player { get; set; }

    /// <summary>What changes now is kept in the copy as well.</summary>
    public bool IsPrecious { get; set; }
}
