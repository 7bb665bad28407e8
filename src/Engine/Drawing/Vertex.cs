using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>A corner on its way to the card: pixels of the target, y down; colours premultiplied.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
struct Vertex : IVertexType
{
    public Vector2 Position, Uv;
    public uint Color, Flash;

    /// <summary>Texture slot in the lowest byte, then grey.</summary>
    public uint Values;

    static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector4, VertexElementUsage.Position, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(20, VertexElementFormat.Color, VertexElementUsage.Color, 1),
        new VertexElement(24, VertexElementFormat.Color, VertexElementUsage.Color, 2));

    /// <summary>A point between two corners of one shape.</summary>
    public static Vertex Between(in Vertex a, in Vertex b, float t) => a with
    {
        Position = Vector2.Lerp(a.Position, b.Position, t),
        Uv = Vector2.Lerp(a.Uv, b.Uv, t),
        Color = a.Color == b.Color ? a.Color : Mix(a.Color, b.Color, t),
    };

    /// <summary>Between two packed colours; 0 is invisible.</summary>
    public static uint Mix(uint a, uint b, float t)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            float from = a >> shift & 255, to = b >> shift & 255;
            mixed |= (uint)(from + (to - from) * t + .5f) << shift;
        }
        return mixed;
    }

    readonly VertexDeclaration IVertexType.VertexDeclaration => Declaration;
}
