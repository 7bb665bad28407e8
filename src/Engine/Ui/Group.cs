namespace Brimwold.Engine;

/// <summary>Makes all below it transparent together, and may keep touches from it.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Controls below react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through all below.</summary>
    public bool TakesTouches { get; set; } = true;
}
