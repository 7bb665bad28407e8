namespace Brimwold;

/// <summary>Gives its effect back when its figure has played an animation once. Without a figure it stays.</summary>
public sealed class SpineAutoDespawn : AutoDespawn
{
    public string Anim = "";
    public Rig? SpineAnim;

    protected override void OnEnable()
    {
        if (!SpineAnim.Alive()) return;
        SetDespawnTime(SpineAnim.Length(Anim));
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        // The next time it begins anew.
        if (SpineAnim.Alive()) SpineAnim.Play(Anim, loop: false);
    }
}
