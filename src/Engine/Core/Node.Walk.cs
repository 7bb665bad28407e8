using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>Short ways for those that go through the whole tree in every frame.</summary>
public sealed partial class Node
{
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(_components);
    internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(_children);

    /// <summary><see cref="World"/> as seen from the front, without its depth.</summary>
    internal Matrix3x2 FlatWorld => Flat(World);

    /// <summary><see cref="World"/> as seen from above the ground of the battle: y lies along z, so a half turn about z mirrors.</summary>
    internal Matrix3x2 GroundWorld
    {
        get
        {
            var m = World;
            return new(m.M11, m.M13, m.M31, m.M33, m.M41, m.M43);
        }
    }

    internal static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    /// <summary>Whether the other node is this one or an ancestor of it.</summary>
    public bool IsWithin(Node other)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == other) return true;
        return false;
    }
}
