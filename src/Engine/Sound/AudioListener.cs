namespace Brimwold.Engine;

/// <summary>Who hears the game, and from where. Without one that is switched on it is silent.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> On = [];

    /// <summary>The one that was switched on last.</summary>
    public static AudioListener? Current => On.Count > 0 ? On[^1] : null;

    protected override void OnEnable() => On.Add(this);
    protected override void OnDisable() => On.Remove(this);
}
