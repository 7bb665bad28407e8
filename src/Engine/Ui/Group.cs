namespace Brimwold.Engine;

/// <summary>Makes all below it transparent together, and may keep touches from it. They go through what can hardly be seen.</summary>
public sealed class Group : Component
{
    /// <summary>Seconds for which a window must have been seen before a hand can mean it.</summary>
    public const float Glance = .25f;

    // What is fainter counts as not seen.
    const float Faint = .3f;

    double _seenSince = double.NegativeInfinity;

    /// <summary>When the newest of all came into sight.</summary>
    internal static double Newest { get; set; } = double.NegativeInfinity;

    /// <summary>When the last of them went out of sight again.</summary>
    internal static double Gone { get; set; } = double.NegativeInfinity;

    internal static double Changed => Math.Max(Newest, Gone);

    /// <summary>Nobody can have seen yet what came or went last.</summary>
    public static bool HasNews => Time.UnscaledNowExact - Changed < Glance;

    public float Alpha { get; set; } = 1;

    /// <summary>Controls below react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through all below.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>It covers what was there before. Of what comes and goes in a place of its own, the rest of the screen takes no notice.</summary>
    public bool Covers { get; set; } = true;

    /// <summary>All below comes into sight now. For a moment touches still go to what lies behind it.</summary>
    public void Appear()
    {
        _seenSince = Time.UnscaledNowExact;
        if (Covers) Newest = _seenSince;
    }

    protected override void OnDisable()
    {
        if (Covers && _seenSince > double.NegativeInfinity) Gone = Time.UnscaledNowExact;
    }

    /// <summary>It covers what was there before, and nobody can have seen that yet.</summary>
    internal bool IsComing => Covers && TakesTouches && Time.UnscaledNowExact - _seenSince < Glance;

    internal bool CanBeMeant => TakesTouches && Alpha >= Faint && Time.UnscaledNowExact - _seenSince >= Glance;
}
