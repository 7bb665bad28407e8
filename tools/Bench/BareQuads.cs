/*
 * Draws a fixed set of textured quads with one call, as a bare measure of what the card has to do.
 * The constructor works out all corners on the processor once and loads them into buffers; Draw
 * then only sets the device's state and issues the call. Places count y upwards and the buffers
 * downwards, so the constructor flips y and Draw's View maps the 1080 by 1920 picture to clip
 * space.
 */
using System.Numerics;
using Brimwold.Engine;
using Microsoft.Xna.Framework.Graphics;
using Shader = Microsoft.Xna.Framework.Graphics.Effect;

namespace Brimwold.Bench;

/// <summary>Quads that lie ready on the card, drawn by the simplest shader that shows a picture.</summary>
sealed class BareQuads : IDisposable
{
    /// <summary>
    /// The attribute place carries two things: the position in xy and the texture coordinates in
    /// zw. MonoGame sets posFixup, whose y turns the picture over when it is drawn into a render
    /// target.
    /// </summary>
    const string VertexCode = """
        uniform vec4 vs_uniforms_vec4[1];
        uniform vec4 posFixup;
        attribute vec4 place, colour;
        varying vec2 uv;
        varying vec4 tint;
        void main() {
          gl_Position = vec4(place.xy * vs_uniforms_vec4[0].xy + vs_uniforms_vec4[0].zw, 0.0, 1.0);
          gl_Position.y *= posFixup.y;
          uv = place.zw;
          tint = colour;
        }
        """;
    const string PixelCode = """
        uniform sampler2D ps_s0;
        varying vec2 uv;
        varying vec4 tint;
        void main() { gl_FragColor = texture2D(ps_s0, uv) * tint; }
        """;

    readonly GraphicsDevice _device = Graphics.Device!;
    readonly Shader _shader;
    readonly VertexBuffer _vertices;
    readonly IndexBuffer _indices;
    readonly Region _region;
    readonly int _count;

    public BareQuads(Place[] places, Region region)
    {
        (_region, _count) = (region, places.Length);
        _shader = new Shader(_device, ShaderFile.Pack(VertexCode, PixelCode, 1, new("place", ShaderFile.Usage.Position), new("colour", ShaderFile.Usage.Color)));
        var vertices = new Vertex[_count * 4];
        var indices = new int[_count * 6];
        for (int i = 0; i < _count; i++)
        {
            for (int k = 0; k < 4; k++)
            {
                // For k from 0 to 3 this gives (0,0), (1,0), (1,1), (0,1), once around the quad.
                var corner = new Vector2(k is 1 or 2 ? 1 : 0, k < 2 ? 0 : 1);
                // A square of 48 around the origin, from -24 to 24, before the place's matrix
                // moves it.
                var at = Vector2.Transform(corner * 48 - new Vector2(24), places[i].Matrix);
                vertices[i * 4 + k] = new Vertex
                {
                    Position = at with { Y = 1920 - at.Y }, Color = uint.MaxValue,
                    Uv = new(region.U0 + (region.U1 - region.U0) * corner.X, region.V1 + (region.V0 - region.V1) * corner.Y),
                };
            }
            // Two triangles share the diagonal from corner 0 to 2: quad 1 gets 4, 5, 6 and 4, 6,
            // 7.
            foreach (var (at, corner) in new[] { 0, 1, 2, 0, 2, 3 }.Index()) indices[i * 6 + at] = i * 4 + corner;
        }
        _vertices = new VertexBuffer(_device, typeof(Vertex), vertices.Length, BufferUsage.WriteOnly);
        _vertices.SetData(vertices);
        _indices = new IndexBuffer(_device, IndexElementSize.ThirtyTwoBits, indices.Length, BufferUsage.WriteOnly);
        _indices.SetData(indices);
    }

    public void Draw()
    {
        _device.SetVertexBuffer(_vertices);
        _device.Indices = _indices;
        _device.BlendState = BlendState.AlphaBlend;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.DepthStencilState = DepthStencilState.None;
        // Scale and offset: x from 0 to 1080 becomes -1 to 1, and y from 0 to 1920 becomes 1 to
        // -1. It is set before Apply, which sends the parameters to the card.
        _shader.Parameters["View"].SetValue(new Vector4(2f / 1080, -2f / 1920, -1, 1));
        _shader.CurrentTechnique.Passes[0].Apply();
        _device.Textures[0] = _region.Texture.Find();
        _device.SamplerStates[0] = SamplerState.LinearClamp;
        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, 0, _count * 2);
    }

    public void Dispose()
    {
        // The device and the region's texture are borrowed and stay alive.
        _shader.Dispose();
        _vertices.Dispose();
        _indices.Dispose();
    }
}
