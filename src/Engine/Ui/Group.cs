namespace Brimwold.Engine;

/// <summary>Makes all below it transparent together, and may keep touches from it.</summary>
public sealed class Group : Component
{
    /// <summary>Seconds for which something must have been seen before a hand can mean it.</summary>
    public const float Glance = .25f;

    // What is fainter counts as not seen.
    const float Faint = .3f;

    double _seenSince = double.NegativeInfinity;

    /// <summary>Touches go through what cannot be seen, or not for long enough.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field < Faint && value >= Faint) Appear();
            field = value;
        }
    } = 1;

    /// <summary>Controls below react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through all below.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>All below comes into sight now. A change of <see cref="Alpha"/> tells it by itself.</summary>
    public void Appear() => _seenSince = Time.UnscaledNowExact;

    internal bool CanBeMeant => TakesTouches && Alpha >= Faint && Time.UnscaledNowExact - _seenSince >= Glance;
}
