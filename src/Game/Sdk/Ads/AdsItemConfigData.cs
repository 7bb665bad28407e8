namespace Brimwold;

/// <summary>How often one slot asks for the next advert.</summary>
public sealed class AdsItemConfigData
{
    /// <summary>In seconds; after failures the pauses grow from the one to the other.</summary>
    public int request_interval_min = 5, request_interval_max = 60;
    public bool progressive_interval = true;

    public bool is_high;

    /// <summary>How often it tries again; -1 knows no limit.</summary>
    public int request_limit = -1;
    public bool enabled = true;
}
