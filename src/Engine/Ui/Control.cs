using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Something that the player operates.</summary>
public abstract class Control : TouchArea
{
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (IsOn) Show();
        }
    } = true;

    protected internal override Vector2 LeastSize => new(96);

    /// <summary>It is interactable, and so are all groups above.</summary>
    protected bool Reacts
    {
        get
        {
            if (!IsOn || !Interactable) return false;
            for (var group = Node.GetAbove<Group>(); group != null; group = group.Node.Parent?.GetAbove<Group>())
                if (group is { IsOn: true, Interactable: false }) return false;
            return true;
        }
    }

    protected override void OnEnable() => Show();

    // By now code has filled in the parts too.
    protected override void Start() => Show();

    /// <summary>Brings the look in line with the state.</summary>
    protected virtual void Show() { }
}
