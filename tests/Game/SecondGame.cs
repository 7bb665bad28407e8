using System.Diagnostics;

namespace Brimwold.Game.Tests;

/// <summary>A game in a process of its own, which can be killed without mercy. What it does is a test that runs only when it is named.</summary>
static class SecondGame
{
    const string FolderVariable = "BRIMWOLD_SECOND_GAME";

    /// <summary>What it keeps; null in the first process.</summary>
    public static string? Folder => Environment.GetEnvironmentVariable(FolderVariable);

    public static Process Start(Type player, string test, string folder)
    {
        string program = Path.ChangeExtension(player.Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null);
        return Process.Start(new ProcessStartInfo(program, ["-explicit", "only", "-method", $"{player}.{test}"])
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder },
        })!;
    }
}
