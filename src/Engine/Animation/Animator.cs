namespace Brimwold.Engine;

/// <summary>
/// Plays named states that move the nodes below it, each relative to its own place. States that share no node play side by side.
/// The first state plays afresh whenever the node becomes active, until code plays another one: from then on the pose stays.
/// On the node of a <see cref="Rig"/>, and without states of its own, it plays the animations of that figure.
/// </summary>
public sealed partial class Animator : Component, IAnimated
{
    bool _ledByCode, _inBattle;

    /// <summary>The states. Targets are the names of nodes below, "." the node itself; y is up and turns go to the left.</summary>
    public Clips? Clips { get; set; }

    /// <summary>Goes on while the game is paused. In the interface it does unless told otherwise.</summary>
    public bool? Unscaled { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>An event of a state, by its name.</summary>
    public event Action<string>? Happened;

    public bool IsPlaying(string state)
    {
        foreach (var layer in _layers)
            if (layer.Clip?.Name == state) return true;
        return false;
    }

    /// <summary>Plays a state from its start and shows its first pose at once.</summary>
    /// <param name="restart">Off: a state that plays already goes on.</param>
    public void Play(string state, bool restart = true)
    {
        if (restart || !IsPlaying(state)) PlayFrom(state, 0);
    }

    /// <summary>Plays a state from a part of its length, 0 to 1. From 1 it stands at its end at once and tells no events.</summary>
    public void PlayFrom(string state, float part)
    {
        _ledByCode = true;
        Begin(state, part);
    }

    protected override void OnEnable()
    {
        _inBattle = !Canvases.Hold(Node);
        Animators.Add(this);
        if (!_ledByCode && First != "") Begin(First, 0);
    }

    protected override void OnDisable() => Animators.Remove(this);

    ref int IAnimated.Slot => ref _slot;
    int _slot = -1;

    void IAnimated.Advance()
    {
        float delta = Animators.Delta(Unscaled ?? !_inBattle) * Speed;
        foreach (var layer in _layers) Advance(layer, delta);
    }

    Clips? Known => Clips ?? Get<Rig>()?.Clips;
    string First => Known is { All.Count: > 0 } clips ? clips.All[0].Name : "";
}
