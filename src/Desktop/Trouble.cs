using System.Globalization;
using Brimwold.Engine;
using Brimwold.Server;

namespace Brimwold.Desktop;

/// <summary>What a server far away may get wrong, for whoever wants to see how the game bears it.</summary>
sealed record Trouble(float At, Action<Switches> Make)
{
    /// <summary>Its notice tells when it will be over.</summary>
    const int Maintenance = 112;

    static readonly Dictionary<string, Action<Switches, int>> All = new()
    {
        ["offline"] = static (_, _) => Device.SimulateOffline = true,
        ["online"] = static (_, _) => Device.SimulateOffline = false,
        ["lose"] = static (server, answers) => { for (; answers > 0; answers--) server.LoseNext(); },
        ["delay"] = static (server, seconds) => server.Delay = TimeSpan.FromSeconds(seconds),
        ["refuse"] = static (server, code) => server.RefuseNext(code),
        ["login"] = static (server, code) => server.AnswerNext("user/login", $$"""{"code":{{code}}}"""),
        ["age"] = static (server, years) => server.Age = years,
        ["notify"] = static (server, code) => server.NotifyNext(code, code == Maintenance ? $"{DateTimeOffset.UtcNow.AddHours(1).ToUnixTimeSeconds()}" : ""),
        ["disk"] = static (server, isFull) => server.DiskFull = isFull != 0,
        ["clock"] = static (server, hours) => server.ClockShift = hours * 3600L,
    };

    /// <param name="text">As "delay 2, refuse 104 at 30": what, how much, and after how many seconds.</param>
    /// <exception cref="ArgumentException">Tells in plain words what is wrong.</exception>
    public static List<Trouble> Parse(string text) => [.. text.Split(',', StringSplitOptions.TrimEntries).Select(ParseOne)];

    static Trouble ParseOne(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float at = 0;
        if (words is [.. var before, "at", var time] && float.TryParse(time, CultureInfo.InvariantCulture, out at)) words = before;
        int amount = 1;
        bool isKnown = All.TryGetValue(words.FirstOrDefault(""), out var make) && words.Length <= 2 && (words.Length == 1 || int.TryParse(words[1], CultureInfo.InvariantCulture, out amount));
        if (isKnown) return new(at, server => make!(server, amount));
        throw new ArgumentException($"--trouble takes something like \"delay 2, refuse 104 at 30\", of {string.Join(", ", All.Keys)}, not \"{text}\".");
    }
}
