using System.Diagnostics;

namespace Brimwold.Game.Tests;

/// <summary>A game in a process of its own. It fights over a bad network until somebody kills it.</summary>
[Collection("Game")]
public sealed class KilledPlayer() : NetTest(Environment.GetEnvironmentVariable(Place))
{
    const string Place = "KILLED_PLAYER", Count = "Battles";

    public static int Battles => Prefs.GetInt(Count);

    public static Process Start(string folder) => Process.Start(
        new ProcessStartInfo("dotnet", [typeof(KilledPlayer).Assembly.Location, "-explicit", "only", "-method", $"{typeof(KilledPlayer)}.{nameof(Fights)}"])
        {
            RedirectStandardOutput = true,
            Environment = { [Place] = folder },
        })!;

    [Fact(Explicit = true)]
    public void Fights()
    {
        var random = new Random();
        if (random.Next(2) == 0) LogIn();
        while (true)
        {
            int trouble = random.Next(9);
            Device.SimulateOffline = trouble == 0;
            if (trouble == 1) Server.Switches.LoseNext();
            if (trouble == 2) Server.Switches.RefuseNext(random.GetItems([100, 104, 112, -13, -3, -14], 1)[0]);
            if (trouble == 3) Server.Switches.NotifyNext(112);
            Server.Switches.Delay = TimeSpan.FromMilliseconds(trouble == 4 ? random.Next(20) : 0);
            Repeats = trouble == 5;
            // Kept together with the report of the battle, or not at all.
            Fight(win: false, atEnd: static () => Prefs.SetInt(Count, Battles + 1));
            if (trouble != 6) StepUntil(() => !IsWaiting);
            Console.WriteLine($"{Count} {Battles}");
        }
    }
}
