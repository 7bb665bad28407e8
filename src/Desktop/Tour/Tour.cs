namespace Brimwold.Desktop;

/// <summary>Something in a tour did not go as written.</summary>
public sealed class TourException(string message) : Exception(message);

/// <summary>
/// Plays a script of taps, drags, waits and pictures on the running game, as a player would, and checks what it shows.
/// tests/Play/README.md tells the language.
/// </summary>
public sealed class Tour
{
    /// <summary>Name of the picture that shows where a tour ended too early.</summary>
    public const string Failed = "failed";

    const string PlayerWord = "player ", BattleWord = "battle";

    /// <summary>What may stand before the first thing that is played.</summary>
    static readonly string[] Before = ["speak ", "window ", "allow "];

    readonly string _name;
    readonly List<TourLine> _lines;

    Tour(string name, string? player, List<TourLine> lines) => (_name, Player, _lines) = (name, player, lines);

    /// <summary>What the player of this tour has from the beginning; the first line may tell it.</summary>
    public string? Player { get; }

    /// <summary>Reads the whole script, so that a slip in its last line shows before the first is played.</summary>
    public static Tour Read(string file, IEnumerable<string> lines)
    {
        var all = lines.ToArray();
        var player = all is [var first, ..] && first.StartsWith(PlayerWord) ? first[PlayerWord.Length..] : null;
        if (player != null) all[0] = "";
        var read = TourLanguage.Read(file, all);
        // Whoever begins in the street has signed in already.
        if (read.Find(static line => !Array.Exists(Before, line.Text.StartsWith))?.Text.StartsWith(BattleWord) == true) player ??= "{}";
        return new(file, player, read);
    }

    /// <summary>Plays to the end or to the first line that fails; that one is told, with a picture.</summary>
    /// <returns>Whether all went well.</returns>
    public bool Play(TourPlayer player)
    {
        foreach (var line in _lines)
        {
            string? failure = null;
            try { line.Action(player); }
            catch (TourException e) { failure = e.Message; }
            if (player.Errors.First is { } error) failure = $"the log tells an error: {error}";
            if (failure == null) continue;
            Console.Error.WriteLine($"{_name}:{line.Number}: {line.Text}: {failure}");
            player.Picture(Failed);
            return false;
        }
        return true;
    }
}
