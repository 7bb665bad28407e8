namespace Brimwold.Engine;

/// <summary>Plays named states that move the nodes below it. The first state plays when the node becomes active.</summary>
public sealed class Animator : Component
{
    /// <summary>States in the grammar of .anim files.</summary>
    public string States { get; set; } = "";
}
