using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Lets its node walk: on the ground, round obstacles, and past other agents. Whoever sets the node's position himself may do so at any
/// time; the agent goes on from there.
/// </summary>
public sealed class NavAgent : Component
{
    public float Radius = .5f;

    /// <summary>Agents give way to those with a lower number; among equals both do.</summary>
    public int Priority = 50;

    /// <summary>The areas it may walk on, a bit for each.</summary>
    public int Areas = 1;

    internal int Place = -1;

    /// <summary>Switched on, and standing where it may walk.</summary>
    public bool OnSurface => IsOn && Navigation.IsWalkable(Ground, Areas);

    /// <summary>Walks along the ground by this much, or as far as there is room, sliding along what stands in the way.</summary>
    public void Move(Vector3 offset)
    {
        if (IsOn) Ground = Navigation.Walk(this, new(offset.X, offset.Z));
    }

    /// <summary>Stands at the nearest free point at once.</summary>
    public void Warp(Vector3 position)
    {
        Node.Position = position;
        Ground = Navigation.Fit(this, Ground);
    }

    internal Vector2 Ground
    {
        get => Node.Position is var at ? new(at.X, at.Z) : default;
        private set => Node.Position = Node.Position with { X = value.X, Z = value.Y };
    }

    protected override void OnEnable() => Navigation.Add(this);
    protected override void OnDisable() => Navigation.Remove(this);
}
