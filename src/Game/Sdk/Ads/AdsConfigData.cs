namespace Brimwold;

/// <summary>How the game asks for adverts, as the makers wish it.</summary>
public sealed class AdsConfigData
{
    /// <summary>How much of it is told to the makers, 0 to 3.</summary>
    public int remote_log_level;

    /// <summary>By the letter of the slot.</summary>
    public Dictionary<string, AdsItemConfigData?>? slots;

    /// <summary>A slot that is not named gets the usual settings.</summary>
    public AdsItemConfigData get_slot_config(char code)
    {
        slots ??= [];
        // Asked for all the time: without a text for each letter.
        if (slots.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue([code], out var known) && known != null) return known;
        return slots[$"{code}"] = new();
    }
}
