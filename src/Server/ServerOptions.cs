namespace Brimwold.Server;

public sealed record ServerOptions
{
    /// <summary>Where the players' states lie; null keeps them in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>What new accounts have besides the usual, as JSON of the state of a player.</summary>
    public string? NewPlayer { get; init; }

    /// <summary>
    /// Token of an adult who has signed in before. New accounts know the whole guide then, unless <see cref="NewPlayer"/> tells what they know.
    /// Null: everybody begins with the real first start.
    /// </summary>
    public string? ReadyToken { get; init; }

    /// <summary>New accounts find mails to try out the mailbox with, and developers may change what a player has.</summary>
    public bool IsDebug { get; init; }

    /// <summary>The same seed, the same luck.</summary>
    public int Seed { get; init; } = Environment.TickCount;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Called from the server's thread.</summary>
    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Shows the player the code that a text message would bring. Called from the server's thread.</summary>
    public Action<string> ShowCode { get; init; } = _ => { };

    /// <summary>
    /// Told when the player's data was damaged: from when that is with which he goes on; null when nothing could be saved. Called before the server answers.
    /// </summary>
    public Action<DateTimeOffset?> TellDamage { get; init; } = _ => { };
}
