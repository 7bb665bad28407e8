/*
 * Turns the text of an animation file into clips. Read passes each line to a Reader, which gathers
 * the moves and events of the clip that is open; EndClip makes a Clip of them when the next header
 * comes or the text ends. A damaged line throws a FormatException, which Read catches and tells
 * with its line number before it goes on. FindLayers runs last, because it needs the finished
 * lists of clips and targets.
 */
using System.Globalization;

namespace Brimwold.Engine;

/// <summary>The movements of a figure or of an animator, read from text; docs/figures.md tells the grammar.</summary>
public sealed partial class Clips : IAsset<Clips>
{
    readonly List<Clip> _all = [];
    readonly List<string> _targets;

    /// <summary>
    /// A copy, so that names the Reader adds do not reach the caller's list. Given targets keep
    /// their order, and so their indexes.
    /// </summary>
    Clips(IEnumerable<string> targets) => _targets = [.. targets];

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<Clip> All => _all;

    /// <summary>The names of what is moved; clips refer to them by index.</summary>
    public IReadOnlyList<string> Targets => _targets;

    /// <summary>Null when there is none.</summary>
    public Clip? Find(string name)
    {
        foreach (var clip in _all)
            if (clip.Name == name) return clip;
        return null;
    }

    /// <summary>Reads a text; a line that makes no sense is told and left out.</summary>
    /// <param name="file">For messages.</param>
    /// <param name="firstLine">Where the text begins in that file.</param>
    /// <param name="targets">The targets that exist; null when every name may stand there.</param>
    /// <param name="tell">Gets what is wrong; the log unless given.</param>
    public static Clips Read(string text, string file, int firstLine = 1, IReadOnlyList<string>? targets = null, Action<Problem>? tell = null)
    {
        tell ??= static problem => Log.Error(problem.ToString());
        var clips = new Clips(targets ?? []);
        var reader = new Reader(clips, targets == null);
        int number = firstLine;
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            try { reader.Line(line); }
            catch (FormatException e) { tell(new(file, number, 0, e.Message)); }
            number++;
        }
        // No header follows the last clip to close it, so without this call it would be lost.
        reader.EndClip();
        clips.FindLayers();
        return clips;
    }

    static Clips? IAsset<Clips>.Read(string path) => Assets.Files?.ReadText(path + ".anim") is { } text ? Read(text, path + ".anim") : null;

    sealed class Reader(Clips clips, bool anyTarget)
    {
        readonly List<Clip.Move> _moves = [];
        readonly List<Clip.Event> _events = [];
        readonly List<SmoothCurve.Key> _keys = [];
        /// <summary>
        /// Null until the first header has been read; keys or events before it are refused.
        /// </summary>
        string? _name;
        float _length;
        bool _loops, _adds;

        public void Line(ReadOnlySpan<char> line)
        {
            // A # cuts the line anywhere, even within the name of an event.
            int comment = line.IndexOf('#');
            if (comment >= 0) line = line[..comment];
            line = line.TrimEnd();
            if (line.IsEmpty) return;
            // Must be asked before the start is trimmed: "walk 1.2 loop" opens a clip, "  arm r 0
            // 0, 0.5 30" adds to it.
            bool inside = char.IsWhiteSpace(line[0]);
            line = line.TrimStart();
            var first = Word(ref line).ToString();
            if (!inside) BeginClip(first, line);
            else if (_name == null) throw new FormatException("keys before the first animation");
            else if (first == "event") _events.Add(new(Number(Word(ref line)), Text(line, "the event has no name")));
            else _moves.Add(Move(first, line));
        }

        void BeginClip(string name, ReadOnlySpan<char> line)
        {
            // Comes first, since the fields of the clip before are overwritten next. That clip is
            // kept even when this header turns out to be damaged.
            EndClip();
            // Its keys have a home even when the rest of the line is damaged.
            (_name, _length, _loops, _adds) = (name, 0, false, false);
            // The name stays set, so the lines of the second clip are still checked; EndClip then
            // drops them, and the first clip of that name stands.
            if (clips.Find(name) != null) throw new FormatException($"a second animation \"{name}\"");
            _length = Number(Word(ref line));
            if (_length < 0) throw new FormatException("a length below 0");
            (_loops, _adds) = (line is "loop", line is "adds");
            if (!_loops && !_adds && !line.IsEmpty) throw new FormatException($"\"{line}\" in place of \"loop\" or \"adds\"");
        }

        public void EndClip()
        {
            // The lists are copied because they are cleared for the next clip. OrderBy is stable:
            // events at the same time keep their order in the text.
            if (_name != null && clips.Find(_name) == null)
                clips._all.Add(new Clip(_name, _length, _loops, _adds, [.. _moves], [.. _events.OrderBy(e => e.Time)]));
            _name = null;
            _moves.Clear();
            _events.Clear();
        }

        Clip.Move Move(string target, ReadOnlySpan<char> line)
        {
            var word = Word(ref line);
            var channel = word switch
            {
                "x" => Channel.X, "y" => Channel.Y, "r" => Channel.R, "sx" => Channel.Sx, "sy" => Channel.Sy, "a" => Channel.A,
                _ => throw new FormatException($"\"{word}\" is no channel (x y r sx sy a)"),
            };
            // Before the target is looked up, so that a line with damaged keys leaves no new
            // target behind.
            ReadKeys(line);
            int index = clips._targets.IndexOf(target);
            if (index < 0)
            {
                if (!anyTarget) throw new FormatException($"there is no \"{target}\" to move");
                index = clips._targets.Count;
                clips._targets.Add(target);
            }
            foreach (var move in _moves)
                if (move.Target == index && move.Channel == channel) throw new FormatException($"\"{target} {word}\" has keys already");
            return new(index, channel, SmoothCurve.Through(_keys, _loops));
        }

        /// <summary>
        /// "0 0, 0.5 30|, 1 0" gives three keys, of which the second holds. An empty piece, as
        /// after a trailing comma, fails for want of a number.
        /// </summary>
        void ReadKeys(ReadOnlySpan<char> line)
        {
            _keys.Clear();
            foreach (var part in line.Split(','))
            {
                var key = line[part].Trim();
                var time = Word(ref key);
                bool holds = key.EndsWith('|');
                _keys.Add(new(Number(time), Number(holds ? key[..^1] : key), holds));
                if (_keys.Count > 1 && _keys[^1].Time <= _keys[^2].Time) throw new FormatException($"the key at {time} does not come after the one before");
            }
        }

        /// <summary>
        /// Cuts off the first word and leaves the line at the start of the next. At the end of the
        /// line the word is empty, which Number reports as missing.
        /// </summary>
        static ReadOnlySpan<char> Word(ref ReadOnlySpan<char> line)
        {
            int end = line.IndexOfAny(' ', '\t');
            var word = end < 0 ? line : line[..end];
            line = end < 0 ? [] : line[end..].TrimStart();
            return word;
        }

        /// <summary>
        /// Invariant, so that a point is the decimal sign on every machine. NaN must be refused
        /// here: it would pass the checks for a length below 0 and for the order of keys, as its
        /// comparisons are false.
        /// </summary>
        static float Number(ReadOnlySpan<char> text) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
                ? value : throw new FormatException(text.IsEmpty ? "a number is missing" : $"\"{text}\" is no number");

        static string Text(ReadOnlySpan<char> text, string otherwise) => text.IsEmpty ? throw new FormatException(otherwise) : text.ToString();
    }
}
