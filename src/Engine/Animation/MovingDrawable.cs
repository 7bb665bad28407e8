using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Something drawn that changes by itself: effects and particles.</summary>
public abstract class MovingDrawable : Drawable, IAnimated
{
    /// <summary>Goes on while the game is paused. In the interface it does unless told otherwise.</summary>
    public bool? Unscaled { get; set; }

    /// <summary>It belongs to the battle, not to the interface.</summary>
    private protected bool InBattle { get; private set; }

    /// <summary>From the node to the plane in which it is seen.</summary>
    private protected Matrix3x2 Ground => InBattle ? Node.GroundWorld : Node.FlatWorld;

    protected override void OnEnable()
    {
        InBattle = !Canvases.Hold(Node);
        Animators.Add(this);
    }

    protected override void OnDisable() => Animators.Remove(this);

    /// <param name="seconds">Since the last update; 0 while its time stands still.</param>
    protected abstract void Advance(float seconds);

    ref int IAnimated.Slot => ref _slot;
    int _slot = -1;

    void IAnimated.Advance() => Advance(Animators.Delta(Unscaled ?? !InBattle));
}
