using System.Diagnostics;

namespace Brimwold.Game.Tests;

/// <summary>A game in a process of its own, which can be killed without mercy.</summary>
static class SecondGame
{
    const string FolderVariable = "BRIMWOLD_SECOND_GAME";

    /// <summary>Whoever plays it, by the name that the first process gives.</summary>
    static readonly Dictionary<string, Action> Players = new()
    {
        [nameof(KilledGame)] = static () => new KilledGame(Folder!).Play(),
        [nameof(KilledFighter)] = static () => new KilledFighter(Folder!).Fight(),
        [nameof(KilledPlayer)] = static () => new KilledPlayer(Folder!).Fight(),
    };

    /// <summary>What it keeps; null in the first process.</summary>
    static string? Folder => Environment.GetEnvironmentVariable(FolderVariable);

    public static Process Start(string player, string folder)
    {
        string program = Path.ChangeExtension(typeof(SecondGame).Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null);
        return Process.Start(new ProcessStartInfo(program, [player])
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder },
        })!;
    }

    /// <summary>False in the first process.</summary>
    public static bool Play(string[] args)
    {
        if (Folder == null) return false;
        Players[args[0]]();
        return true;
    }
}
