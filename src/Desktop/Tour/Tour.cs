using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Something in a tour did not go as written.</summary>
public sealed class TourException(string message) : Exception(message);

/// <summary>
/// Plays a script of taps, drags, waits and pictures on the running game, as a player would, and checks what it shows.
/// tests/Play/README.md tells the language.
/// </summary>
public sealed class Tour
{
    readonly string _name;
    readonly List<TourLine> _lines;

    Tour(string name, List<TourLine> lines) => (_name, _lines) = (name, lines);

    /// <summary>Reads the whole script, so that a slip in its last line shows before the first is played.</summary>
    public static Tour Read(string file, IEnumerable<string> lines) => new(file, TourLanguage.Read(file, lines));

    /// <summary>Plays to the end or to the first line that fails; that one is told, with a picture "failed".</summary>
    /// <returns>Whether all went well.</returns>
    public bool Play(TourPlayer player)
    {
        string? error = null;
        void Listen(LogEntry entry)
        {
            if (entry.Kind >= LogKind.Error) error ??= entry.Text;
        }

        Log.Written += Listen;
        try
        {
            foreach (var line in _lines)
            {
                string? failure = null;
                try { line.Action(player); }
                catch (TourException e) { failure = e.Message; }
                failure = error != null ? $"the log tells an error: {error}" : failure;
                if (failure == null) continue;
                Console.Error.WriteLine($"{_name}:{line.Number}: {line.Text}: {failure}");
                player.Picture("failed");
                return false;
            }
            return true;
        }
        finally { Log.Written -= Listen; }
    }
}
