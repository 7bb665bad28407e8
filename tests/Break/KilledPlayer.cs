namespace Brimwold.Game.Tests;

/// <summary>Fights over a bad network until somebody kills the game.</summary>
sealed class KilledPlayer(string folder) : NetTest(folder)
{
    const string Count = "Battles";

    public static int Battles => Prefs.GetInt(Count);

    public void Fight()
    {
        var random = new Random();
        if (random.Next(2) == 0) LogIn();
        // Nobody may be left to kill it.
        for (long end = Environment.TickCount64 + 300_000; Environment.TickCount64 < end;)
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
