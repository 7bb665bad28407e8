/*
 * Counts events by token in a dictionary that is parsed from one stored text, such as "a,2|b,5",
 * on first use. An increment changes the dictionary first and then rewrites the whole text from
 * it. Clearing empties the text and drops the dictionary, so that the next access parses anew.
 */
namespace Brimwold;

// How often the makers were told of an event.
public sealed partial class PlayerPrefsManager
{
    readonly PrefsString _adjustTracks = new("Key_Adjust_TrackDic");
    Dictionary<string, int>? _adjustCounts;

    internal Dictionary<string, int> AdjustCounts => _adjustCounts ??= ReadAdjustTracks(_adjustTracks.Value);

    public void AddAdjustTrackCount(string token)
    {
        AdjustCounts[token] = GetAdjustTrackCount(token) + 1;
        _adjustTracks.Change(string.Join('|', AdjustCounts.Select(entry => $"{entry.Key},{entry.Value}")));
    }

    public int GetAdjustTrackCount(string token) => AdjustCounts.GetValueOrDefault(token);

    void ClearAdjustTracks()
    {
        _adjustTracks.SetValue("");
        _adjustCounts = null;
    }

    static Dictionary<string, int> ReadAdjustTracks(string text)
    {
        var counts = new Dictionary<string, int>();
        foreach (var entry in text.Split('|', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split(',') is [var token, var number])
            {
                // A failed TryParse leaves 0 in count, so a damaged number is logged and its token
                // counts again from 0.
                if (!int.TryParse(number, out int count)) GLog.LogError("Adjust == Load from local Pares Error:{0}", text);
                counts[token] = count;
            }
            else GLog.LogError("Adjust == Load from local Length Error:{0}", text);
        return counts;
    }
}
