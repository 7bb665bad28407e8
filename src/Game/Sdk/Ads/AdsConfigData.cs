namespace Brimwold;

/// <summary>How the game asks for adverts, as the makers wish it.</summary>
public sealed class AdsConfigData
{
    /// <summary>How much of it is told to the makers, 0 to 3.</summary>
    public int remote_log_level;

    /// <summary>By the letter of the slot.</summary>
    public Dictionary<string, AdsItemConfigData>? slots;
}
