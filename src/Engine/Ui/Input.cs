using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Touches, keys and typed text. The host reports them whenever they come; they take effect, in their order, at the start of
/// the next update. Places are those of the interface: design units from the lower left corner of the screen.
/// </summary>
public static class Input
{
    /// <summary>Id of the mouse. Fingers are 1 and more.</summary>
    public const int Mouse = 0;

    const double RepeatDelay = .4, RepeatTime = .035;

    enum Kind { Down, Move, Up, Wheel, KeyDown, KeyUp, Typed }

    readonly record struct Report(Kind Kind, int Id = 0, Vector2 Place = default, Key Key = default, string Text = "")
    {
        // For the log, which must not hold what the player types.
        public override string ToString() => $"Input.{Kind}";
    }

    static readonly List<Report> Reports = [];
    static readonly int[] KeyFrames = new int[(int)Key.Pad9 + 1];
    static readonly bool[] KeysHeld = new bool[KeyFrames.Length];
    static int _keysHeld;
    // The key that goes on writing while it is held, and where.
    static (Key Key, InputField? Field, double Due) _repeat;

    /// <summary>The back key (Escape) went down, and no text is being entered.</summary>
    public static event Action? Back;

    /// <summary>Any finger, mouse button or key is held.</summary>
    public static bool AnyHeld => _keysHeld > 0 || Pointers.AnyDown;

    /// <summary>The hand came down where it had come down before, however long ago.</summary>
    public static bool TapsOn => Pointers.TapsOn;

    /// <summary>The key went down in this update, and no text is being entered.</summary>
    public static bool WentDown(Key key) => KeyFrames[(int)key] == Time.Frame;

    public static bool IsHeld(Key key) => KeysHeld[(int)key];

    public static void PointerDown(int id, Vector2 place) => Reports.Add(new(Kind.Down, id, place));

    /// <summary>Also for a mouse that moves without a button.</summary>
    public static void PointerMove(int id, Vector2 place)
    {
        // Only the last place between two updates counts.
        if (Reports.Count > 0 && Reports[^1] is { Kind: Kind.Move } last && last.Id == id) Reports[^1] = new(Kind.Move, id, place);
        else Reports.Add(new(Kind.Move, id, place));
    }

    public static void PointerUp(int id, Vector2 place) => Reports.Add(new(Kind.Up, id, place));

    /// <summary>The mouse wheel, in notches; positive turns away from the user.</summary>
    public static void Wheel(float notches) => Reports.Add(new(Kind.Wheel, Mouse, new(0, notches)));

    public static void KeyDown(Key key) => Reports.Add(new(Kind.KeyDown, Key: key));
    public static void KeyUp(Key key) => Reports.Add(new(Kind.KeyUp, Key: key));

    /// <summary>Text as the system's keyboard or input method has finished it.</summary>
    public static void Typed(string text) => Reports.Add(new(Kind.Typed, Text: text));

    internal static void Step()
    {
        // What a receiver reports has its turn in the next update.
        int count = Reports.Count;
        for (int i = 0; i < count; i++) Guard.Call(Reports[i], static r => Take(r));
        Reports.RemoveRange(0, count);
        Pointers.Step();
        if (_repeat.Field is { } field && field == InputField.Focused && IsHeld(_repeat.Key) && Time.UnscaledNowExact >= _repeat.Due) Write(field, _repeat.Key, RepeatTime);
    }

    internal static void Clear()
    {
        Reports.Clear();
        Array.Fill(KeyFrames, -1);
        Array.Clear(KeysHeld);
        (_keysHeld, _repeat, Back) = (0, default, null);
        Pointers.Clear();
        Button.Clear();
    }

    static void Take(in Report report)
    {
        switch (report.Kind)
        {
            case Kind.Down:
                Pointers.Down(report.Id, report.Place);
                break;
            case Kind.Move: Pointers.Move(report.Id, report.Place); break;
            case Kind.Up: Pointers.Up(report.Id, report.Place); break;
            case Kind.Wheel: Pointers.Wheel(report.Place.Y); break;
            case Kind.KeyDown when !KeysHeld[(int)report.Key]:
                KeysHeld[(int)report.Key] = true;
                _keysHeld++;
                Press(report.Key);
                break;
            case Kind.KeyUp when KeysHeld[(int)report.Key]:
                KeysHeld[(int)report.Key] = false;
                _keysHeld--;
                break;
            case Kind.Typed: InputField.Focused?.Type(report.Text); break;
        }
    }

    static void Press(Key key)
    {
        // While text is entered, keys belong to it.
        if (InputField.Focused is { } field)
        {
            Write(field, key, RepeatDelay);
            return;
        }
        KeyFrames[(int)key] = Time.Frame;
        if (key == Key.Escape) Guard.Tell(Back);
    }

    static void Write(InputField field, Key key, double pause)
    {
        _repeat = (key, field, Time.UnscaledNowExact + pause);
        Guard.Call(field, f => f.Press(key));
    }
}
