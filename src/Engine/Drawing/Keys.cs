namespace Brimwold.Engine;

/// <summary>From the window library's numbers to ours.</summary>
static class Keys
{
    // By the place of the key on the keyboard.
    static readonly Dictionary<int, Key> Places = new()
    {
        [40] = Key.Enter, [41] = Key.Escape, [42] = Key.Backspace, [43] = Key.Tab, [44] = Key.Space, [88] = Key.Enter,
        [73] = Key.Insert, [74] = Key.Home, [75] = Key.PageUp, [76] = Key.Delete, [77] = Key.End, [78] = Key.PageDown,
        [79] = Key.Right, [80] = Key.Left, [81] = Key.Down, [82] = Key.Up,
        [224] = Key.Control, [225] = Key.Shift, [226] = Key.Alt, [227] = Key.Command,
        [228] = Key.Control, [229] = Key.Shift, [230] = Key.Alt, [231] = Key.Command,
    };

    /// <param name="place">Where the key sits.</param>
    /// <param name="sign">What stands on it in the player's layout.</param>
    public static Key Of(int place, int sign)
    {
        if (Places.TryGetValue(place, out var key)) return key;
        if (sign is >= 'a' and <= 'z') return Key.A + (sign - 'a');
        if (sign is >= '0' and <= '9') return Key.D0 + (sign - '0');
        // Layouts of other scripts: as if it were an English one, so that Ctrl+C copies everywhere.
        return place switch
        {
            >= 4 and <= 29 => Key.A + (place - 4),
            >= 30 and <= 38 => Key.D1 + (place - 30),
            39 => Key.D0,
            >= 58 and <= 69 => Key.F1 + (place - 58),
            _ => Key.None,
        };
    }
}
