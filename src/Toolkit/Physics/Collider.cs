using System.Numerics;

namespace Brimwold;

/// <summary>A ball or a box that stands where its node stands. Its layer is that of the node.</summary>
public sealed class Collider : Component
{
    /// <summary>Half the sides of a box; nothing for a ball.</summary>
    public Vector3 HalfSize;
    public float Radius;

    internal Body Body => new([.. Corners.Boxed(Node.Position, HalfSize, Node.Rotation)], Radius);

    protected override void OnEnable() => Solids.Instance.All.Add(this);
    protected override void OnDisable() => Solids.Instance.All.Remove(this);
}

/// <summary>All colliders that are there.</summary>
sealed class Solids : CInstance<Solids>
{
    public readonly List<Collider> All = [];
}

static class Corners
{
    public static IEnumerable<Vector3> Boxed(Vector3 middle, Vector3 half, Quaternion turn)
    {
        for (int corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) == 0 ? -1 : 1, (corner & 2) == 0 ? -1 : 1, (corner & 4) == 0 ? -1 : 1);
            yield return middle + Vector3.Transform(half * side, turn);
            if (half == default) break;
        }
    }
}
