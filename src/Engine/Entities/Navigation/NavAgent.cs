using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Lets its node walk: on the ground, round obstacles, and past other agents. Whoever sets the node's position himself may do so at any
/// time; the agent goes on from there.
/// </summary>
public sealed class NavAgent : Component
{
    public float Radius = .5f;

    /// <summary>Agents give way to those with a lower number; among equals both do. 0 stands fast.</summary>
    public int Priority = 50;

    /// <summary>The areas it may walk on, a bit for each.</summary>
    public int Areas = 1;

    internal int Place = -1;

    /// <summary>Switched on, and standing where it may walk.</summary>
    public bool OnSurface => IsOn && Navigation.IsWalkable(Node.Ground, Areas);

    /// <summary>Walks along the ground by this much, or as far as there is room, sliding along what stands in the way.</summary>
    public void Move(Vector3 offset)
    {
        if (IsOn) Node.Ground = Navigation.Walk(this, new(offset.X, offset.Z));
    }

    /// <summary>Stands at the nearest free point at once.</summary>
    public void Warp(Vector3 position)
    {
        Node.Position = position;
        Node.Ground = Navigation.Fit(this, Node.Ground);
    }

    protected override void OnEnable() => Navigation.Add(this);
    protected override void OnDisable() => Navigation.Remove(this);
}
